/*
 * Paints the kraken achievement on a ground tile, squid first, so that the fist lands on top of
 * it.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

public static class AchievementPictures
{
    private const int SIZE = 256;

    [InAtlas("ui", "achievements")]
    public static IEnumerable<Sprite> All() =>
    [
        new("PUNCH_THE_KRAKEN", SIZE, SIZE, canvas =>
        {
            Grounds.DrawTile(canvas, SIZE, SKColor.Parse("#2B6F86"));
            var centre = new SKPoint(SIZE / 2f, SIZE / 2f);
            // Offsets are shares of the tile: 0.1 is 25.6 pixels to the right.
            new Piece("giant-squid", Tones.Bone, 0.1f, 0, 0.72f).Draw(canvas, centre, SIZE);
            new Piece("fist", Tones.Ember, -0.24f, 0.2f, 0.4f) { Turn = 40 }.Draw(canvas, centre, SIZE);
        }),
    ];
}
