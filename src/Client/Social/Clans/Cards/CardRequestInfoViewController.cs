namespace EmberAndOath.Client;

/// <summary>Shows how many copies a request asks for, by the level of the card.</summary>
public sealed class CardRequestInfoViewController() : UIModalViewController<CardRequestInfoView>(CardRequestInfoView.Build)
{
    public override void Open()
    {
        base.Open();
        view.Show(InformationController.Instance.GameData);
    }
}
