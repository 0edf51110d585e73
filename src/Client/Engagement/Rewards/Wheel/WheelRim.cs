/*
 * Draws the brass and wax ring behind the wheel and runs an endless light show on it. The
 * constructor places the lamps as child images, while Draw paints only the ring itself. OnEnable
 * starts Play, which goes through three patterns. For each step Play calls Light, which sets all
 * lamps at once and returns the wait that Play yields.
 */
using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The ring around the wheel, with lamps that blink in changing patterns.</summary>
public sealed class WheelRim : Widget
{
    private const int LAMPS = 24;
    private const float RIM = 92, OUTER = SpinWheelLayout.RADIUS + RIM, SHORT = 0.15f, LONG = 0.3f;
    private static readonly Gradient BRASS = new(Palette.BRASS.Light, Palette.BRASS.Bright, Palette.BRASS.Dark);
    private static readonly Gradient WAX = new(Palette.WAX.Base, Palette.WAX.Dark, Palette.WAX.Deep);

    private readonly Image[] lights;

    public WheelRim()
    {
        Touchable = false;
        Place = Place.Centre(2 * OUTER, 2 * OUTER);
        // Lamp 0 is at the top and the numbers run clockwise, since the sine gives the x offset
        // and the negated cosine the y offset. Lamp 6 of 24 is a quarter turn on, at x = REACH and
        // y = 0.
        lights = [.. Enumerable.Range(0, LAMPS).Select(lamp =>
        {
            (float across, float up) = MathF.SinCos(MathF.Tau * lamp / LAMPS);
            // Lamp centres lie 92 * 0.58 = 53.36 inside the outer edge, which is 38.64 outside the
            // wheel's own radius.
            const float REACH = OUTER - RIM * 0.58f;
            return AddChild(new Image { Touchable = false, Place = Place.At(Spot.CENTRE, across * REACH, -up * REACH, 84, 84) });
        })];
    }

    protected override void OnEnable() => StartRoutine(Play());

    protected override void Draw(SKCanvas canvas)
    {
        // The discs are filled from the largest to the smallest, and each covers the middle of the
        // one before. What stays visible is 16 of brass and 92 - 16 = 76 of wax around the dark
        // bed.
        var middle = new SKPoint(OUTER, OUTER);
        Shape edge = Shapes.Disc(middle, OUTER), band = Shapes.Disc(middle, OUTER - 16), bed = Shapes.Disc(middle, SpinWheelLayout.RADIUS);
        canvas.Drop(edge, Shadow.PANEL);
        canvas.Fill(edge, BRASS);
        canvas.Outline(edge, Palette.INK, 10);
        canvas.Fill(band, WAX);
        canvas.Outline(band, Palette.INK, 5);
        canvas.Fill(bed, Palette.INK);
        canvas.Outline(bed, Palette.BRASS.Bright, 10);
    }

    private IEnumerator Play()
    {
        while (true)
        {
            for (int round = 0; round < 2; round++)
            {
                // The count includes LAMPS itself, which matches no lamp, so each round ends with
                // one dark step: 25 steps of 0.15 seconds.
                for (int lit = 0; lit <= LAMPS; lit++)
                    yield return Light(lamp => lamp == lit, SHORT);
            }
            for (int round = 0; round < 2; round++)
            {
                yield return Light(int.IsEvenInteger, LONG);
                yield return Light(_ => false, SHORT);
                yield return Light(int.IsOddInteger, LONG);
                yield return Light(_ => false, LONG);
            }
            for (int round = 0; round < 2; round++)
            {
                yield return Light(_ => true, LONG);
                yield return Light(_ => false, SHORT);
            }
        }
    }

    /// <summary>
    /// Calls isOn for each lamp before it returns, so a lambda may safely capture a loop variable
    /// that changes after the wait.
    /// </summary>
    private IWait Light(Func<int, bool> isOn, float seconds)
    {
        Sprite? on = SpinWheelLayout.Picture("lighton");
        Sprite? off = SpinWheelLayout.Picture("lightoff");
        for (int lamp = 0; lamp < LAMPS; lamp++)
            lights[lamp].Sprite = isOn(lamp) ? on : off;
        return Wait.Seconds(seconds);
    }
}
