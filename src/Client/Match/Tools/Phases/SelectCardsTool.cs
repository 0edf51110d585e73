/*
 * Keeps the card draft in step with the match. Enabling the tool lets cards be picked if the draft
 * is already open, and registers a panel through which the match opens and closes it.
 */
namespace EmberAndOath.Client;

/// <summary>Lets the player pick his cards in the draft, which stays open until they have been dealt.</summary>
public sealed class SelectCardsTool : LocalPlayerTool
{
    private CardDraftViewController Draft => gameViewController.cardDraftViewController;

    public override bool AllowEndTurn() => false;

    public override void UpdateUserInterface()
    {
        if (Draft.IsOpen())
            Draft.EnableSelection();
    }

    protected override void OnEnable()
    {
        UpdateUserInterface();
        gameViewController.Panels.Add(new MatchPanel
        {
            IsDue = () => gameViewController.Game.RoundType == RoundType.SELECT_CARDS || Draft.IsOpen(),
            Open = () => gameViewController.Present(Draft),
            IsOpen = Draft.IsOpen,
            Close = Draft.Abort,
        });
    }

    protected override void PutAway()
    {
        // A draft still open when the tool is put away changes to waiting for the others, except
        // during a simulation.
        if (Draft.IsOpen() && !gameViewController.IsSimulating)
            Draft.AwaitOthers();
    }
}
