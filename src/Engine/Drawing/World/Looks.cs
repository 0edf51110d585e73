/*
 * Keeps one shared instance of each look, none of which holds state: Paint works from the values
 * and the mesh, and in HACKED also from the clock. Paints are added from the bottom up, with
 * shaders from the helpers in Look. Those give null for a missing texture, for which Lit paints
 * the flat colour instead. Shaders are disposed when a method ends, since a paint holds its own
 * reference; the paints are left to the owner of the list.
 */
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>The looks of the map, and the values that each of them heeds besides colour, light and glow.</summary>
public static class Looks
{
    /// <summary>
    /// A texture laid over the whole map, of which each territory shows its part: Texture, Tiling, Offset, and as relief
    /// TerrainTexture and TerrainStrength.
    /// </summary>
    public static readonly Look TERRITORY = new TerritoryLook();

    /// <summary>
    /// A new texture that burns its way over the old one: besides those of a territory NextTexture, NextTiling, ConquestStart, FillTime.
    /// </summary>
    public static readonly Look CONQUEST = new ConquestLook();

    /// <summary>A texture that is disturbed, as strongly as Fade says: Texture, Tiling, Offset.</summary>
    public static readonly Look HACKED = new HackedLook();

    /// <summary>Nothing but the colour.</summary>
    public static readonly Look PLAIN = new PlainLook();

    /// <summary>A strip that is bright along the outline (u = 0) and ends in nothing (u = 1), as strong as Fade says.</summary>
    public static readonly Look BORDER = new BorderLook();

    /// <summary>The texture once over the first texture coordinates from 0 to 1, or repeated if Tiling or Offset are set.</summary>
    public static readonly Look PICTURE = new PictureLook();

    /// <summary>A picture whose light parts show a pattern, NextTexture, NextTiling times over the second texture coordinates.</summary>
    public static readonly Look TEXTURED_CHIP = new TexturedChipLook();

    private sealed class PlainLook : Look
    {
        protected internal override void Paint(List<SKPaint> paints, MaterialValues values, Mesh mesh) => paints.Add(Lit(null, values));
    }

    private class TerritoryLook : Look
    {
        protected internal override void Paint(List<SKPaint> paints, MaterialValues values, Mesh mesh)
        {
            using SKShader? texture = Tiled(values.Texture, values.Tiling, values.Offset);
            paints.Add(Lit(texture, values));
            PaintTerrain(paints, values);
        }

        /// <summary>
        /// Has to come last, as soft light shades whatever has been painted below it.
        /// </summary>
        protected static void PaintTerrain(List<SKPaint> paints, MaterialValues values)
        {
            if (values.TerrainStrength <= 0)
                return;

            using SKShader? relief = Tiled(values.TerrainTexture, values.Tiling);
            // The relief takes the texture's Tiling but not its Offset, so it stays in place while
            // the texture runs.
            if (relief is not null)
                paints.Add(new SKPaint
                {
                    Shader = relief, BlendMode = SKBlendMode.SoftLight, ColorF = new SKColorF(0, 0, 0, Math.Min(values.TerrainStrength, 1)),
                });
        }
    }

    private sealed class ConquestLook : TerritoryLook
    {
        private const float SOFTNESS = 0.09f;
        private static readonly SKColor EMBER = new(0xFF, 0xAE, 0x45), LIGHT = new(0xFF, 0xE0, 0xA0);

        protected internal override void Paint(List<SKPaint> paints, MaterialValues values, Mesh mesh)
        {
            using SKShader? old = Tiled(values.Texture, values.Tiling, values.Offset);
            using SKShader? next = Tiled(values.NextTexture, values.NextTiling, values.Offset);
            float done = Math.Clamp(values.FillTime, 0, 1);
            if (done < 1)
                paints.Add(Lit(old, values));
            if (done >= 1)
                paints.Add(Lit(next, values));
            else if (done > 0 && next is not null)
                PaintFront(paints, values, mesh, next, done);
            PaintTerrain(paints, values);
        }

        private static void PaintFront(List<SKPaint> paints, MaterialValues values, Mesh mesh, SKShader next, float done)
        {
            var start = new SKPoint(values.ConquestStart.X, values.ConquestStart.Y);
            // The farthest point of the unit square is a corner: from (0.25, 0.5) it lies 0.75 and
            // 0.5 away, about 0.90 in all.
            float x = MathF.Max(start.X, 1 - start.X);
            float y = MathF.Max(start.Y, 1 - start.Y);
            float farthest = MathF.Sqrt(x * x + y * y);
            // The radius includes the soft edge, so that at the end the solid part, radius *
            // inner, reaches the farthest corner. From the middle at done 0.5, radius is about
            // 0.40 and inner 0.77. While radius is below SOFTNESS, inner stays 0 and the whole
            // disc is soft.
            float radius = done * (farthest + SOFTNESS), inner = MathF.Max(0, 1 - SOFTNESS / radius);
            // The circles are measured in the second coordinates but shaders lie in the first, so
            // they need this matrix; next is already in the first.
            SKMatrix place = mesh.SecondToFirst;

            using SKShader conquered = SKShader.CreateRadialGradient(start, radius, [SKColors.White, SKColors.White, SKColors.Transparent],
                [0, inner, 1], SKShaderTileMode.Clamp, place);
            using SKShader part = SKShader.CreateBlend(SKBlendMode.DstIn, next, conquered);
            paints.Add(Lit(part, values));

            using SKShader flames = SKShader.CreateRadialGradient(start, radius * 1.03f,
                [EMBER.WithAlpha(0), EMBER, LIGHT, EMBER.WithAlpha(0)], [inner * 0.9f, inner, (1 + inner) / 2, 1], SKShaderTileMode.Clamp, place);
            // The flames reach 3 % past the front and take only the alpha of Color, so tint, light
            // and glow leave them unchanged.
            paints.Add(new SKPaint { Shader = flames, ColorF = new SKColorF(0, 0, 0, Math.Clamp(values.Color.Alpha, 0, 1)) });
        }
    }

