/*
 * Lays out the matches of one round in a column and passes scrolling and line updates on to their
 * boxes. BracketView fills it through Initialize, asks for NeededHeight, calls Arrange with the
 * height shared by the columns, and only then UpdateLines, which reads the places that Arrange has
 * set.
 */
namespace EmberAndOath.Client;

public sealed record BracketRoundItemData(int round, int roundCount, List<GameEventEliminationMatch> matches);

/// <summary>One round of the bracket as a column. Each match has a fixed place, so a missing one leaves a gap.</summary>
public sealed class BracketRoundItem : Widget, IPoolObject<BracketRoundItemData>
{
    private const float GAP = 64;
    private const int MOST_ROUNDS_LEFT = 10;

    private readonly ObjectPool<BracketMatchItem, GameEventEliminationMatch> matchPool;

    public BracketRoundItem(Action<long, bool> spectateMatch) => matchPool = new(SceneObject, () =>
    {
        var box = new BracketMatchItem();
        box.OnSpectateMatch += spectateMatch;
        return box;
    });

    public BracketRoundItemData Data { get; private set; } = null!;

    /// <summary>
    /// The tallest box sets the room for every place, also for places without a match. Without
    /// boxes this is 0.
    /// </summary>
    public float NeededHeight => Places * matchPool.GetActiveItems().Select(box => box.Height + GAP).DefaultIfEmpty().Max();

    /// <summary>
    /// Halves from round to round: of 6 rounds, round 2 has 1 &lt;&lt; 3 = 8 places.
    /// </summary>
    private int Places => Math.Max(Data.matches.Count, 1 << Math.Clamp(Data.roundCount - Data.round - 1, 0, MOST_ROUNDS_LEFT));

    public void Initialize(BracketRoundItemData data)
    {
        Data = data;
        matchPool.Set(data.matches);
    }

    public BracketMatchItem? GetMatchItem(int index) => matchPool.GetActiveItems().Find(box => box.Match.index == index);

    public void Arrange(float left, float height)
    {
        Place = Place.At(Spot.TOP_LEFT, left, 0, BracketMatchItem.WIDTH, height);
        // Centres each box in its place, which also puts it midway between the two matches that
        // lead to it. At height 800, boxes 2 and 3 of 8 stand at 250 and 350, and box 1 of 4 at
        // 300.
        foreach (BracketMatchItem box in matchPool.GetActiveItems())
            box.StandAt((box.Match.index + 0.5f) * height / Places);
    }

    public void ShowBetween(float top, float bottom)
    {
        IReadOnlyList<BracketMatchItem> boxes = matchPool.GetItems();
        for (int box = 0; box < boxes.Count; box++)
            boxes[box].ShowBetween(top, bottom);
    }

    public void UpdateLines(BracketRoundItem? nextRoundItem)
    {
        // Two neighbours share the next match: 4 and 5 both lead to 2.
        foreach (BracketMatchItem box in matchPool.GetActiveItems())
            box.UpdateLines(nextRoundItem?.GetMatchItem(box.Match.index / 2));
    }
}
