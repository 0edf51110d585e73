/*
 * Runs the settings screen. Connect creates the page controllers and attaches the buttons, and
 * each Open then decides afresh which buttons and tabs are visible and starts on the general tab.
 */
namespace EmberAndOath.Client;

/// <summary>The settings. Both menus and the match open the same screen.</summary>
public sealed class SettingsViewController() : UIModalViewController<SettingsView>(SettingsLayout.Build)
{
    public SettingsTabBarController tabBarController = null!;

    public override void Open()
    {
        base.Open();
        // Without a current menu, as in a match, there are no patch notes to open.
        view.patchNotesButton.Active = MenuViewController.Current != null;
        view.chatButton.Active = InformationController.Instance.Initialized;
        // The general tab sets no condition, so the tab opened here is always among those offered.
        tabBarController.Open([.. SettingsPage.ALL.Where(page => page.IsEnabled()).Select(page => page.Tab)], SettingsTab.GENERAL);
    }

    public void ButtonClick_PatchNotes() => Present<PatchNotesViewController>();

    public void ButtonClick_Manual() => Present<ManualViewController>();

    public void ButtonClick_QuitGame() => Desktop.Quit();

    protected override void Connect()
    {
        // Creates a page even for tabs that are hidden now, which keeps the indexes equal to those
        // in SettingsPage.ALL.
        tabBarController = AddTabs<SettingsTabBarController>(view.tabs, view.room, [.. SettingsPage.ALL.Select(page => page.Create())]);
        view.patchNotesButton.onClick += ButtonClick_PatchNotes;
        view.chatButton.onClick += () => ChatViewController.Instance.Show(this);
        view.manualButton.onClick += ButtonClick_Manual;
        view.creditsButton.onClick += Present<CreditsViewController>;
        view.quitButton.onClick += ButtonClick_QuitGame;
    }
}
