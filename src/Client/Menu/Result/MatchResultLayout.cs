/*
 * Builds the widget tree of the match result screen and hands the parts that change later to the
 * view's fields. Build makes the troop figures first, then one nested expression that assigns the
 * emblem, the continue button and, through BuildRewards, the rows and labels while it creates
 * them. BuildSun hangs the win-of-the-day sun on the trophy row and stores the controller that
 * animates it. Nothing is hidden or filled with results here; MatchResultView.ShowPlace has to do
 * that before the screen makes sense.
 */
using System.Numerics;

namespace EmberAndOath.Client;

internal static class MatchResultLayout
{
    /// <summary>
    /// Offsets count from the middle of the 3840 x 2160 area. The emblem, 1900 wide around -790,
    /// ends at 160, and the panel, 1660 wide around 990, begins at 990 - 830 = 160, so a change to
    /// one width or offset has to be weighed against the other.
    /// </summary>
    private const float WIDTH = 3840, HEIGHT = 2160, PLACE_X = -790, PANEL = 1660, PANEL_X = 990;

    public static FullScreen Build(MatchResultView view)
    {
        // Must come before the tree, which copies the figures out of this array. The view starts
        // with an empty array, so a later assignment would leave the figures out without any
        // error.
        view.army =
        [
            Troop(-1490, 1660, 500, 4), Troop(-1070, 1860, 290, 1),
            Troop(-520, 1850, 300, 2, facesLeft: true), Troop(-140, 1720, 420, 3, facesLeft: true),
        ];
        return new FullScreen(view, new Box
        {
            Place = Place.Fill(),
            Children =
            [
                new Dim { Strength = 0.7f, Touchable = false, Place = Place.Fill(-200) },
                view.positionView = new PlaceEmblem { Place = Place.Middle(PlaceEmblem.WIDTH) with { Position = new Vector2(PLACE_X, 0) } },
                new Box
                {
                    Place = Place.Centre(WIDTH, HEIGHT),
                    Children =
                    [
                        .. view.army,
                        new Column
                        {
                            Place = Place.At(Spot.CENTRE, PANEL_X, -20, PANEL, 0), FitsHeight = true, Spacing = 64, Across = Align.CENTRE,
                            Children =
                            [
                                BuildRewards(view),
                                view.continueButton = new EmberButton
                                {
                                    Text = Localization.Say(LocKey.CONTINUE), Glow = 90, Width = 880, Height = 200,
                                },
                            ],
                        },
                    ],
                },
            ],
        });
    }

    /// <summary>
    /// The assignments inside the initializer are what fills the view's fields, so a row or label
    /// dropped here leaves a null field that ShowPlace runs into.
    /// </summary>
    private static Column BuildRewards(MatchResultView view) => new()
    {
        Width = PANEL, Padding = new Edges(Panel.MARGIN, 120, Panel.MARGIN, Panel.MARGIN), Spacing = 16, Across = Align.STRETCH,
        Children =
        [
            new ModalPanel { Title = Localization.Say(LocKey.BATTLE_RESULTS), CanClose = false, Place = Place.Fill(), Sizing = { IsFree = true } },
            view.contextLabel = new Caption { Format = TextStyle.NUMBER.In(Palette.BRASS.Bright).Centred, Height = 110 },
            view.trophies = new MatchRewardRow(LocKey.TROPHIES, "Result_Trophy", isMain: true) { Children = [BuildSun(view)] },
            view.tokens = new MatchRewardRow(LocKey.BATTLE_TOKENS, "token"),
            view.xp = new MatchRewardRow(LocKey.RESULT_EXPERIENCE, "Result_Experience"),
            view.conqueredNations = new MatchRewardRow(LocKey.NATIONS_CONQUERED, "Result_Territories") { IsGain = false },
            view.mapItems = new MatchRewardRow(LocKey.RESULT_KEYS, "key") { IsGain = false },
            view.eliminationLabel = new Caption { Format = TextStyle.Display(110).Centred with { Wrap = true }, Height = 420 },
            view.warningLabel = new Caption
            {
                Text = Localization.Say(LocKey.TOKEN_LIMIT_REACHED), Format = TextStyle.LEAD.In(Palette.WAX.Light).Centred, Height = 90,
            },
        ],
    };

    /// <summary>
    /// The controller sits on the corner box and not on the sun, so turning off its scene object
    /// hides the whole corner.
    /// </summary>
    private static Box BuildSun(MatchResultView view)
    {
        var group = new Group();
        var sun = new DayWinSun { Touchable = false, Place = Place.At(Spot.CENTRE) };
        var corner = new Box { Place = Place.At(Spot.TOP_RIGHT, -80, -110, 200, 200), Behaviours = [group], Children = [sun] };
        view.winOfDayAnimController = corner.SceneObject.Add(Motion.PutDown(group, sun.Transform));
        return corner;
    }

    private static TroopFigure Troop(float x, float top, float size, int strength, bool facesLeft = false)
    {
        var figure = new TroopFigure(strength) { Size = size, Place = Place.At(Spot.TOP, x, top) };
        // A scale of -1 across mirrors the figure, which makes the two on the right of the group
        // face the other two.
        figure.Transform.LocalScale = new Vector3(facesLeft ? -1 : 1, 1, 1);
        return figure;
    }
}
