/*
 * Blends the four channels separately and linearly, while subclasses supply the coloured object
 * through Current. From alpha 1 to 0, a share of 0.25 gives 0.75.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Changes a colour, including its transparency.</summary>
public abstract class TintAnim : ValueAnim<SKColorF>
{
    /// <summary>
    /// Both default to opaque white.
    /// </summary>
    public SKColorF colorFrom = new(1, 1, 1), colorTo = new(1, 1, 1);

    protected override SKColorF From => colorFrom;

    protected override SKColorF To => colorTo;

    protected override SKColorF Between(SKColorF start, SKColorF end, float share) => new(
        float.Lerp(start.Red, end.Red, share), float.Lerp(start.Green, end.Green, share),
        float.Lerp(start.Blue, end.Blue, share), float.Lerp(start.Alpha, end.Alpha, share));
}
