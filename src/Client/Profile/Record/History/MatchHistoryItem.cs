/*
 * Shows one match as a poster, a column of players and three buttons. Initialize sorts the
 * players, fills a pool of team headers and a pool of player rows, and then interleaves the two,
 * since both pools share one container. It also works out the item's height, which the list reads
 * through GetHeight. Clicks are raised as signals with the match id, and the view controller acts
 * on them.
 */
namespace EmberAndOath.Client;

/// <param name="contextUserId">The player whose history is shown.</param>
/// <param name="position">Its place in the list; 0 for the last match.</param>
public sealed record MatchHistoryItemData(long contextUserId, MatchHistoryMatch match, int position) : InfiniteScrollEntry
{
    public int GetPosition() => position;
}

/// <summary>A match in the history: its result, its players, and buttons to watch or share its replay.</summary>
public sealed class MatchHistoryItem : Widget, InfiniteScrollItem<MatchHistoryItemData>
{
    private const float POSTER_WIDTH = 760, BUTTON_WIDTH = 400, LEAST_HEIGHT = 500, GAP = 24, FOOT = 32;

    public readonly MatchHistoryPoster poster = new() { Bite = 30, Place = Place.Left(POSTER_WIDTH, bottom: FOOT) };
    public readonly Column playerContainer = new()
    {
        Spacing = ListRow.GAP, Along = Align.CENTRE, Across = Align.STRETCH, Place = Place.Fill(POSTER_WIDTH + GAP, 0, BUTTON_WIDTH + GAP, FOOT),
    };
    public readonly EmberButton replayButton = new()
    {
        Text = Localization.Say(LocKey.VIEW_REPLAY), Symbol = "Play", Place = Place.At(Spot.RIGHT, 0, -90, BUTTON_WIDTH, 140),
    };
    public readonly RoundButton shareButton = new() { Symbol = "Share", Radius = 56, Place = Place.At(Spot.RIGHT, 220, 76) };
    public readonly RoundButton copyButton = new() { Symbol = "Copy", Radius = 56, Place = Place.At(Spot.RIGHT, 68, 76) };

    /// <summary>Raised with the id of the match.</summary>
    public Signal<long> OnViewReplay = new(), OnShareReplay = new(), OnCopyMatchId = new();

    private readonly ObjectPool<MatchHistoryTeamItem, int> teamPool;
    private readonly ObjectPool<MatchHistoryPlayerItem, (int, SlotInfo)> playerPool;

    public MatchHistoryItem()
    {
        playerContainer.Pool(out teamPool, () => new MatchHistoryTeamItem()).Pool(out playerPool, () => new MatchHistoryPlayerItem());
        Children = [poster, playerContainer, replayButton, shareButton, copyButton, new Divider { Place = Place.Bottom(3) }];
        replayButton.onClick += ButtonClick_Replay;
        shareButton.onClick += ButtonClick_Share;
        copyButton.onClick += ButtonClick_CopyMatchId;
    }

    /// <summary>
    /// Read at the moment of a click, so the handlers connected once in the constructor serve
    /// whichever match the item shows.
    /// </summary>
    public long MatchId { get; private set; }

    public void Initialize(MatchHistoryItemData data)
    {
        MatchHistoryMatch match = data.match;
        bool hasTeams = match.gameSettings.teamGame;
        MatchId = match.matchId;
        // Only the latest match, at position 0, gets the prominent button.
        replayButton.Kind = data.position == 0 ? ButtonKind.EMBER : ButtonKind.IRON;
        poster.Show(match, data.contextUserId);

        // Keeps only slots held by a human or the CPU. In a team game the team id sorts before the
        // position, so each team's rows are adjacent; otherwise the first key is 0 for all and the
        // position alone decides.
        List<(int Position, SlotInfo Slot)> players =
        [
            .. from slot in match.gameSettings.slotInfos
               where slot.slotState is SlotState.HUMAN or SlotState.CPU
               let position = match.GetPosition(slot.userId)
               orderby hasTeams ? slot.teamId : 0, position
               select (position, slot),
        ];
        // The ids are taken from the sorted players, so the headers come in the same order as the
        // teams' rows, which PutHeadersBeforeTheirTeams relies on. Without teams the pool is
        // emptied, which removes headers left from an earlier match.
        teamPool.Set(hasTeams ? players.Select(player => player.Slot.teamId).Distinct() : []);
        playerPool.Set(players);
        // Set on every row, also to false, because a reused row keeps its former highlight.
        playerPool.GetActiveItems().ForEach(row => row.IsContextPlayer = row.Slot.userId == data.contextUserId);
        PutHeadersBeforeTheirTeams();

        IEnumerable<Widget> rows = [.. teamPool.GetActiveItems(), .. playerPool.GetActiveItems()];
        // Each row counts with a gap below it, and the last gap is taken off. Three player rows of
        // 140 make 420 plus two gaps; a match without rows falls back to 500, so the item is 532
        // high with its foot.
        Height = Math.Max(LEAST_HEIGHT, rows.Sum(row => row.Height + ListRow.GAP) - ListRow.GAP) + FOOT;
    }

    /// <summary>Never called, because the whole history is loaded at once.</summary>
    public void Initialize(int position) { }

    /// <summary>
    /// Valid only after Initialize, which computes the height from the rows.
    /// </summary>
    public float GetHeight() => Height;

    public void ButtonClick_Replay() => OnViewReplay.Invoke(MatchId);

    public void ButtonClick_Share() => OnShareReplay.Invoke(MatchId);

    public void ButtonClick_CopyMatchId() => OnCopyMatchId.Invoke(MatchId);

    /// <summary>
    /// Walks the player rows once and puts the next header in front of the first row of its team.
    /// For teams 1, 1, 2, 2 the headers get the indices 0 and 3, and the players 1, 2, 4 and 5.
    /// </summary>
    private void PutHeadersBeforeTheirTeams()
    {
        int index = 0, teams = 0;
        foreach (MatchHistoryPlayerItem row in playerPool.GetActiveItems())
        {
            // Past the last header, or in a match without teams, this yields null and only the
            // player rows are numbered.
            if (teamPool.GetActiveItems().ElementAtOrDefault(teams) is { } header && header.TeamId == row.Slot.teamId)
            {
                header.SceneObject.SiblingIndex = index;
                index++;
                teams++;
            }
            row.SceneObject.SiblingIndex = index;
            index++;
        }
    }
}
