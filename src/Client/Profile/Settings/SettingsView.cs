/*
 * Holds the controls that SettingsLayout.Build assigns and SettingsViewController uses.
 */
namespace EmberAndOath.Client;

public sealed class SettingsView : View
{
    public SideTabs tabs = null!;
    public Box room = null!;
    public EmberButton patchNotesButton = null!, manualButton = null!, chatButton = null!, creditsButton = null!, quitButton = null!;
}
