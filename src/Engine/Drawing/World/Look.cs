using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// How a surface is painted. <see cref="Looks"/> has those of the game; a new one only says with which paints, one above
/// the other, a mesh is covered. They are asked for again when a value changes, not in each frame.
/// </summary>
public abstract class Look
{
    protected static readonly SKSamplingOptions SMOOTH = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    private static readonly SKSamplingOptions WITHOUT_SMALLER_COPIES = new(SKFilterMode.Linear);

    /// <summary>Whether it changes by itself, so that its paints are asked for in each frame.</summary>
    protected internal virtual bool IsMoving => false;

    /// <summary>Adds the paints. Their shaders lie in the mesh's first texture coordinates, y up.</summary>
    protected internal abstract void Paint(List<SKPaint> paints, MaterialValues values, Mesh mesh);

    /// <summary>A paint with a shader, lit, glowing and tinted as the values say.</summary>
    protected static SKPaint Lit(SKShader? shader, MaterialValues values)
    {
        SKColorF color = values.Color;
        var paint = new SKPaint { Shader = shader, ColorF = new SKColorF(0, 0, 0, Math.Clamp(color.Alpha, 0, 1)) };
        float glow = Math.Clamp(values.Glow, 0, 1), light = Math.Max(values.Light, 0) * (1 - glow);
        if (shader is null)
        {
            paint.ColorF = new SKColorF(Math.Clamp(color.Red * light + glow, 0, 1), Math.Clamp(color.Green * light + glow, 0, 1),
                Math.Clamp(color.Blue * light + glow, 0, 1), paint.ColorF.Alpha);
        }
        else if (light != 1 || glow != 0 || color is not { Red: 1, Green: 1, Blue: 1 })
        {
            using SKColorFilter filter = SKColorFilter.CreateColorMatrix(
            [
                light * color.Red, 0, 0, 0, glow,
                0, light * color.Green, 0, 0, glow,
                0, 0, light * color.Blue, 0, glow,
                0, 0, 0, 1, 0,
            ]);
            paint.ColorFilter = filter;
        }

        return paint;
    }

    /// <summary>
    /// A texture once over the coordinates from 0 to 1. Where the processor draws, repeating would take it five times as
    /// long.
    /// </summary>
    protected static SKShader? Once(SKImage? texture)
    {
        if (texture is null)
            return null;

        SKSamplingOptions sampling = texture.IsTextureBacked ? WITHOUT_SMALLER_COPIES : SMOOTH;   // see Pictures.HandOver
        return SKShader.CreateImage(texture, SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, sampling,
            new SKMatrix(1f / texture.Width, 0, 0, 0, -1f / texture.Height, 1, 0, 0, 1));
    }

    /// <summary>A texture that repeats without end.</summary>
    protected static SKShader? Tiled(SKImage? texture, float tiling, System.Numerics.Vector2 offset = default)
    {
        if (texture is null || tiling <= 0)
            return null;

        float width = 1 / (tiling * texture.Width), height = 1 / (tiling * texture.Height);
        return SKShader.CreateImage(texture, SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, SMOOTH,
            new SKMatrix(width, 0, -offset.X / tiling, 0, -height, -offset.Y / tiling, 0, 0, 1));
    }
}
