namespace EmberAndOath.Client;

/// <summary>The bracket of an elimination event, from which its matches can be watched.</summary>
public sealed class BracketViewController() : UIModalViewController<BracketView>(BracketLayout.Build)
{
    private GameEvent gameEvent = null!;
    private int serie;
    private Dictionary<int, List<GameEventEliminationMatch>> matches = [];
    private bool isRunning;

    private static InformationController Records => InformationController.Instance;

    /// <summary>If there are no matches, this shows an alert instead.</summary>
    public void Show(GameEvent gameEvent, int serie, Dictionary<int, List<GameEventEliminationMatch>>? matches, UIViewController parent)
    {
        if (matches is not { Count: > 0 })
        {
            AlertViewController.Instance.Tell(LocKey.NO_DATA);
            return;
        }

        this.gameEvent = gameEvent;
        this.serie = serie;
        this.matches = matches;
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

    // The records only have the matches of the running event, which gets new ones in each round.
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
