/*
 * Opens the manual on a test stage in the states worth looking at: each tab, a card with the
 * pointer on it, and simulated attacks. The samples go through Open, which presents the manual
 * over a practice match, switches the tab and lets a second pass.
 */
namespace EmberAndOath.Client;

internal static class ManualSamples
{
    [Sample]
    public static void RoundOrder(TestStage stage) => Open(stage, ManualTab.ROUND_ORDER);

    [Sample]
    public static void CardOfARound(TestStage stage)
    {
        Open(stage, ManualTab.ROUND_ORDER);
        // Single throws unless exactly one such card is on the stage, so this sample also fails if
        // the page lists the card twice or not at all.
        stage.PointAt(Eyes.All<HandCard>().Single(card => card.Type == CardType.COMMS_HACK));
        stage.StepSeconds(1);
    }

    [Sample]
    public static void Income(TestStage stage) => Open(stage, ManualTab.INCOME);

    [Sample]
    public static void Attacks(TestStage stage)
    {
        Open(stage, ManualTab.ATTACKS);
        Scenes.FindFirst<ManualAttacksView>()!.ButtonClick_Simulate();
    }

    [Sample]
    public static void AttacksOfTheLargestArmies(TestStage stage)
    {
        Open(stage, ManualTab.ATTACKS);
        ManualAttacksView view = Scenes.FindFirst<ManualAttacksView>()!;
        // Both fields must be filled before the simulation is started below.
        view.attackersInputField.Text = "9999";
        view.defendersInputField.Text = "9999";
        view.ButtonClick_Simulate();
    }

    internal static void Open(TestStage stage, ManualTab tab)
    {
        PracticeSamples.Open(stage).Present<ManualViewController>();
        Screens.Get<ManualViewController>().tabBarController.Open(tab);
        stage.StepSeconds(1);
    }
}
