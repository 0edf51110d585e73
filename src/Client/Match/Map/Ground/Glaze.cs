using System.Runtime.CompilerServices;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The colour of one pixel, blended from translucent layers that are added from top to bottom.</summary>
internal readonly record struct Glaze(float Red, float Green, float Blue, float Cover)
{
    /// <summary>Adds a layer below all earlier ones.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]   // up to four times for each of millions of pixels
    public Glaze Over(SKColor color, float strength)
    {
        float share = strength * (1 - Cover);
        return new Glaze(Red + color.Red * share, Green + color.Green * share, Blue + color.Blue * share, Cover + share);
    }

    /// <summary>Premultiplied, with red in the lowest byte.</summary>
    public uint ToPixel() => Byte(Red) | Byte(Green) << 8 | Byte(Blue) << 16 | Byte(Cover * 255) << 24;

    private static uint Byte(float value) => (uint)(value + 0.5f);
}
