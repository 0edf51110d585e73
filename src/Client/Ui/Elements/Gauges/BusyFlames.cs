/*
 * Draws twelve flames in a circle and moves the brightest one on by a place at a time, in a
 * routine that starts when the widget is enabled.
 */
using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The sign for waiting: a turning circle of small flames.</summary>
public sealed class BusyFlames : Widget
{
    private const int FLAMES = 12;
    private const float TURN_SECONDS = 0.9f;

    private static readonly SKPath FLAME = SKPath.ParseSvgPathData("M0 -.3Q.16 0 0 .16Q-.16 0 0 -.3Z")!;

    private int brightest;

    public BusyFlames()
    {
        Touchable = false;
        Radius = 46;
    }

    public float Radius
    {
        get => Width / 2 / 1.3f;
        // The flames stand on the circle and their tips reach 0.3 of the radius beyond it, hence
        // the 1.3: a radius of 46 makes the widget 119.6 wide.
        set => Width = Height = 2 * value * 1.3f;
    }

    protected override void OnEnable() => StartRoutine(Turn());

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Translate(Width / 2, Height / 2);
        canvas.Scale(Radius);
        for (int i = 1; i <= FLAMES; i++)
        {
            // Runs from 0 for i = 1 to 1 for i = 12. The last flame lands on the place of
            // brightest, with the cooler ones trailing behind it.
            float heat = (i - 1f) / (FLAMES - 1);
            canvas.Save();
            canvas.RotateDegrees((brightest + i) * 360f / FLAMES);
            canvas.Translate(0, -1);
            canvas.Fill(FLAME, Palette.EMBER.Dark.Mix(Palette.EMBER.Light, heat).Fade(0.12f + 0.88f * heat));
            canvas.Restore();
        }
    }

    private IEnumerator Turn()
    {
        while (true)
        {
            // A step takes 0.9 / 12 = 0.075 seconds.
            yield return Wait.RealSeconds(TURN_SECONDS / FLAMES);
            ChangeLook(ref brightest, (brightest + 1) % FLAMES);
        }
    }
}
