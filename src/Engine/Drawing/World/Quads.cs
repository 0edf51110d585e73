using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Many copies of one sprite, each in a colour of its own, in a single call to the canvas. Filled anew for each drawing.</summary>
internal sealed class Quads(SKSamplingOptions sampling) : IDisposable
{
    private const int FEWEST = 64, MOST = 16384;   // as many as 16-bit indices can tell apart

    private SKPoint[] corners = [], coords = [];
    private SKColor[] colors = [];
    private ushort[] triangles = [];
    private SKPaint? paint;
    private Sprite? sprite;
    private int filled;

    public void Begin(Sprite shown, int count)
    {
        filled = 0;
        int room = Math.Max(corners.Length / 4, FEWEST);
        while (room < Math.Min(count, MOST))
            room *= 2;
        if (room * 4 != corners.Length || sprite != shown)
            MakeRoom(room, shown.Source);
        if (sprite == shown)
            return;

        Dispose();
        sprite = shown;
        using SKShader shader = SKShader.CreateImage(shown.Image, SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, sampling);
        paint = new SKPaint { Shader = shader };
    }

    /// <summary>Its middle in the picture, and the ways from there to its right and its upper edge.</summary>
    public void Add(Vector3 at, Vector2 right, Vector2 up, SKColor color)
    {
        if (filled == corners.Length)
            return;

        corners[filled] = new SKPoint(at.X - right.X + up.X, at.Y - right.Y + up.Y);
        corners[filled + 1] = new SKPoint(at.X + right.X + up.X, at.Y + right.Y + up.Y);
        corners[filled + 2] = new SKPoint(at.X - right.X - up.X, at.Y - right.Y - up.Y);
        corners[filled + 3] = new SKPoint(at.X + right.X - up.X, at.Y + right.Y - up.Y);
        colors.AsSpan(filled, 4).Fill(color);
        filled += 4;
    }

    public void Draw(SKCanvas canvas, SKBlendMode blendMode)
    {
        // The arrays only grow, so what is beyond the filled ones shrinks to nothing.
        Array.Fill(corners, corners[0], filled, corners.Length - filled);
        using SKVertices vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, corners, coords, colors, triangles);
        paint!.BlendMode = blendMode;
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
    }

    public void Dispose()
    {
        paint?.Dispose();
        paint = null;
        sprite = null;
    }

    private void MakeRoom(int room, SKRect source)
    {
        corners = new SKPoint[room * 4];
        coords = new SKPoint[room * 4];
        colors = new SKColor[room * 4];
        triangles = new ushort[room * 6];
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
}
