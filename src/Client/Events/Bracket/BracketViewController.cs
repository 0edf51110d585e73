namespace EmberAndOath.Client;

/// <summary>The tree of a knockout, from which its matches can be watched.</summary>
public sealed class BracketViewController() : UIModalViewController<BracketView>(BracketLayout.Build)
{
    private GameEvent gameEvent = null!;
    private int serie;
    private Dictionary<int, List<GameEventEliminationMatch>> matches = [];

    /// <summary>Without a round there is nothing to draw, and the player is told so.</summary>
    public void Show(GameEvent gameEvent, int serie, Dictionary<int, List<GameEventEliminationMatch>>? matches, UIViewController parent)
    {
        if (matches is not { Count: > 0 })
        {
            AlertViewController.Instance.Tell(LocKey.NO_DATA);
            return;
        }

        (this.gameEvent, this.serie, this.matches) = (gameEvent, serie, matches);
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        view.Show(gameEvent, serie, matches);
        WhileOpen.Listen(InformationController.Instance.OnGameEventEliminationMatchUpdated, OnGameEventEliminationMatchUpdated);
    }

    public static void SpectateMatch(long matchId, bool live)
    {
        if (live)
            MenuViewController.Current!.ViewLive(matchId);
        else
            MenuViewController.Current!.ViewReplay(matchId);
    }

    protected override void Connect() => view.OnSpectateMatch += SpectateMatch;

    private void OnGameEventEliminationMatchUpdated(GameEventType type, int serie, int round, int index)
    {
        if (type == gameEvent.type && serie == this.serie)
            view.EliminationMatchUpdated(round, index);
    }
}
