/*
 * Immutable pair; HotkeysController puts a new one in place to rebind.
 */
namespace EmberAndOath.Client;

public sealed record Hotkey(HotkeyType type, Key key);
