/*
 * Redraws chosen sprites of TreasurePictures on a 640-pixel canvas and adds a white wreath.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>The prizes of events, at the size at which their posters show them.</summary>
public static class EventPictures
{
    private const int SIZE = 640;

    /// <summary>
    /// Names must match those in TreasurePictures exactly; one without a match is left out with no
    /// error.
    /// </summary>
    private static readonly string[] PRIZES = ["Cup_EO", "Cup_1v1", "Cup_2v2", "Egg", "FogOfWar", "MaxCards", "TokenX2"];

    [InAtlas("ui", "events")]
    public static IEnumerable<Sprite> All() =>
    [
        .. TreasurePictures.All().Where(picture => PRIZES.Contains(picture.Name)).Select(Enlarge),
        new("Large_Wreath", SIZE, SIZE, DrawWreath),
    ];

    private static Sprite Enlarge(Sprite picture) => new($"Large_{picture.Name}", SIZE, SIZE, canvas =>
    {
        // The picture's own drawing code runs again under this scale. The width alone sets it, so
        // a picture has to be square to fill the canvas.
        canvas.Scale((float)SIZE / picture.Width);
        picture.Draw(canvas);
    });

    private static void DrawWreath(SKCanvas canvas)
    {
        using SKPath wreath = IconSets.Shape("laurels").Fitted(SKRect.Create(4, 4, SIZE - 8, SIZE - 8));
        using var white = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawPath(wreath, white);
    }
}
