/*
 * Lays out the league road and moves its progress bars. Show and UpdateUI both call Build, which
 * makes a new scale from the rewards and then places rewards, leagues and cards by it. The bars
 * follow, either at once or through a routine that counts up the trophies gained. Everything that
 * turns trophies into a distance uses the shared scale, so it must be current before anything is
 * placed.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Places rewards, leagues and their cards along the road, and shows the player's progress.</summary>
public sealed class LeagueRoadView : View
{
    private const float LAST_LEAGUE = 1000, UNLOCK_GAP = 100, PAUSE_SECONDS = 0.5f, TROPHY_SECONDS = 0.03f;
    /// <summary>
    /// Left out of the unlocks, so these cards never appear beside a league.
    /// </summary>
    private static readonly CardType[] FIRST_CARDS = [CardType.AIR_RAID, CardType.REINFORCEMENTS];

    public ScrollList scrollRect = null!;
    public Widget completeBar = null!, historicMaxTrophyBar = null!, currentTrophyBar = null!, invisibleTrophyBar = null!;
    public PictureCount currentTrophiesLabel = null!;
    public ObjectPool<RankedRewardItem, RankedReward> rewardItems = null!;
    public ObjectPool<LeagueMark, int> leagueMarks = null!;
    public ObjectPool<UnlockItem, UnlockItemData> unlockItems = null!;

    public Signal<RankedRewardItem, RankedReward> OnClaimReward = new();

    private RoadScale scale = new([]);
    /// <summary>
    /// While this is set, UpdateUI leaves the bars to the routine, which would otherwise be
    /// interrupted by a jump to the final value.
    /// </summary>
    private bool isAnimating;

    private static GameData GameData => InformationController.Instance.GameData;

    private static StatsInfo Stats => InformationController.Instance.UserInfo.statsInfo;

    /// <summary>The cards that the leagues unlock, by the number of trophies at which each league starts.</summary>
    public static Dictionary<int, List<UnlockItemData>> GetUnlocks() => DeckEditing.GetCardsOutside([.. FIRST_CARDS])
        .Where(GameData.cardStatsMap.ContainsKey)
        .GroupBy(card => GameData.GetLeagueStep(GameData.cardStatsMap[card].requiredLeague))
        .ToDictionary(league => league.Key, league => league.Select(card => new UnlockItemData { cardType = card }).ToList());

    public void Show(int trophiesGained, int previousMaxPoints)
    {
        if (InformationController.SignedInUser is null)
            return;

        Build();
        // Ends an earlier animation, since two routines would fight over the same bars.
        StopAllRoutines();
        isAnimating = trophiesGained != 0;
        if (isAnimating)
            StartRoutine(_AnimateBar(trophiesGained, previousMaxPoints));
        else
            ShowBars();
        ScrollToProgress();
    }

    /// <summary>Updates everything, but keeps the scroll position.</summary>
    public void UpdateUI()
    {
        Build();
        if (!isAnimating)
            ShowBars();
    }

    public float GetLengthForTrophies(int trophies) => scale.GetLengthForTrophies(trophies);

    private void Build()
    {
        // Sorted because a reward's place on the road comes from its index, and the scale gets its
        // thresholds in the same order.
        List<RankedReward> rewards = [.. GameData.rankedRewards.OrderBy(reward => reward.pointsRequired)];
        scale = new RoadScale(rewards.ConvertAll(reward => reward.pointsRequired));
        completeBar.Width = scale.Length;

        rewardItems.Set(rewards);
        // The first reward stands one separation from the start and the third stands three, which
        // leaves the start itself free.
        foreach ((int index, RankedRewardItem item) in rewardItems.GetActiveItems().Index())
            MoveTo(item, (index + 1) * RoadScale.REWARD_SEPARATION);

        leagueMarks.Set(Enumerable.Range(0, Constants.LEAGUE_COUNT));
        foreach ((int league, LeagueMark mark) in leagueMarks.GetActiveItems().Index())
        {
            MoveTo(mark, StartOf(league));
            // A league reaches to the start of the next one. The last has no next, so it gets a
            // fixed width.
            mark.Width = league == Constants.LEAGUE_COUNT - 1 ? LAST_LEAGUE : StartOf(league + 1) - StartOf(league);
        }
        PlaceUnlocks();

        float StartOf(int league) => GetLengthForTrophies(GameData.GetLeagueStep(league));
    }

    private void PlaceUnlocks()
    {
        // Cleared and refilled one by one, because each card needs its own threshold and index for
        // Setup and its position.
        unlockItems.Reset();
        foreach ((int threshold, List<UnlockItemData> unlocks) in GetUnlocks())
        {
            foreach ((int index, UnlockItemData data) in unlocks.Index())
            {
                UnlockItem item = unlockItems.Add(data);
                item.Setup(unlocked: Stats.maxPoints >= threshold, first: index == 0);
                // Cards of one league stand side by side from its start: the third is moved by two
                // card widths and two gaps.
                MoveTo(item, GetLengthForTrophies(threshold) + index * (item.Width + UNLOCK_GAP));
            }
        }
    }

    /// <summary>
    /// Changes only X, so the height set by the layout stays.
    /// </summary>
    private static void MoveTo(Widget item, float x) => item.Rect.AnchoredPosition = item.Rect.AnchoredPosition with { X = x };

    /// <summary>
    /// Counts up one trophy at a time. With 1200 points and 30 gained, the bars start at 1170,
    /// pause, and then run to 1200, provided that the last reward lies at 1200 or beyond.
    /// </summary>
    private IEnumerator _AnimateBar(int trophiesGained, int previousMaxPoints)
    {
        int bounded = Math.Min(Stats.points, scale.MaxRewardPoints);
        int shown = bounded - trophiesGained;
        ShowBars(shown, previousMaxPoints);
        yield return Wait.Seconds(PAUSE_SECONDS);
        for (; shown <= bounded; shown++)
        {
            // The best bar stays put until the count passes the previous best, and then grows
            // along with it.
            ShowBars(shown, Math.Max(previousMaxPoints, shown));
            yield return Wait.Seconds(TROPHY_SECONDS);
        }
        isAnimating = false;
    }

    /// <summary>
    /// Both values are capped at the last reward, where the scale's thresholds end.
    /// </summary>
    private void ShowBars() => ShowBars(Math.Min(Stats.points, scale.MaxRewardPoints), Math.Min(Stats.maxPoints, scale.MaxRewardPoints));

    private void ShowBars(int trophies, int best)
    {
        float length = MathF.Max(0, GetLengthForTrophies(trophies));
        historicMaxTrophyBar.Width = MathF.Max(0, GetLengthForTrophies(best));
        currentTrophyBar.Width = length;
        // This bar carries the player's mark, so it must always match the current bar.
        invisibleTrophyBar.Width = length;
        currentTrophiesLabel.Count = trophies;
    }

    private void ScrollToProgress()
    {
        float best = GetLengthForTrophies(Math.Min(Stats.maxPoints, scale.MaxRewardPoints));
        // Scrolls to the best score, not the current one. The road begins after the content's left
        // padding, so that is added.
        scrollRect.ScrollToMiddle(scrollRect.Content.Padding.Left + best);
    }
}
