namespace EmberAndOath.Client;

/// <summary>A row with the name of a shortcut and a button that shows its key.</summary>
public sealed class ShortcutItem : ListRow, IPoolObject<Hotkey>
{
    public readonly EmberButton keyButton = new() { Width = 640, Height = 140 };

    /// <summary>Raised when the player wants to choose another key.</summary>
    public Signal OnChangeKey = new();

    /// <summary>Raised with the new key.</summary>
    public Signal<HotkeyType, Key> OnChangeHotkey = new();

    private readonly Caption nameLabel = new() { Format = TextStyle.Body(52), LocalizesAlignment = true, Width = 0, Grow = 1 };

    public ShortcutItem()
    {
        Height = SettingRow.TALL;
        Touchable = false;
        Cells = [nameLabel, keyButton];
        keyButton.onClick += ChangeKey;
    }

    public Hotkey Hotkey { get; private set; } = null!;

    public void Initialize(Hotkey hotkey)
    {
        Hotkey = hotkey;
        nameLabel.Text = Localization.Say(hotkey.type.GetName());
        keyButton.Text = Localization.Prepare(KeyNames.Of(hotkey.key));
        keyButton.Kind = ButtonKind.IRON;
        keyButton.Glow = 0;
    }

    public void ChangeKey()
    {
        OnChangeKey.Invoke();
        keyButton.Text = Localization.Say(LocKey.HOTKEY_PRESS_ANY_KEY);
        keyButton.Kind = ButtonKind.EMBER;
        keyButton.Glow = 60;
    }

    public void TakeKey(Key key) => OnChangeHotkey.Invoke(Hotkey.type, key);
}
