/*
 * Measures how much memory a frame allocates while squares, particles, a line and a canvas in the
 * map are stepped and drawn. LetPass moves the line and the canvas in each frame, so that their
 * changes are part of the cost.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

public class FrameCostTests
{
    [Fact]
    public void A_map_full_of_movement_leaves_hardly_anything_to_clean_up()
    {
        using var map = new Map(tilt: 10);
        for (int i = 0; i < 50; i++)
            Map.AddSquare(new SKColorF(1, 0, 0), 20, new Vector3(i * 5, 0, 0)).SortingLayer = SortingLayer.TERRITORIES;
        Map.Add(new ParticleSystem { PlaysAtOnce = true, Loops = true, Rate = 1000, Lifetime = 0.3f, Size = 2 });
        LineRenderer line = Map.Add(new LineRenderer { Outline = 2 });
        line.SetPoints(new Vector3[20]);
        var canvas = new Canvas("Chip") { IsInMap = true, Children = [new Image()] };
        Scenes.Add(canvas.SceneObject);
        using SKSurface surface = SKSurface.Create(new SKImageInfo(800, 600));
        // Warms up first, so that buffers which grow and things made on first use are not counted.
        LetPass(60);

        const int FRAMES = 60;
        long before = GC.GetAllocatedBytesForCurrentThread();
        LetPass(FRAMES);
        // An average over 60 frames, in bytes allocated by this thread; work on other threads is
        // not included.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / FRAMES, 0, 1500);

        void LetPass(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                line.SetPoint(19, new Vector3(i, i, 0));
                canvas.Transform.LocalPosition = new Vector3(i, 0, 0);
                map.Stage.Step();
                GameLoop.Draw(surface.Canvas);
            }
        }
    }
}
