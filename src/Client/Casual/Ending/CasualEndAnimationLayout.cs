/*
 * Builds the widgets of the ending and stores those that are needed later in the fields of the
 * view. The two banners and the rewards start inactive, and each has an AnimController whose
 * opening the view controller plays: first one banner, then the rewards. The sizes belong
 * together, as a banner has to end above ROAD_TOP, and the road has to leave room for the buttons
 * below it.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

internal static class CasualEndAnimationLayout
{
    /// <summary>
    /// The road begins at 880 and is 960 high, so it ends at 1840 of 2160. The remaining 320 hold
    /// the buttons, which are 180 high and stand 72 above the bottom edge.
    /// </summary>
    private const float WIDTH = 3500, ROAD_TOP = 880, ROAD = 960, BANNER_SINKS = 560, BANNER_RESTS = 1.1f;

    /// <summary>
    /// The emblem of a defeat is drawn in these tones instead of WoodcutImage.GOLD, to match its
    /// grey ribbon.
    /// </summary>
    private static readonly SKColor[] ASH = [Palette.IRON.Light, Palette.IRON.Bright, Palette.IRON.Base, Palette.IRON.Deep];

    public static ViewFrame Build(CasualEndAnimationView view) => new Frame(view)
    {
        Children =
        [
            new Dim(),
            view.celebration = new Box
            {
                Place = Place.Fill(),
                Children =
                [
                    new LightRays { Place = Place.Fill(0, -1400, 0, 0), Color = Palette.BRASS.Bright.Fade(0.16f) },
                    new Sparks { Place = Place.Fill() },
                ],
            },
            new Box
            {
                Place = Place.Centre(WIDTH, 2160),
                Children =
                [
                    Banner(out view.victoryAnimController, LocKey.GAME_OVER_VICTORY,
                        Wing(-1), Wing(1), Emblem(LargeShapes.LAURELS, WoodcutImage.GOLD)),
                    Banner(out view.defeatAnimController, LocKey.GAME_OVER_DEFEAT, Emblem(LargeShapes.BANNER, ASH)),
                    BuildRewards(view),
                ],
            },
        ],
    };

    // The banner appears in the middle, and then moves up to make room for the rewards.
    private static Box Banner(out AnimController animation, LocKey title, params Widget[] ornaments)
    {
        var ribbon = new Ribbon
        {
            Text = Localization.Say(title), IsGrey = title == LocKey.GAME_OVER_DEFEAT, TextSize = 190,
            Place = Place.At(Spot.TOP, 0, 550, 1600, 260),
        };
        var picture = new Box { Place = Place.Top(ROAD_TOP), Children = ornaments };
        var banner = new Box { Place = Place.Fill(), Active = false, Children = [picture, ribbon] };
        // LandingAnim scales the picture, and with the pivot in the middle it grows from its
        // centre. The new pivot would also shift the picture, so the next line moves it down by
        // half its height, 440, to fill the same area as before.
        picture.Rect.Pivot = new Vector2(0.5f);
        picture.Rect.AnchoredPosition = new Vector2(0, -ROAD_TOP / 2);
        animation = banner.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(AnimConstants.OpenKey)
                {
                    // The picture lands first and the ribbon follows after Motion.NORMAL. The
                    // banner as a whole starts 560 too low, rests there for 1.1 seconds and then
                    // rises to its place. The controller waits for all three before it shows the
                    // rewards, so a longer delay here also delays them.
                    new LandingAnim { targetTransform = picture.Transform, fromScale = 0.3f, duration = Motion.SLOW },
                    new LandingAnim { targetTransform = ribbon.Transform, delay = Motion.NORMAL, duration = Motion.SLOW },
                    new AnchoredPositionAnim
                    {
                        targetTransform = banner.Rect, fromPosition = new(0, -BANNER_SINKS),
                        delay = BANNER_RESTS, duration = Motion.SLOW, curve = Curve.Smooth,
                    },
                },
            },
        });
        return banner;
    }

    private static WoodcutImage Emblem(string outline, SKColor[] tones) =>
        new() { Outline = outline, Tones = tones, Place = Place.At(Spot.TOP, 0, 20, 560, 560) };

    /// <summary>
    /// The side is -1 for left and 1 for right. It gives the offset of 540 its sign, and the right
    /// wing is the mirrored one.
    /// </summary>
    private static WoodcutImage Wing(int side) => new()
    {
        Outline = LargeShapes.WING, Tones = WoodcutImage.GOLD, IsMirrored = side > 0, Place = Place.At(Spot.TOP, side * 540, 40, 640, 640),
    };

    private static Box BuildRewards(CasualEndAnimationView view)
    {
        var group = new Group();
        view.road = BuildRoad(view);
        // The road is a child of its own beside the buttons, so that ShowRoad can hide it when
        // there are no rewards while the buttons stay. The group lets the slide change the opacity
        // of both together.
        var rewards = new Box { Place = Place.Fill(), Active = false, Behaviours = [group], Children = [view.road, BuildButtons(view)] };
        view.rewardAnimController = rewards.SceneObject.Add(Motion.SlideFrom(Spot.BOTTOM, group, rewards.Rect));
        return rewards;
    }

    private static Stage BuildRoad(CasualEndAnimationView view) => new()
    {
        Tone = StageTone.TEAL,
        Place = Place.Top(ROAD, 0, ROAD_TOP),
        Children =
        [
            new ProgressBar
            {
                // Centres the bar on the stops of the rewards. The row ends 72 above the bottom,
                // and half the difference between the height of a stop and that of the bar is
                // added. A change of the row's margin has to be repeated here.
                Place = Place.Bottom(ProgressBar.NORMAL, 96, 72 + (CasualGameRewardItem.STOP - ProgressBar.NORMAL) / 2, 96),
                Behaviours = [view.progressBar = new RectTransformFillBar()],
            },
            new Row { Place = Place.Fill(96, 72, 96, 72), Across = Align.STRETCH }.Pool(out view.rewardPool, () => new CasualGameRewardItem()),
        ],
    };

    /// <summary>
    /// Five buttons of 860 with gaps of 80 would need 4620, more than WIDTH. ShowButtons keeps this
    /// in bounds, as the controller shows two at most, which need 1800.
    /// </summary>
    private static Row BuildButtons(CasualEndAnimationView view) => new()
    {
        Place = Place.Bottom(180, 0, 72), Spacing = 80, Along = Align.CENTRE,
        Children =
        [
            view.noThanksButtonGo = Button(Localization.Say(LocKey.NO_THANKS), null),
            view.homeButtonGo = Button(Localization.Say(LocKey.HOME), "Home"),
            view.duplicateButtonGo = Button(Localization.Say(LocKey.GET_MULTIPLIER_VIDEO, 2), "Film"),
            view.duplicateVipButtonGo = Button(Localization.Say(LocKey.GET_MULTIPLIER_VIDEO, 2), "Crown"),
            view.retryButtonGo = Button(Localization.Say(LocKey.RETRY), "Repeat"),
        ],
    };

    private static EmberButton Button(string text, string? symbol) => new() { Text = text, Symbol = symbol, Width = 860, Height = 180 };

    private sealed class Frame : ViewFrame
    {
        public Frame(View view) : base(view) => Animate(Motion.Fade(Group));
    }
}
