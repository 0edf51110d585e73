namespace EmberAndOath.Client;

/// <summary>A sea serpent that dives when it is clicked. After enough clicks it disappears, which counts for an achievement.</summary>
public sealed class KrakenMapElement : ClickableMapElement
{
    private const int PATIENCE = 15;

    public required AnimController animController;

    private bool canBeClicked = true;
    private int clicks;

    public override void OnClick()
    {
        if (!canBeClicked)
            return;

        canBeClicked = false;
        clicks++;
        if (clicks < PATIENCE)
        {
            animController.PlayAnimation("tap", () => canBeClicked = true, false, false);
            return;
        }

        AchievementManager.Instance.IncreaseProgress(AchievementType.PUNCH_THE_KRAKEN, 1);
        animController.PlayAnimation("tap", null, false, true);
    }
}
