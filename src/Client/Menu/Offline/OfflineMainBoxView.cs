namespace EmberAndOath.Client;

/// <summary>The player's banner for practice, with the name and looks that are stored on this device.</summary>
public sealed class OfflineMainBoxView() : PlayerBanner(
    420, (-800, 110, 560, 4), (800, 110, 560, 3), (-1290, -130, 340, 2), (1290, -130, 340, 1), (-1310, 290, 340, 1), (1310, 290, 340, 2))
{
    public void UpdateUI()
    {
        UpdateAvatar(InformationController.GetPracticeAvatar());
        UpdateCountry(InformationController.GetPracticeCountry());
        UpdateColor(InformationController.GetPracticeColor());
        UpdateFaction(InformationController.GetPracticeSkin(), InformationController.GetPracticeSkinVariant());
        UpdateFrame(FrameType.DEFAULT);
        UpdateAlias(InformationController.GetPracticeName());
        UpdateVip(false);
    }

    protected override void OnEnable() => UpdateUI();
}
