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
    private Vector2 deck;

    // Where the plates go, and then each carried panel.
    private Vector2[] targets = [new(0, LOW)];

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

    private float Middle => SceneObject.Parent!.Rect!.Width / 2;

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

        RectTransform[] moved = [SceneObject.Rect!, .. carried];
        Vector2 plates = FindRoom(SceneObject.Rect!.Width);
        Vector2[] to = [plates, .. carried.Select(panel => FindRoomAbove(plates, panel.Width))];
        bool isSame = to.SequenceEqual(targets);
        targets = to;
        if (!Wheel.IsOpen)   // with an open wheel, the tool itself moves the camera
            KeepMapClear();
        if (isSame)
            return;

        Vector2[] from = [.. moved.Select(rect => rect.AnchoredPosition)];
        StopAllRoutines();
        StartRoutine(Routines.Over(Motion.QUICK, share =>
        {
            for (int i = 0; i < moved.Length; i++)
                moved[i].AnchoredPosition = Vector2.Lerp(from[i], to[i], share);
        }));
    }

    private Vector2 FindRoom(float width)
    {
        if (Wheel.IsOpen)
            return new Vector2(0, ABOVE_WHEEL);

        float shift = ShiftBesideDeck(width);
        bool fitsBesideDeck = shift == 0 || shift + width / 2 <= Middle - SEAL;
        return fitsBesideDeck ? new Vector2(shift, LOW) : new Vector2(0, deck.Y + GAP);
    }

    // A panel can be wider than the plates, and then needs more room beside the deck.
    private Vector2 FindRoomAbove(Vector2 plates, float width)
    {
        float height = plates.Y + ToolPlate.HEIGHT + GAP;
        return new Vector2(height < deck.Y ? MathF.Max(plates.X, ShiftBesideDeck(width)) : plates.X, height);
    }

    /// <summary>How far to the right of the middle something so wide must stand, so that the deck doesn't cover it.</summary>
    private float ShiftBesideDeck(float width) => MathF.Max(0, deck.X + GAP + width / 2 - Middle);

    private void KeepMapClear()
    {
        float height = MathF.Max(Tallest, ToolPlate.HEIGHT);
        float width = height > ToolPlate.HEIGHT ? SceneObject.Rect!.Width : USUAL_WIDTH;
        Cover.MoveTo(Place.At(Spot.BOTTOM, targets[0].X, targets[0].Y, width, height));
    }
}
