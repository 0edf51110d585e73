namespace EmberAndOath.Client;

/// <summary>Explains how many copies a request asks for.</summary>
public sealed class CardRequestInfoViewController() : UIModalViewController<CardRequestInfoView>(CardRequestInfoView.Build)
{
    public override void Open()
    {
        base.Open();
        view.Show(InformationController.Instance.GameData);
    }
}
