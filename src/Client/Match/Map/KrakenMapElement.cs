namespace EmberAndOath.Client;

/// <summary>A serpent in the open sea that dives when it is poked. Who does it often enough is rid of it.</summary>
public sealed class KrakenMapElement : ClickableMapElement
{
    private const int PATIENCE = 15;

    public required AnimController animController;

    /// <summary>Raised once, when it has had enough.</summary>
    public Signal Beaten = new();

    private bool canBeClicked = true;
    private int clicks;

    public override void OnClick()
    {
        if (!canBeClicked)
            return;

        canBeClicked = false;
        if (++clicks < PATIENCE)
        {
            animController.PlayAnimation("tap", () => canBeClicked = true, false, false);
            return;
        }

        Beaten.Invoke();
        animController.PlayAnimation("tap", null, false, true);
    }
}
