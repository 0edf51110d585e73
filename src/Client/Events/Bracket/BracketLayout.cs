/*
 * Builds the window of the bracket and fixes the coordinates of its columns. Build fills the
 * fields of the view: a pool for the rounds inside a scroll list, the round labels, the prize and
 * two arrows. The labels stand above the scrolling area, so they stay in sight while the matches
 * move.
 */
namespace EmberAndOath.Client;

public static class BracketLayout
{
    /// <summary>The distance from one column to the next.</summary>
    public const float COLUMN_STEP = 860;

    /// <summary>The height of the list that isn't available for the matches.</summary>
    public const float END_ROOM = 20;

    private const float MARGIN = 56, HEAD = 130;

    public static LargeModal Build(BracketView view)
    {
        view.roundContainer = new Box().Pool(out view.roundPool, () => new BracketRoundItem(view.OnSpectateMatch.Invoke));
        view.scrollRect = new ScrollList(ScrollList.Rows()) { Fades = false, Place = Place.Fill(0, 6, 16, 6) };
        view.scrollRect.Content.AddChild(view.roundContainer);
        // Created for the largest number of rounds at once, one label per column.
        view.roundLabels = [.. Enumerable.Range(0, BracketView.MAX_ROUNDS).Select(RoundLabel)];

        return new LargeModal(view)
        {
            Title = Localization.Say(LocKey.BRACKET),
            Content =
            [
                new Well { Place = Place.Fill(0, HEAD, 0, 0), Children = [BuildPrize(view), view.scrollRect] },
                .. view.roundLabels,
                view.prevRoundArrow = new RoundButton { Symbol = "Left", Radius = 56, Place = Place.At(Spot.TOP_LEFT) },
                view.nextRoundArrow = new RoundButton { Symbol = "Right", Radius = 56, Place = Place.At(Spot.TOP_RIGHT) },
            ],
        };
    }

    /// <summary>
    /// Column 0 starts at 56 and column 2 at 56 + 2 * 860 = 1776.
    /// </summary>
    public static float LeftOf(int column) => MARGIN + column * COLUMN_STEP;

    /// <summary>The place of the cup: beside the final if there is a free column, otherwise above the final.</summary>
    public static Place Prize(bool hasOwnColumn) =>
        hasOwnColumn ? Place.At(Spot.RIGHT, 70, 0, 800, 960) : Place.At(Spot.TOP_RIGHT, 90, 30, 600, 600);

    private static Box BuildPrize(BracketView view) => view.prize = new Box
    {
        Children =
        [
            new LightRays { Place = Place.Fill(-60, -100, -60, 0) },
            view.cup = new EventCup { Place = Place.Fill(0, 0, 0, 90) },
            view.titleLabel = new Ribbon { Place = Place.Bottom(120) },
        ],
    };

    /// <summary>
    /// Inset by 70 on both sides, hence the 140 taken off the match width, which centres the text
    /// over a match that starts at LeftOf(column). The height of 112 fits into the 130 of HEAD.
    /// </summary>
    private static Caption RoundLabel(int column) => new()
    {
        Format = TextStyle.Display(70).Centred, Place = Place.At(Spot.TOP_LEFT, LeftOf(column) + 70, 0, BracketMatchItem.WIDTH - 140, 112),
    };
}
