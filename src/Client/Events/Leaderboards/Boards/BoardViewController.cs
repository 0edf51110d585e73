/*
 * Loads a leaderboard page and the own rank for the selected season and hands them to the view.
 * Open and the season selector both lead to ChangeSeason, which shows what is cached and requests
 * the rest. Each answer is cached under the season it was requested for, but shown only if that
 * season is still selected. Subclasses supply the board name, the entry id and the request for the
 * entries.
 */
namespace EmberAndOath.Client;

/// <summary>
/// A tab with one leaderboard. It loads the entries and the player's own rank separately, and caches both by season. A leaderboard
/// without seasons is treated as season 0.
/// </summary>
public abstract class BoardViewController<TView, TInfo>(Func<TView, ViewFrame> layout) : UIViewController<TView>(layout)
    where TView : BoardView<TInfo>, new() where TInfo : class
{
    /// <summary>Seconds before a season is loaded, so that paging quickly through the seasons only loads the last one.</summary>
    private const float SEASON_DELAY = 1;

    /// <summary>
    /// Cached like a real rank, so that a season without one is not requested again.
    /// </summary>
    private static readonly (long, int) NOT_RANKED = (-1, 0);

    private readonly Dictionary<int, TInfo> leaderboardCache = [];
    private readonly Dictionary<int, (long Position, int Score)> positionCache = [];

    protected static UserInfo User => InformationController.Instance.UserInfo;

    private int SelectedSeason => view.seasons?.SelectedSeason ?? 0;

    public override void Open()
    {
        base.Open();
        WhileOpen.AtEnd(StopAllRoutines);
        ShowRecords();
        // SelectCurrent does not raise OnChangeSeason, so the season has to be loaded by the call
        // below.
        view.seasons?.SelectCurrent();
        ChangeSeason(SelectedSeason);
    }

    public void ClearCache()
    {
        leaderboardCache.Clear();
        positionCache.Clear();
    }

    /// <summary>
    /// Stops loads that still wait for their delay. A request already sent goes on, and its
    /// callback compares the seasons instead.
    /// </summary>
    public virtual void ChangeSeason(int season)
    {
        StopAllRoutines();
        if (leaderboardCache.TryGetValue(season, out TInfo? leaderboardInfo))
        {
            view.ShowEntries(leaderboardInfo);
        }
        else
        {
            view.ShowLoading();
            LoadInTime(() => LoadLeaderboard(season));
        }

        // Without an entry id, such as for a player without a clan, there is nothing to request
        // and the own rank shows no position.
        if (positionCache.ContainsKey(season) || EntryIdIn(season) is not { } entryId)
        {
            ShowKeptPosition(season);
            return;
        }

        view.ownRank.ShowPositionLoading();
        LoadInTime(() => LoadPosition(season, entryId));
    }

    protected override void ShowRecords() => view.ShowOwner(User);

    protected override void Connect() => view.seasons?.OnChangeSeason += ChangeSeason;

    protected abstract string BoardOf(int season);

    /// <summary>The id of the player or his clan on the leaderboard; null if he has none for this season.</summary>
    protected abstract string? EntryIdIn(int season);

    protected abstract void GetRange(string board, Action<LeaderboardServiceResult, TInfo?> callback);

    private void LoadInTime(Action load)
    {
        if (view.seasons is null)
            load();
        else
            StartRoutine(Routines.After(SEASON_DELAY, load));
    }

    /// <summary>
    /// A failed result is not cached, so the retry through ChangeSeason requests the entries again,
    /// while a cached position is kept.
    /// </summary>
    private void LoadLeaderboard(int season) => GetRange(BoardOf(season), (result, leaderboardInfo) =>
    {
        if (result == LeaderboardServiceResult.SUCCESS)
            leaderboardCache[season] = leaderboardInfo!;

        if (season != SelectedSeason)
            return;

        if (result == LeaderboardServiceResult.SUCCESS)
            view.ShowEntries(leaderboardInfo!);
        else
            view.ShowLoadingError(result.GetLocKey(), () => ChangeSeason(season));
    });

    /// <summary>
    /// Only success and RANK_NOT_FOUND are cached. After another error the own rank shows no
    /// position, and the next visit to the season asks again.
    /// </summary>
    private void LoadPosition(int season, string entryId) => LeaderboardService.GetRank(BoardOf(season), entryId, (result, position, score) =>
    {
        if (result == LeaderboardServiceResult.SUCCESS)
        {
            positionCache[season] = (position, score);
            LeaderboardPositionManager.Instance.UpdatePosition(BoardOf(season), entryId, position);
        }
        else if (result == LeaderboardServiceResult.RANK_NOT_FOUND)
        {
            positionCache[season] = NOT_RANKED;
        }

        if (season == SelectedSeason)
            ShowKeptPosition(season);
    }, view.SceneObject);

    private void ShowKeptPosition(int season)
    {
        (long position, int score) = positionCache.GetValueOrDefault(season, NOT_RANKED);
        if (position < 0 || EntryIdIn(season) is not { } entryId)
        {
            view.ownRank.ShowNoPosition();
            return;
        }

        // Positions count down towards the best, so a base of 9 and a position of 6 give 3 places
        // gained.
        long before = LeaderboardPositionManager.Instance.GetBasePosition(BoardOf(season), entryId, position);
        view.ownRank.ShowPosition(position, score, before - position);
    }
}
