namespace EmberAndOath.Client;

/// <summary>A leaderboard: the best three on a podium, the player's own rank, and the list.</summary>
public abstract class BoardView : View
{
    public const int DATA_PAGE_SIZE = 100;

    public Podium podium = null!;
    public OwnRank ownRank = null!;

    /// <summary>Null for a leaderboard without seasons.</summary>
    public SeasonSelector? seasons;

    public abstract ScrollList List { get; }

    public void ShowLoading()
    {
        podium.Clear();
        List.ShowLoading();
    }

    public void ShowLoadingError(LocKey errorKey, Action retry) => List.ShowError(errorKey, retry);

    /// <summary>Shows the player or the clan beside the own rank.</summary>
    public abstract void ShowOwner(UserInfo user);
}

public abstract class BoardView<TInfo> : BoardView
{
    public abstract void ShowEntries(TInfo leaderboardInfo);
}
