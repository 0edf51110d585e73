using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// A line from a match to the next match of its winner: first to the right, then up or down. It is highlighted if the player has won.
/// </summary>
public sealed class BracketLine : Widget
{
    private (bool GoesUp, bool IsOwn) look;

    public BracketLine() => Touchable = false;

    public bool GoesUp => look.GoesUp;

    public void Show(bool goesUp, bool isOwn) => ChangeLook(ref look, (goesUp, isOwn));

    protected override void Draw(SKCanvas canvas)
    {
        float thickness = look.IsOwn ? 14 : 8;
        DrawElbow(canvas, thickness + 12, Palette.INK);
        DrawElbow(canvas, thickness, look.IsOwn ? Palette.VELLUM : Palette.BRASS.Base);
    }

    private void DrawElbow(SKCanvas canvas, float thickness, SKColor color)
    {
        float half = thickness / 2, level = look.GoesUp ? Height : 0;
        canvas.Fill(new SKRect(10, level - half, Width + half, level + half), color);
        canvas.Fill(new SKRect(Width - half, 0, Width + half, Height), color);
    }
}
