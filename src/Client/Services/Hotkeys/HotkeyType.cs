/*
 * Lists the shortcuts with their default keys and labels. HotkeysController stores a player's
 * choice under the type's name, as in SHORTCUT_OPEN_CHAT, so renaming a value loses that choice.
 */
namespace EmberAndOath.Client;

public enum HotkeyType { OPEN_CHAT, OPEN_EMOJIS, OBJECTIVES }

public static class HotkeyTypeExtensions
{
    extension(HotkeyType type)
    {
        // Used when the stored key is among the forbidden ones.
        public Key GetDefaultKey() => type switch
        {
            HotkeyType.OPEN_CHAT => Key.TAB,
            HotkeyType.OPEN_EMOJIS => Key.C,
            HotkeyType.OBJECTIVES => Key.O,
            _ => Key.NONE,
        };

        public LocKey GetName() => type switch
        {
            HotkeyType.OPEN_CHAT => LocKey.HOTKEY_SHOW_CHAT,
            HotkeyType.OPEN_EMOJIS => LocKey.HOTKEY_SHOW_EMOJIS,
            HotkeyType.OBJECTIVES => LocKey.HOTKEY_SHOW_OBJECTIVES,
            _ => LocKey.NO,
        };
    }
}
