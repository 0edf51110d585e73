/*
 * Shows the shortcuts in pooled rows and announces each newly built row, so that the controller
 * can listen to it.
 */
namespace EmberAndOath.Client;

public sealed class SettingShortcutView : View
{
    public ObjectPool<ShortcutItem, Hotkey> shortcuts = null!;
    public Caption remark = null!;

    public Signal<ShortcutItem> OnNewItem = new();

    public void UpdateUI(IEnumerable<Hotkey> hotkeys)
    {
        shortcuts.Set(hotkeys);
        remark.Text = Localization.Say(LocKey.HOTKEY_HINT);
    }

    public ShortcutItem BuildItem()
    {
        var item = new ShortcutItem();
        // Raised once for a row, when it is built and not when it is filled again, so handlers
        // don't pile up.
        OnNewItem.Invoke(item);
        return item;
    }
}
