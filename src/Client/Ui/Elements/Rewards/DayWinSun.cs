/*
 * Draws a sun with a disc in its middle, and a label "×2" as a child on top. The outline of the
 * sun is built once and shared by all instances. IsSpent only picks other gradients and leaves out
 * the glow, so the shape stays the same in both states.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A sign that the first win of the day counts twice.</summary>
public sealed class DayWinSun : Piece
{
    private const float RADIUS = 100;
    private const int CORNERS = 32;

    private static readonly SKPoint MIDDLE = new(RADIUS, RADIUS);
    private static readonly Shape SUN = MakeSun();
    private static readonly Gradient BRASS = new(Palette.BRASS.Light, Palette.BRASS.Bright, Palette.BRASS.Base);
    private static readonly Gradient WAX = new(Palette.WAX.Bright, Palette.WAX.Dark);
    private static readonly Gradient IRON = new(Palette.IRON.Bright, Palette.IRON.Dark), DARK_IRON = new(Palette.IRON.Dark, Palette.IRON.Deep);

    public DayWinSun() : base(2 * RADIUS, 2 * RADIUS)
    {
        Touchable = false;
        Parts.AddChild(new Label { Text = "×2", Format = TextStyle.Display(74).Centred.Raised(3), Place = Place.Fill() });
    }

    /// <summary>Whether the player has already won today. Then the sign is grey.</summary>
    public bool IsSpent { get; set => ChangeLook(ref field, value); }

    protected override void DrawPiece(SKCanvas canvas)
    {
        Shape disc = Shapes.Disc(MIDDLE, RADIUS * 0.62f);
        if (!IsSpent)
            canvas.Glow(SUN, Palette.EMBER.Bright, 40, isChosen: true);
        // Drawn before the fill, which then covers the part of the line that lies inside the sun.
        canvas.Outline(SUN, Palette.INK, 12);
        canvas.Fill(SUN, IsSpent ? IRON : BRASS);
        canvas.Fill(disc, IsSpent ? DARK_IRON : WAX);
        canvas.Outline(disc, Palette.INK, 6);
    }

    private static Shape MakeSun()
    {
        using var builder = new SKPathBuilder();
        // Corner 0 lies at angle 0 with a reach of 1.06 radii, so x is 1 + 1.06 = 2.06 radii. That
        // is why the loop starts at 1.
        builder.MoveTo(RADIUS * 2.06f, RADIUS);
        for (int i = 1; i < CORNERS; i++)
        {
            // Odd corners are the notches at 74. Even ones are tips, by turns short and long:
            // corner 2 reaches 92, corner 4 reaches 106, corner 6 again 92.
            float angle = i * MathF.Tau / CORNERS, reach = RADIUS * (i % 2 == 1 ? 0.74f : i % 4 == 2 ? 0.92f : 1.06f);
            builder.LineTo(RADIUS + MathF.Cos(angle) * reach, RADIUS + MathF.Sin(angle) * reach);
        }

        builder.Close();
        return new Shape(builder.Detach());
    }
}
