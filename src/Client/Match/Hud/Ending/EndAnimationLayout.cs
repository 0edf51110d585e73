/*
 * Builds the victory screen: the winner between two wings under a crown, a ribbon, and below them
 * the ranking by territories. Both groups get an AnimController, which is stored in the view and
 * does nothing until it is played. The wings open in a lower position and have a second animation,
 * MOVE_UP, that makes room for the ranking. The pool for the players in the ranking is left empty
 * here.
 */
using System.Numerics;

namespace EmberAndOath.Client;

internal static class EndAnimationLayout
{
    /// <summary>
    /// At rest the ribbon ends at 800 + 300 = 1100, just above RANKING_TOP. While the group is
    /// still RISE lower, it reaches down to 1520 and covers the place of the ranking, so the group
    /// has to move up for it.
    /// </summary>
    private const float WING = 960, WING_AWAY = 590, AVATAR = 520, RISE = 420, RANKING_TOP = 1180;

    // As high as a wide screen and centred, so that a higher screen leaves as much room above as below.
    private static readonly Place MIDDLE = new(
        AnchorMin: new(0, 0.5f), AnchorMax: new(1, 0.5f), Pivot: new(0.5f), Position: Vector2.Zero, SizeDelta: new(0, 2160), HasSize: true);

    public static Celebration Build(EndAnimationView view) => new(view)
    {
        Children =
        [
            new Box { Place = MIDDLE, Children = [BuildWings(view), BuildRanking(view)] },
            view.closeButton = new RoundButton { Symbol = "Close", Place = Place.At(Spot.TOP_RIGHT, 66, 66) },
        ],
    };

    private static Box BuildWings(EndAnimationView view)
    {
        WoodcutImage left = Wing(isMirrored: false), right = Wing(isMirrored: true);
        // This box, and not the avatar in it, is scaled by the landing animation. It ends at 280 +
        // 520 = 800, where the ribbon begins.
        var middle = new Box
        {
            Place = Place.At(Spot.TOP, 0, 280, AVATAR * Shapes.HEXAGON_WIDTH, AVATAR),
            Children = [view.winner = new AvatarHexagon { Size = AVATAR, IsLarge = true, Place = Place.At(Spot.CENTRE) }],
        };
        // Reaches down to 76 + 250 = 326 and so overlaps the top of the avatar's box by 46. It
        // therefore comes after that box in the children, to be drawn in front.
        var crown = new WoodcutImage { Outline = LargeShapes.CROWN, Tones = WoodcutImage.GOLD, Place = Place.At(Spot.TOP, 0, 76, 250, 250) };
        var ribbon = new Ribbon
        {
            Text = Localization.Say(LocKey.GAME_OVER_VICTORY), TextSize = 220, Width = 1800, Height = 300,
            Place = Place.At(Spot.TOP, 0, 800),
        };
        var group = new Group();
        var wings = new Box { Place = Place.Fill(), Behaviours = [group], Children = [left, right, middle, crown, ribbon] };
        // Wings and avatar start together. Crown and ribbon are delayed by Motion.SLOW, the time
        // the avatar takes to land, and so appear only after it.
        view.wingsAnimController = wings.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(AnimConstants.OpenKey)
                {
                    // With no duration, this just puts the whole group 420 below its resting place
                    // before the parts fly in.
                    new AnchoredPositionAnim
                    {
                        targetTransform = wings.Rect, fromPosition = new(0, -RISE), toPosition = new(0, -RISE), duration = 0,
                    },
                    new FadeAnim { canvasGroup = group, duration = Motion.NORMAL },
                    FlyIn(left, -1),
                    FlyIn(right, 1),
                    new LandingAnim { targetTransform = middle.Transform, fromScale = 0.4f, duration = Motion.SLOW },
                    new LandingAnim { targetTransform = crown.Transform, fromScale = 0, delay = Motion.SLOW },
                    new LandingAnim { targetTransform = ribbon.Transform, fromScale = 0, delay = Motion.SLOW, duration = Motion.SLOW },
                },
                new Anim(EndAnimationViewController.MOVE_UP)
                {
                    new AnchoredPositionAnim
                    {
                        // Starts where the opening left the group; another value would make it
                        // jump.
                        targetTransform = wings.Rect, fromPosition = new(0, -RISE), duration = Motion.SLOW, curve = Motion.Landing,
                    },
                },
            },
        });
        return wings;

        static WoodcutImage Wing(bool isMirrored)
        {
            // The wings are 960 wide with their middles 590 from the centre, so their inner edges
            // are 110 away from it and lie behind the avatar. The mirrored one has the opposite
            // offset and tilt.
            var wing = new WoodcutImage
            {
                Outline = LargeShapes.WING, Tones = WoodcutImage.GOLD, IsMirrored = isMirrored,
                Place = Place.At(Spot.TOP, isMirrored ? WING_AWAY : -WING_AWAY, 90, WING, WING),
            };
            wing.Transform.LocalEuler = new Vector3(0, 0, isMirrored ? 7 : -7);
            return wing;
        }

        // Reads the wing's place as its target, so the wing must be placed before. The left one,
        // at -590, starts at -1890 and 500 higher, then glides inward.
        static AnchoredPositionAnim FlyIn(Widget wing, int side) => new()
        {
            targetTransform = wing.Rect, fromPosition = wing.Rect.AnchoredPosition + new Vector2(side * 1300, 500),
            toPosition = wing.Rect.AnchoredPosition,
            duration = Motion.SLOW * 1.6f, curve = Motion.Landing,
        };
    }

    private static Box BuildRanking(EndAnimationView view)
    {
        // Transparent at first, and the box that carries it is inactive, so the ranking doesn't
        // show during the opening.
        var group = new Group { Alpha = 0 };
        var title = new Caption
        {
            Text = Localization.Say(LocKey.TERRITORIES), Format = TextStyle.Display(76).In(Palette.BRASS.Light).Centred.Outlined(5),
            Place = Place.Top(110, 0, RANKING_TOP, 0),
        };
        // The title ends at 1180 + 110 = 1290, which leaves 20 above the players at 1310.
        Place belowTitle = Place.Top(EndGamePanelPlayerItem.HEIGHT, 48, RANKING_TOP + 130, 48);
        Row playerItemsContainer = new Row { Spacing = 30, Along = Align.CENTRE, Across = Align.START, Place = belowTitle }
            .Pool(out view.playerItems, () => new EndGamePanelPlayerItem());
        view.territories = new Box { Place = Place.Fill(), Children = [title, playerItemsContainer] };
        var ranking = new Box { Place = Place.Fill(), Behaviours = [group], Active = false, Children = [view.territories] };
        view.territoriesAnimController = ranking.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(AnimConstants.OpenKey)
                {
                    // Fades the whole ranking in through its group while it slides up from 300
                    // below.
                    new FadeAnim { canvasGroup = group, duration = Motion.SLOW },
                    new AnchoredPositionAnim
                    {
                        targetTransform = ranking.Rect, fromPosition = new(0, -300), duration = Motion.SLOW, curve = Motion.Landing,
                    },
                },
            },
        });
        return ranking;
    }
}
