/*
 * Takes the land colours of all paints without cloth, adds fog, and measures how far apart they
 * look under each kind of colour blindness in ColorVision. A pair closer than LEAST fails, and the
 * message names both.
 */
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

public sealed class LandColorTests : ClientTest
{
    private const float LEAST = 12;

    [Fact]
    public void Whoever_sees_colours_differently_can_tell_all_plain_land_apart_and_from_fog()
    {
        (string Name, SKColor Color)[] lands =
        [
            .. Enum.GetValues<ColorType>().Select(PlayerPaint.Of).Distinct().Where(paint => !paint.HasCloth).Select(paint => ($"{paint.Type}", paint.Land)),
            ("fog", LandCloth.FOG),
        ];
        // Ten plain paints and fog. Adding or removing a plain paint means changing this number.
        Assert.Equal(11, lands.Length);
        foreach ((string cones, float[] blindness) in ColorVision.BLINDNESSES)
        {
            for (int i = 0; i < lands.Length; i++)
            {
                // Only earlier entries are compared, so each pair is measured once and no colour
                // with itself.
                foreach ((string name, SKColor color) in lands[..i])
                {
                    float distance = ColorVision.GetDistance(color, lands[i].Color, blindness);
                    Assert.True(distance >= LEAST, $"Without cones for {cones}, {name} and {lands[i].Name} are only {distance:0.0} apart");
                }
            }
        }
    }
}
