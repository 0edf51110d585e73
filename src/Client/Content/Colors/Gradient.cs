/*
 * Turns a list of colour stops into linear and radial shaders: each request becomes a key of two
 * points, or of centre and radius, from which a cache builds the shader.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A gradient of several colours. The shader for each position and size is made once and kept.</summary>
public sealed class Gradient
{
    private readonly SKColor[] colors;
    /// <summary>
    /// Matches colors entry by entry. Three evenly spread colours get 0, 0.5 and 1; a single one
    /// gets 0, because the divisor is at least 1.
    /// </summary>
    private readonly float[] positions;
    private readonly Cache<(SKPoint From, SKPoint To), SKShader> straight;
    private readonly Cache<(SKPoint Centre, float Radius), SKShader> round;

    /// <summary>A gradient with evenly spread colours.</summary>
    public Gradient(params SKColor[] colors)
        : this([.. colors.Select((color, i) => (i / MathF.Max(1, colors.Length - 1), color))]) { }

    public Gradient(params (float Position, SKColor Color)[] stops)
    {
        colors = [.. stops.Select(stop => stop.Color)];
        positions = [.. stops.Select(stop => stop.Position)];
        straight = new(64, line => SKShader.CreateLinearGradient(line.From, line.To, colors, positions, SKShaderTileMode.Clamp));
        round = new(64, disc => SKShader.CreateRadialGradient(disc.Centre, disc.Radius, colors, positions, SKShaderTileMode.Clamp));
    }

    /// <summary>
    /// Both points have x = 0, so shapes side by side at the same height share one key.
    /// </summary>
    public SKShader Down(float top, float bottom) => straight[(new SKPoint(0, top), new SKPoint(0, bottom))];

    public SKShader Across(float left, float right) => straight[(new SKPoint(left, 0), new SKPoint(right, 0))];

    public SKShader Between(SKPoint from, SKPoint to) => straight[(from, to)];

    public SKShader Around(SKPoint centre, float radius) => round[(centre, radius)];
}
