/*
 * Draws a round chip from three values: colour, allegiance and militia. The setters and Show pass
 * them through ChangeLook, and Draw paints them from back to front. The numbers are two child
 * labels, whose text comes from Show and whose colour FormatNumbers derives from the chip's
 * colour.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The chip of the older map style: a disc in the owner's colour with the number of troops, and a smaller one for the militia.</summary>
public sealed class PlainChip : Widget
{
    private const float SIZE = 92, SMALL = 60, SECOND_LINE = 10;

    private readonly Label troopLabel, doubleChipAdditionalTroopLabel;
    private SKColor color = ColorType.NEUTRAL.GetChipColor();
    private Allegiance allegiance;
    private int militia;

    public PlainChip()
    {
        Touchable = false;
        troopLabel = new Label { Place = Place.Fill() };
        doubleChipAdditionalTroopLabel = new Label { Place = Place.At(Spot.LEFT, SIZE - 12, 0, SMALL + 20, SMALL) };
        AddChild(troopLabel);
        AddChild(doubleChipAdditionalTroopLabel);
        // Needed here because setting the initial colour again counts as no change and would leave
        // the labels without a format.
        FormatNumbers();
    }

    public SKColor ChipColor
    {
        get => color;
        set
        {
            // The text colour depends on nothing else, so it is only chosen again after a real
            // change.
            if (ChangeLook(ref color, value))
                FormatNumbers();
        }
    }

    public Allegiance Allegiance
    {
        get => allegiance;
        set => ChangeLook(ref allegiance, value);
    }

    public void Show(int troops, int extras)
    {
        troopLabel.Text = troops.ToString();
        // Zero or a negative number leaves the label empty, and the pill behind it isn't drawn
        // either.
        doubleChipAdditionalTroopLabel.Text = extras > 0 ? $"+{extras}" : "";
        ChangeLook(ref militia, Math.Max(extras, 0));
    }

    protected override void Draw(SKCanvas canvas)
    {
        // Drawn first, so that the large disc covers its left end. The pill runs from 62 to 162,
        // and the disc ends at 92.
        if (militia > 0)
            DrawDisc(canvas, Shapes.Pill(SKRect.Create(SIZE - 30, (SIZE - SMALL) / 2, SMALL + 40, SMALL)), color);
        var middle = new SKPoint(SIZE / 2, SIZE / 2);
        // A disc of radius 56 under one of 46 leaves a ring 10 wide. Other allegiances get none.
        if (allegiance == Allegiance.OWN)
            DrawDisc(canvas, Shapes.Disc(middle, SIZE / 2 + SECOND_LINE), Palette.OWN);
        else if (allegiance == Allegiance.TEAMMATE)
            DrawDisc(canvas, Shapes.Disc(middle, SIZE / 2 + SECOND_LINE), Palette.VERDIGRIS.Bright);
        DrawDisc(canvas, Shapes.Disc(middle, SIZE / 2), color);
    }

    private void FormatNumbers()
    {
        // Weighs the channels by how bright they look, up to 2550 for white. Pure green gives 1530
        // and gets dark text, pure red gives 765 and gets light text.
        SKColor text = color.Red * 3 + color.Green * 6 + color.Blue > 1300 ? Palette.INK : Palette.TEXT;
        troopLabel.Format = TextStyle.Body(56, 800).In(text).Centred;
        doubleChipAdditionalTroopLabel.Format = TextStyle.Body(40, 800).In(text).Centred;
    }

    private static void DrawDisc(SKCanvas canvas, Shape disc, SKColor color)
    {
        canvas.Fill(disc, color);
        canvas.Outline(disc, Palette.INK, 6);
    }
}
