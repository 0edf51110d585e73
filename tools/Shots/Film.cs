using EmberAndOath.Client;
using EmberAndOath.Engine;
using SkiaSharp;

namespace EmberAndOath.Shots;

/// <summary>Draws the animation of a card as rows of pictures, because a single one doesn't show it.</summary>
internal static class Film
{
    private const int ACROSS = 4, MOST = 16, WIDTH = 1920, HEIGHT = 1080;
    private const double STEP = 0.3;

    // The part of the screen in which the samples play their cards.
    private static readonly SKRect MIDDLE = SKRect.Create(480, 0, 1120, 840);
    private static readonly SKSize FRAME = new(500, 375);

    public static void Draw(CardShow show, string file, float zoom)
    {
        using var stage = new TestStage(WIDTH, HEIGHT);
        ActionViewController player = CardSamples.Begin(stage, show, zoom: zoom);
        var frames = new List<SKImage>();
        while (frames.Count < MOST && (!player.Finished || frames.Count % ACROSS != 0))
        {
            stage.StepSeconds(STEP);
            using SKSurface frame = SKSurface.Create(new SKImageInfo(WIDTH, HEIGHT));
            GameLoop.Draw(frame.Canvas);
            frames.Add(frame.Snapshot());
        }

        var sheet = new SKBitmap(ACROSS * (int)FRAME.Width, frames.Count / ACROSS * (int)FRAME.Height);
        using var canvas = new SKCanvas(sheet);
        foreach ((int i, SKImage frame) in frames.Index())
        {
            SKRect room = SKRect.Create(i % ACROSS * FRAME.Width, i / ACROSS * FRAME.Height, FRAME.Width - 4, FRAME.Height - 4);
            canvas.DrawImage(frame, MIDDLE, room, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            frame.Dispose();
        }

        using var picture = new Picture(sheet);
        picture.Save(file);
        Console.WriteLine(file);
    }
}
