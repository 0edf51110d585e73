namespace EmberAndOath.Client;

/// <summary>The tree of a knockout, from which its matches can be watched.</summary>
public sealed class BracketViewController() : UIModalViewController<BracketView>(BracketLayout.Build)
{
    private GameEvent gameEvent = null!;
    private int serie;
    private Dictionary<int, List<GameEventEliminationMatch>> matches = [];
    private bool isRunning;

    private static InformationController Records => InformationController.Instance;

    /// <summary>Without a round there is nothing to draw, and the player is told so.</summary>
    public void Show(GameEvent gameEvent, int serie, Dictionary<int, List<GameEventEliminationMatch>>? matches, UIViewController parent)
    {
        if (matches is not { Count: > 0 })
        {
            AlertViewController.Instance.Tell(LocKey.NO_DATA);
            return;
        }

        (this.gameEvent, this.serie, this.matches) = (gameEvent, serie, matches);
        isRunning = matches == Records.GameEventEliminationMatches;
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        view.Show(gameEvent, serie, matches);
        WhileOpen.Listen(Records.OnGameEventEliminationMatchUpdated, OnGameEventEliminationMatchUpdated);
    }

    public static void SpectateMatch(long matchId, bool live)
    {
        if (live)
            MenuViewController.Current!.ViewLive(matchId);
        else
            MenuViewController.Current!.ViewReplay(matchId);
    }

    // Only the running event is in the records, and it gets new matches with each round.
    protected override void ShowRecords()
    {
        if (isRunning && Records.GameEventEliminationMatches is { Count: > 0 } present)
            view.Follow(Records.GameData.gameEventsMap.GetValueOrDefault(gameEvent.type) ?? gameEvent, serie, present);
    }

    protected override void Connect() => view.OnSpectateMatch += SpectateMatch;

    private void OnGameEventEliminationMatchUpdated(GameEventType type, int serie, int round, int index)
    {
        if (type == gameEvent.type && serie == this.serie)
            view.EliminationMatchUpdated(round, index);
    }
}
