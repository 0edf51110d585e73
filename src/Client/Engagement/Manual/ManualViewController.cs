namespace EmberAndOath.Client;

/// <summary>Explains the rules: the order of a round, the income, and how attacks are decided.</summary>
public sealed class ManualViewController() : UIModalViewController<ManualView>(ManualLayout.Build)
{
    public ManualTabBarController tabBarController = null!;

    public override void Open()
    {
        base.Open();
        tabBarController.Open(ManualTab.ROUND_ORDER);
    }

    protected override void Connect() => tabBarController = AddTabs<ManualTabBarController>(view.tabs, view.room,
        new ManualRoundOrderViewController(), new ManualIncomeViewController(), new ManualAttacksViewController());
}
