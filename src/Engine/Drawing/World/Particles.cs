using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

internal struct Particle
{
    public Vector3 Place, Speed;
    public float Age, Life, Size, Turn, Spin;
}

/// <summary>The living particles of a system, moved and drawn all at once.</summary>
internal sealed class Particles : IDisposable
{
    private const int FEWEST = 64;
    private static readonly Lazy<Sprite> DOT = new(MakeDot);

    private Particle[] all = new Particle[FEWEST];
    private SKPoint[] corners = [], coords = [];
    private SKColor[] colors = [];
    private ushort[] triangles = [];
    private SKPaint? paint;
    private (Sprite?, bool) painted;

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
            all[left++] = particle;
        }

        Count = left;
    }

    public void Draw(SKCanvas canvas, in Projection view, in Matrix4x4 toWorld, ParticleSystem look)
    {
        Sprite sprite = look.Sprite ?? DOT.Value;
        MakeRoom(sprite);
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
            float rightX = cosine * half * look.Stretch, rightY = -sine * half * look.Stretch, upX = -sine * half, upY = -cosine * half;
            int corner = i * 4;
            corners[corner] = new SKPoint(at.X - rightX + upX, at.Y - rightY + upY);
            corners[corner + 1] = new SKPoint(at.X + rightX + upX, at.Y + rightY + upY);
            corners[corner + 2] = new SKPoint(at.X - rightX - upX, at.Y - rightY - upY);
            corners[corner + 3] = new SKPoint(at.X + rightX - upX, at.Y + rightY - upY);
            colors[corner] = colors[corner + 1] = colors[corner + 2] = colors[corner + 3] = Mix(from, to, age);
        }

        // The arrays only grow, so what is beyond the living shrinks to nothing.
        Array.Fill(corners, corners[0], Count * 4, corners.Length - Count * 4);
        using SKVertices vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, corners, coords, colors, triangles);
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, RefreshPaint(sprite, look.IsLight));
    }

    public void Dispose()
    {
        paint?.Dispose();
        paint = null;
    }

    private static SKColor Mix(SKColorF from, SKColorF to, float share)
    {
        return new SKColor(Byte(from.Red, to.Red), Byte(from.Green, to.Green), Byte(from.Blue, to.Blue), Byte(from.Alpha, to.Alpha));

        byte Byte(float one, float other) => (byte)(Math.Clamp(one + (other - one) * share, 0, 1) * 255);
    }

    private void MakeRoom(Sprite sprite)
    {
        int room = Math.Max(corners.Length / 4, FEWEST);
        while (room < Count)
            room *= 2;
        if (room * 4 == corners.Length && painted.Item1 == sprite)
            return;

        corners = new SKPoint[room * 4];
        coords = new SKPoint[room * 4];
        colors = new SKColor[room * 4];
        triangles = new ushort[room * 6];
        SKRect source = sprite.Source;
        for (int i = 0; i < room; i++)
        {
            int corner = i * 4;
            coords[corner] = new SKPoint(source.Left, source.Top);
            coords[corner + 1] = new SKPoint(source.Right, source.Top);
            coords[corner + 2] = new SKPoint(source.Left, source.Bottom);
            coords[corner + 3] = new SKPoint(source.Right, source.Bottom);
            ReadOnlySpan<int> order = [0, 1, 2, 2, 1, 3];
            for (int j = 0; j < 6; j++)
                triangles[i * 6 + j] = (ushort)(corner + order[j]);
        }
    }

    private SKPaint RefreshPaint(Sprite sprite, bool isLight)
    {
        if (paint is not null && painted == (sprite, isLight))
            return paint;

        painted = (sprite, isLight);
        paint?.Dispose();
        using SKShader shader = SKShader.CreateImage(sprite.Image, SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        return paint = new SKPaint { Shader = shader, BlendMode = isLight ? SKBlendMode.Plus : SKBlendMode.SrcOver };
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
