namespace EmberAndOath.Client;

public sealed class AwardsViewController(ProfileViewController profileViewController) : UIViewController<AwardsView>(AwardsView.Build)
{
    public override void Open()
    {
        base.Open();
        view.Show(profileViewController.UserInfo);   // before they are marked as seen, so that the new ones glow
        if (profileViewController.ShowsLocalUser)
            profileViewController.MarkAwardsAsSeen();
    }

    protected override void ShowRecords() => view.UpdateUI(profileViewController.UserInfo);
}
