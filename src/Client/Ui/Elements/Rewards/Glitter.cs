/*
 * A burst of particles that is computed anew from Share in each drawing, without any stored
 * particles. Play starts a routine that moves Share over SECONDS, and Draw turns the value into
 * distance, size, fall and rotation. Share can also be set directly to show any moment of the
 * effect.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An effect for rewards: glints, and copies of <see cref="Piece"/> if there is one, fly from the middle to the edges.</summary>
public sealed class Glitter : Widget
{
    public const float SECONDS = 1.1f;
    private const int COUNT = 36;
    private const float FALL = 0.22f;
    public Glitter() => Touchable = false;

    public Sprite? Piece { get; set => ChangeLook(ref field, value); }

    public Accent Light { get; set => ChangeLook(ref field, value); } = Palette.EMBER;

    /// <summary>The progress of the effect. Nothing is visible at 0 and 1.</summary>
    public float Share { get; set => ChangeLook(ref field, value); }

    public void Play()
    {
        // Otherwise an earlier run would go on and both would write Share.
        StopAllRoutines();
        if (IsActiveAndEnabled)
            StartRoutine(Routines.Over(SECONDS, share => Share = share));
    }

    /// <summary>
    /// An effect that is cut off would otherwise stay visible halfway when the widget is enabled
    /// again.
    /// </summary>
    protected override void OnDisable() => Share = 0;

    protected override void Draw(SKCanvas canvas)
    {
        if (Share is <= 0 or >= 1)
            return;

        // The flight slows down: at Share 0.5 it has covered 1 - 0.125 = 0.875 of the way. The
        // size stays full until Share is 2/3, then shrinks to 0; at 0.9 it is 0.3.
        float radius = MathF.Min(Width, Height) / 2, flown = 1 - MathF.Pow(1 - Share, 3), left = MathF.Min(1, 3 * (1 - Share));
        // The fixed seed gives each particle the same angle, reach and size in every frame. The
        // calls of NextSingle must therefore keep their number and order.
        var random = new Random(COUNT);
        for (int i = 0; i < COUNT; i++)
        {
            (float down, float across) = MathF.SinCos(MathF.Tau * (i + random.NextSingle()) / COUNT);
            float reach = radius * flown * (0.35f + 0.4f * random.NextSingle()), size = radius * left * (0.03f + 0.04f * random.NextSingle());
            canvas.Save();
            canvas.Translate(Width / 2 + across * reach, Height / 2 + down * reach + radius * FALL * Share * Share);
            canvas.Scale(size);
            if (Piece is not null && i % 2 == 0)
            {
                canvas.RotateDegrees(across * 300 * Share);
                canvas.Picture(Piece, SKRect.Create(-1, -1, 2, 2));
            }
            else
            {
                canvas.Glint(default, 1, i % 3 == 0 ? Light.Bright : Light.Light);
            }
            canvas.Restore();
        }
    }
}
