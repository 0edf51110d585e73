using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Keeps the plates at the lower edge clear of the wheel, the deck and the seal: beside them if there is room, else above.</summary>
internal sealed class PlatesPlace : Component
{
    public const float LOW = 48, ABOVE_WHEEL = 330;

    private const float GAP = 32, SEAL = 690;

    /// <summary>
    /// The width that the map keeps clear for small plates, so that it doesn't move with each text on them. Only the higher plates of
    /// cards count with their real width.
    /// </summary>
    private const float USUAL_WIDTH = 860;

    private readonly List<RectTransform> carried = [];
    private Vector2 deck, target = new(0, LOW);

    public required TroopAmountSelectorController Wheel { get; init; }

    public required MapCover Cover { get; init; }

    /// <summary>The height of the tallest plate that is shown.</summary>
    public float Tallest
    {
        get
        {
            float tallest = 0;
            foreach (SceneObject plate in SceneObject.Children)
                tallest = MathF.Max(tallest, plate.Active ? plate.Rect!.Height : 0);
            return tallest;
        }
    }

    /// <param name="reach">How far the deck reaches from the lower left corner.</param>
    public void Avoid(Vector2 reach)
    {
        deck = reach;
        Move();
    }

    public void Carry(RectTransform panel) => carried.Add(panel);

    protected override void Awake()
    {
        KeepMapClear();
        WhileAlive.Listen(Wheel.OpenChanged, Move);
        WhileAlive.Listen(Screen.Resized, () => StartRoutine(Routines.NextFrame(Move)));
    }

    protected override void OnResized() => Move();

    private void Move()
    {
        if (!IsActiveAndEnabled)
            return;

        RectTransform rect = SceneObject.Rect!;
        Vector2 from = rect.AnchoredPosition;
        Vector2 to = FindRoom(rect.Width);
        bool isSame = to == target;
        target = to;
        if (!Wheel.IsOpen)   // with an open wheel, the tool itself moves the camera
            KeepMapClear();
        if (isSame)
            return;

        StopAllRoutines();
        StartRoutine(Routines.Over(Motion.QUICK, share =>
        {
            rect.AnchoredPosition = Vector2.Lerp(from, to, share);
            foreach (RectTransform panel in carried)
                panel.AnchoredPosition = rect.AnchoredPosition + new Vector2(0, ToolPlate.HEIGHT + GAP);
        }));
    }

    private Vector2 FindRoom(float width)
    {
        if (Wheel.IsOpen)
            return new Vector2(0, ABOVE_WHEEL);

        float middle = SceneObject.Parent!.Rect!.Width / 2;
        float half = width / 2;
        float shift = MathF.Max(0, deck.X + GAP + half - middle);
        bool fitsBesideDeck = shift == 0 || shift + half <= middle - SEAL;
        return fitsBesideDeck ? new Vector2(shift, LOW) : new Vector2(0, deck.Y + GAP);
    }

    private void KeepMapClear()
    {
        float height = MathF.Max(Tallest, ToolPlate.HEIGHT);
        float width = height > ToolPlate.HEIGHT ? SceneObject.Rect!.Width : USUAL_WIDTH;
        Cover.MoveTo(Place.At(Spot.BOTTOM, target.X, target.Y, width, height));
    }
}
