/*
 * Builds the widgets of the league road and stores them in the fields of the view, which must not
 * be used before Build has run. Positions along the road are left to LeagueRoadView; only the
 * heights and the layers are fixed here. The children are listed from back to front, from the
 * leagues' land to the player's mark.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

public static class LeagueRoadLayout
{
    /// <summary>The distance from the lower edge to the middle of the road.</summary>
    public const float ROAD = 340;

    /// <summary>The text colour of everything that the player hasn't reached yet.</summary>
    public static readonly SKColor AHEAD = Palette.TEXT_QUIET;

    /// <summary>
    /// Leaves room before the start and after the end of the road. LeagueRoadView adds the left
    /// part when it scrolls to a position.
    /// </summary>
    private static readonly Edges MARGINS = new(280, 0, 1000, 0);

    public static TitledScreen Build(LeagueRoadView view) => new(view)
    {
        Title = Localization.Say(LocKey.LEAGUE_ROAD_TITLE),
        Content =
        [
            view.scrollRect = new ScrollList(new Row { Padding = MARGINS, Across = Align.STRETCH, Children = [BuildRoad(view)] })
            {
                Place = Place.Fill(0, TitleBar.HEIGHT, 0, 8),
            },
        ],
    };

    /// <summary>
    /// The historic bar comes before the current one, so the current one covers it and only the
    /// stretch up to the best score stays visible beyond.
    /// </summary>
    private static Widget BuildRoad(LeagueRoadView view) => view.completeBar = new Box
    {
        Children =
        [
            new Box { Place = Place.Fill() }.Pool(out view.leagueMarks, () => new LeagueMark()),
            new TrackBar { Place = Place.Bottom(TrackBar.HEIGHT, 0, ROAD - TrackBar.HEIGHT / 2, 0) },
            view.historicMaxTrophyBar = new TrackBar { Fill = Palette.BRASS.Dark, Place = OnRoad },
            view.currentTrophyBar = new TrackBar { Fill = Palette.EMBER.Base, Place = OnRoad },
            new Box { Place = Place.Fill() }.Pool(out view.rewardItems, () => new RankedRewardItem(view)),
            new Box { Place = Place.Fill() }.Pool(out view.unlockItems, () => new UnlockItem()),
            view.invisibleTrophyBar = new Box { Place = OnRoad, Children = [BuildPlayersMark(view)] },
        ],
    };

    /// <summary>
    /// Half the bar's height is taken off, so that its middle lies on ROAD. The width starts at
    /// zero and is set by ShowBars.
    /// </summary>
    private static Place OnRoad => Place.At(Spot.BOTTOM_LEFT, 0, ROAD - TrackBar.HEIGHT / 2, 0, TrackBar.HEIGHT);

    /// <summary>
    /// The mark hangs on the right end of the invisible bar, so it moves along when that bar's
    /// width changes.
    /// </summary>
    private static Paper BuildPlayersMark(LeagueRoadView view) => new()
    {
        Place = Place.At(Spot.TOP_RIGHT, -250, 220, 500, 140),
        Children =
        [
            new SymbolImage { Symbol = "Up", Color = Palette.VELLUM, Place = Place.At(Spot.TOP, 0, -62, 80, 80) },
            view.currentTrophiesLabel = new PictureCount(96) { TextColor = Palette.PAPER_INK, Place = Place.Fill(20, 0, 20, 0) },
        ],
    };
}