    private sealed class HackedLook : Look
    {
        private const float LINES = 3.5f, JUMPS_A_SECOND = 9;
        private static readonly SKColor VEIL = new(0x0A, 0x36, 0x2F), LINE = new(0x4D, 0xC0, 0xA0);

        /// <summary>
        /// The picture depends on the clock, which no change of a value reports.
        /// </summary>
        protected internal override bool IsMoving => true;

        protected internal override void Paint(List<SKPaint> paints, MaterialValues values, Mesh mesh)
        {
            float fade = Math.Clamp(values.Fade, 0, 1), length = 1 / MathF.Max(values.Tiling, 1e-6f), now = GameTime.Now;
            // Floor holds each jump for a ninth of a second, and the sine scatters them within 0.2
            // texture lengths either way: at 1 second, sin(9 * 12.9898) is about -0.62, a jump of
            // -0.12 at full fade.
            float jump = MathF.Sin(MathF.Floor(now * JUMPS_A_SECOND) * 12.9898f) * 0.2f * fade;
            using SKShader? texture = Tiled(values.Texture, values.Tiling, values.Offset with { X = values.Offset.X + jump });
            paints.Add(Lit(texture, values));
            if (fade <= 0)
                return;

            paints.Add(new SKPaint { Color = VEIL.WithAlpha((byte)(fade * 130)) });
            // The lines move two of their heights a second. The remainder keeps the start within
            // one height, which doesn't show because the gradient repeats: with height 0.4 and now
            // 0.75, 0.6 becomes 0.2.
            float height = length / LINES, from = now * height * 2 % height;
            using SKShader lines = SKShader.CreateLinearGradient(new SKPoint(0, from), new SKPoint(0, from + height),
                [LINE.WithAlpha(0), LINE, LINE.WithAlpha(60), LINE.WithAlpha(0), LINE.WithAlpha(120), LINE.WithAlpha(0)],
                [0, 0.08f, 0.12f, 0.5f, 0.7f, 0.75f], SKShaderTileMode.Repeat);
            paints.Add(new SKPaint { Shader = lines, ColorF = new SKColorF(0, 0, 0, fade) });
        }
    }

    private sealed class BorderLook : Look
    {
        protected internal override void Paint(List<SKPaint> paints, MaterialValues values, Mesh mesh)
        {
            SKColorF color = values.Color;
            // Halfway to white: 0.4 becomes 0.7.
            var light = new SKColorF(0.5f + color.Red / 2, 0.5f + color.Green / 2, 0.5f + color.Blue / 2, 1);
            // The last colour keeps its hue at alpha 0, so the strip fades out without darkening.
            SKColorF[] colors = [light, new(color.Red, color.Green, color.Blue, 1), new(color.Red, color.Green, color.Blue, 0)];
            using SKShader shine = SKShader.CreateLinearGradient(default, new SKPoint(1, 0), colors, null, [0, 0.35f, 1], SKShaderTileMode.Clamp);
            // Light and Glow have no effect here because Lit isn't used.
            paints.Add(new SKPaint { Shader = shine, ColorF = new SKColorF(0, 0, 0, Math.Clamp(values.Fade, 0, 1) * Math.Clamp(color.Alpha, 0, 1)) });
        }
    }

    private sealed class PictureLook : Look
    {
        /// <summary>
        /// The defaults get the texture once, its edge pixels stretched beyond 0 to 1; any other
        /// Tiling or Offset goes to Tiled.
        /// </summary>
        protected internal override void Paint(List<SKPaint> paints, MaterialValues values, Mesh mesh)
        {
            using SKShader? texture = values.Tiling == 1 && values.Offset == default
                ? Once(values.Texture)
                : Tiled(values.Texture, values.Tiling, values.Offset);
            paints.Add(Lit(texture, values));
        }
    }

    private sealed class TexturedChipLook : Look
    {
        /// <summary>
        /// SecondToFirst brings the pattern into the coordinates of the texture. Modulate
        /// multiplies the two, so white shows the pattern fully and black stays black: 0.5 times
        /// 0.8 gives 0.4.
        /// </summary>
        protected internal override void Paint(List<SKPaint> paints, MaterialValues values, Mesh mesh)
        {
            using SKShader? texture = Once(values.Texture);
            using SKShader? pattern = Tiled(values.NextTexture, values.NextTiling);
            using SKShader? placed = pattern?.WithLocalMatrix(mesh.SecondToFirst);
            using SKShader? both = texture is null || placed is null ? null : SKShader.CreateBlend(SKBlendMode.Modulate, texture, placed);
            // Without a pattern the texture is shown alone.
            paints.Add(Lit(both ?? texture, values));
        }
    }
}
