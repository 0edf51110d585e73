namespace EmberAndOath.Client;

/// <summary>A board: its best three on a podium, the player's own rank, and the list.</summary>
public abstract class BoardView : View
{
    public const int DATA_PAGE_SIZE = 100;

    public Podium podium = null!;
    public OwnRank ownRank = null!;

    /// <summary>None on a board that isn't divided into seasons.</summary>
    public SeasonSelector? seasons;

    public abstract ScrollList List { get; }

    public void ShowLoading()
    {
        podium.Clear();
        List.ShowLoading();
    }

    public void ShowLoadingError(LocKey errorKey) => List.ShowError(errorKey, null);

    /// <summary>Says whose the own rank is.</summary>
    public abstract void ShowOwner(UserInfo user);
}

public abstract class BoardView<TInfo> : BoardView
{
    public abstract void ShowEntries(TInfo leaderboardInfo);
}
