/*
 * Keeps the living particles packed at the front of one array, where Count marks the end. Move
 * ages them, closes the gaps left by the dead and advances the rest; Draw turns each into a
 * coloured quad in the picture and hands them to the canvas together. What lies beyond Count is
 * stale and gets overwritten by Add.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

internal struct Particle
{
    /// <summary>
    /// Place and Speed are in the units of the system's object, Turn and Spin in radians. Life must
    /// be above 0, since Draw divides by it.
    /// </summary>
    public Vector3 Place, Speed;
    public float Age, Life, Size, Turn, Spin;
}

/// <summary>The living particles of a system, moved and drawn all at once.</summary>
internal sealed class Particles : IDisposable
{
    private const int FEWEST = 64;
    /// <summary>
    /// One dot is shared by all systems without a sprite, and made when the first of them is drawn.
    /// </summary>
    private static readonly Lazy<Sprite> DOT = new(MakeDot);

    private readonly Quads quads = new(new SKSamplingOptions(SKFilterMode.Linear));
    private Particle[] all = new Particle[FEWEST];

    public int Count { get; private set; }

    public void Add(in Particle particle)
    {
        if (Count == all.Length)
            Array.Resize(ref all, Count * 2);
        all[Count++] = particle;
    }

    public void Clear() => Count = 0;

    public void Move(float seconds, Vector3 gravity, float drag)
    {
        // A power, so that the loss doesn't depend on the frame rate: with a drag of 0.5, two
        // seconds leave 0.25 of the speed, in one step or in many.
        float kept = MathF.Pow(1 - Math.Clamp(drag, 0, 1), seconds);
        Vector3 push = gravity * seconds;
        int left = 0;
        for (int i = 0; i < Count; i++)
        {
            ref Particle particle = ref all[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
                continue;

            particle.Speed = particle.Speed * kept + push;
            particle.Place += particle.Speed * seconds;
            particle.Turn += particle.Spin * seconds;
            // Survivors slide down in their old order. The target is never ahead of the particle
            // being read, so none is overwritten before its turn.
            all[left++] = particle;
        }

        Count = left;
    }

    public void Draw(SKCanvas canvas, in Projection view, in Matrix4x4 toWorld, ParticleSystem look)
    {
        // Quads has room for at most 16384; particles beyond that are moved but not drawn.
        quads.Begin(look.Sprite ?? DOT.Value, Count);
        Matrix4x4 toCamera = toWorld * view.ToCamera;
        float unit = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length();
        SKColorF from = look.StartColor, to = look.EndColor;
        for (int i = 0; i < Count; i++)
        {
            ref readonly Particle particle = ref all[i];
            float age = particle.Age / particle.Life;
            Vector3 at = view.ToPicture(Vector3.Transform(particle.Place, toCamera));
            float half = particle.Size * (look.SizeCurve?.Evaluate(age) ?? 1) * unit * view.ScaleAt(at.Z) / 2;
            (float sine, float cosine) = particle.Turn == 0 ? (0, 1) : MathF.SinCos(particle.Turn);
            // The picture's y points down, hence the minus signs: a positive turn is
            // counterclockwise, and a quarter turn makes the right edge point up.
            quads.Add(at, new Vector2(cosine, -sine) * half * look.Stretch, new Vector2(-sine, -cosine) * half, Mix(from, to, age));
        }

        quads.Draw(canvas, look.IsLight ? SKBlendMode.Plus : SKBlendMode.SrcOver);
    }

    public void Dispose() => quads.Dispose();

    private static SKColor Mix(SKColorF from, SKColorF to, float share)
    {
        return new SKColor(Byte(from.Red, to.Red), Byte(from.Green, to.Green), Byte(from.Blue, to.Blue), Byte(from.Alpha, to.Alpha));

        // Clamped before the cast, because colours may lie outside 0 to 1 and a byte would wrap
        // around.
        byte Byte(float one, float other) => (byte)(Math.Clamp(one + (other - one) * share, 0, 1) * 255);
    }

    private static Sprite MakeDot()
    {
        const int SIZE = 32;
        using SKSurface surface = SKSurface.Create(new SKImageInfo(SIZE, SIZE));
        using SKShader shader = SKShader.CreateRadialGradient(new SKPoint(SIZE / 2, SIZE / 2), SIZE / 2 - 1,
            [SKColors.White, SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(0)], [0, 0.4f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        surface.Canvas.Clear();
        surface.Canvas.DrawPaint(paint);
        return new Sprite("dot", surface.Snapshot());
    }
}
