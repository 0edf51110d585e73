namespace EmberAndOath.Client;

/// <summary>Keeps the player's shortcuts, and raises a signal when one of them is pressed.</summary>
public sealed class HotkeysController : Singleton<HotkeysController>
{
    private const string STORED_AS = "SHORTCUT_";

    /// <summary>
    /// Keys that can't be shortcuts, because they go back, press the focused control, open the console, set the number in the troop wheel,
    /// or only change the meaning of other keys.
    /// </summary>
    public readonly List<Key> forbidenKeys =
    [
        Key.NONE, Key.ESCAPE, Key.ENTER, Key.SPACE, Key.BACKQUOTE, Key.LEFT, Key.RIGHT, Key.UP, Key.DOWN,
        .. Enumerable.Range(0, 10).Select(digit => Key.DIGIT_0 + digit),
        Key.SHIFT, Key.CONTROL, Key.RIGHT_CONTROL, Key.ALT, Key.COMMAND,
    ];

    public Signal OnOpenChat = new(), OnOpenEmojis = new(), OnShowObjectives = new();

    /// <summary>While this is false, shortcuts don't work.</summary>
    public bool hotkeyAvailable;

    private readonly Dictionary<HotkeyType, Hotkey> hotkeys = [];

    public void InitializeHotkeys()
    {
        foreach (HotkeyType type in Enum.GetValues<HotkeyType>())
        {
            Key stored = KeyNames.Find(PersistentData.GetString(STORED_AS + type, ""));
            hotkeys[type] = new Hotkey(type, forbidenKeys.Contains(stored) ? type.GetDefaultKey() : stored);
        }

        hotkeyAvailable = true;
    }

    public void UpdateHotkey(HotkeyType type, Key key)
    {
        PersistentData.SetString(STORED_AS + type, KeyNames.Of(key));
        PersistentData.Save();
        hotkeys[type] = new Hotkey(type, key);
        hotkeyAvailable = true;
    }

    public void DisabledHotkey() => hotkeyAvailable = false;

    public List<Hotkey> GetHotkeys() => [.. hotkeys.Values];

    public bool IsKeyUsed(Key key) => forbidenKeys.Contains(key) || hotkeys.Values.Any(hotkey => hotkey.key == key);

    /// <summary>Shortcuts don't work while a text field has the focus. Tab doesn't work in a modal, where it moves the focus.</summary>
    public bool IsValid(HotkeyType type) =>
        !UIFocusController.Instance.IsInputFieldFocused() && !(hotkeys[type].key == Key.TAB && UIFocusController.Instance.HasModal);

    /// <summary>Whether a shortcut may do what this button does: not behind a modal, and not while a guide blocks the button.</summary>
    public static bool MayStandIn(SceneObject button) =>
        !UIFocusController.Instance.HasModal && (Pointers.Rule is not { } rule || (!rule.BlocksEverything && rule.Allows(button)));

    protected override void Start() => InitializeHotkeys();

    protected override void Update()
    {
        if (!hotkeyAvailable || Pointers.Input.IsDown(Key.CONTROL))
            return;

        foreach (Hotkey hotkey in hotkeys.Values)
        {
            if (Pointers.Input.WasPressed(hotkey.key) && IsValid(hotkey.type))
                SignalOf(hotkey.type).Invoke();
        }
    }

    private Signal SignalOf(HotkeyType type) => type switch
    {
        HotkeyType.OPEN_CHAT => OnOpenChat,
        HotkeyType.OPEN_EMOJIS => OnOpenEmojis,
        _ => OnShowObjectives,
    };
}
