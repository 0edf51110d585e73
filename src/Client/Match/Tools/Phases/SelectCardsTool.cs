namespace EmberAndOath.Client;

/// <summary>Holds the draft open for as long as the player has cards to pick.</summary>
public sealed class SelectCardsTool : LocalPlayerTool
{
    private CardDraftViewController Draft => gameViewController.cardDraftViewController;

    public override bool AllowEndTurn() => false;

    public override void UpdateUserInterface()
    {
        if (Draft.IsOpen())
            Draft.EnableSelection();
    }

    protected override void OnEnable() => Present(Draft);

    // The round that plays deals the cards on the same table.
    protected override void PutAway()
    {
        if (!gameViewController.IsSimulating && Draft.IsOpen())
            Draft.Close(null);
    }
}
