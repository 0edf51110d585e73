/*
 * Puts the training page on a test stage with a chosen number of wins and player name, without the
 * menu's header and tab bar.
 */
namespace EmberAndOath.Client;

public static class TrainingSamples
{
    [Sample]
    public static void FirstWithLongName(TestStage stage) => Open(stage, wins: 0, "WWWWWWWWWWWWWWW");

    [Sample]
    public static void Second(TestStage stage)
    {
        Open(stage, wins: 1, "Aldric");
        GeneralViewController.Instance.ButtonClick_General();
    }

    private static void Open(TestStage stage, int wins, string name)
    {
        MenuViewController menu = stage.OpenMenu("recruit", user =>
        {
            user.statsInfo.trainingPositions = [wins];
            user.accountInfo.alias.Value = name;
        });
        menu.tabBarController.Close(null);
        menu.MenuHeaderView.Active = false;
        menu.HideTabBar();
        menu.ShowOnboarding();
        // Longer than the half second that the stamp takes, so the flow can get past it.
        stage.StepSeconds(1.4);
    }
}
