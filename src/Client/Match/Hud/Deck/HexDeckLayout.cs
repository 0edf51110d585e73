/*
 * Builds the widget tree of the hexagonal deck and holds the arithmetic that places its parts.
 * Build creates the view, fills its widget, pool and animation fields and hangs the tree under the
 * parent; the view later asks GetReach and PlaceHead for areas that depend on its cards and on
 * whether they are open. Slots, energy and reach share the same constants, so a changed step moves
 * them together.
 */
using System.Numerics;

namespace EmberAndOath.Client;

internal static class HexDeckLayout
{
    public const float CARD = 256, CARD_WIDTH = CARD * Shapes.HEXAGON_WIDTH;

    /// <summary>The energy's height above the lower edge, with the cards folded and with them open.</summary>
    public const float HEAD_LOW = 30, HEAD_HIGH = HEIGHT - 10;

    /// <summary>How far the open cards with the energy above them reach up from the lower edge.</summary>
    public const float TOP = HEAD_HIGH + HEAD_HEIGHT;

    /// <summary>
    /// HEIGHT is the top of the upper row: 50 + 256 + 132 = 438. That puts HEAD_HIGH at 428 and TOP
    /// at 628.
    /// </summary>
    private const float LEFT = 44, BOTTOM = 50, STEP_ACROSS = 232, STEP_DOWN = 132, HEIGHT = BOTTOM + CARD + STEP_DOWN;
    private const float HEAD_WIDTH = 800, HEAD_HEIGHT = 200;

    public static HexCardDeckView Build(SceneObject parent, GameViewController match)
    {
        var view = new HexCardDeckView { gameViewController = match };
        var group = new Group();
        int slots = 0;
        // The captured counter numbers the slots as the pool creates them, so a slot's place
        // follows from the order of creation, not from the action that it shows.
        Box cards = new Box { Name = "Cards", Place = Place.Fill(), Behaviours = [group], Active = false }
            .Pool(out view.actionPool, () => BuildSlot(slots++));
        view.actionsAnimController = cards.SceneObject.Add(Motion.SlideFrom(Spot.BOTTOM, group, cards.Rect));
        // The view begins with isOpen false and animates only when that changes, so the cards have
        // to start in the closed pose.
        view.actionsAnimController.PlayAnimationImmediate(AnimConstants.CloseKey);
        view.content = new Box
        {
            Place = Place.Fill(), Active = false,
            Children =
            [
                view.cardsCover = new MapCover(match.cameraController), view.headCover = new MapCover(match.cameraController),
                cards, view.head = BuildHead(view), view.tip = new CardTip(),
            ],
        };
        view.energyAnimController = view.energyBar.SceneObject.Add(new AnimController
        {
            animations = { Motion.Pulse(view.energyBar.Transform) },
        });
        parent.AddChild(new Box { Name = "Deck", Place = Place.Fill(), Behaviours = [view], Children = [view.content] });
        return view;

        ActionItem BuildSlot(int index) => ActionItem.Build(view, PlaceOf(index), HintRiseOf(index));
    }

    /// <summary>The width and height of the corner that so many open cards take. Without cards, it holds only the energy.</summary>
    public static Vector2 GetReach(int cards) =>
        cards == 0 ? new(LEFT + HEAD_WIDTH, HEAD_LOW + HEAD_HEIGHT) : new(LEFT + (cards - 1) * STEP_ACROSS + CARD_WIDTH, HEIGHT);

    public static Place PlaceHead(bool isHigh) => Place.At(Spot.BOTTOM_LEFT, LEFT, isHigh ? HEAD_HIGH : HEAD_LOW, HEAD_WIDTH, HEAD_HEIGHT);

    /// <summary>
    /// Even indices form the upper row: index 0 stands at (44, 182), index 1 at (276, 50).
    /// </summary>
    private static Place PlaceOf(int index) =>
        Place.At(Spot.BOTTOM_LEFT, LEFT + index * STEP_ACROSS, BOTTOM + (index % 2 == 0 ? STEP_DOWN : 0), CARD_WIDTH, CARD);

    /// <summary>
    /// A hint has to rise past the upper row and, for indices 0 to 3, past the energy too. Index 1
    /// gives 132 + 200 = 332; index 4 gives 0, as 4 * 232 = 928 lies beyond 800.
    /// </summary>
    private static float HintRiseOf(int index)
    {
        float upperRow = index % 2 == 0 ? 0 : STEP_DOWN;
        bool isBelowEnergy = index * STEP_ACROSS < HEAD_WIDTH;
        return upperRow + (isBelowEnergy ? HEAD_HEIGHT : 0);
    }

    private static Box BuildHead(HexCardDeckView view) => new()
    {
        Place = PlaceHead(isHigh: false),
        Children =
        [
            view.showHideButton = new ToolButton { Symbol = "Cards", Place = Place.At(Spot.LEFT, 0, 6) },
            view.energyBar = new EnergyGauge { Place = Place.Fill(190, 0, 0, 0) },
        ],
    };
}
