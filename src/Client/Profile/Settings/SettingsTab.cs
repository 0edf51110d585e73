/*
 * Names the tabs; SettingsPage.ALL decides their order on screen.
 */
namespace EmberAndOath.Client;

public enum SettingsTab { GENERAL, LANGUAGE, GRAPHICS, HOTKEYS, ACCOUNT, OTHER_GAMES }
