/*
 * Checks by pixels and by counted Draw calls that unchanged content is reused, that a late change
 * still appears, and that group fading and canvas order combine. Tests build a small tree on a
 * TestStage, draw it, change something and draw again. The static GameLoop.NeedsDrawing tells
 * whether a change is waiting to be drawn.
 */
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

public class DrawingTests
{
    [Fact]
    public void What_holds_still_is_not_drawn_again()
    {
        using var stage = new TestStage(400, 200);
        var still = stage.Add(new Box { Place = Place.Fill() });
        for (int i = 0; i < 20; i++)
            still.AddChild(new CountingSquare { Place = Place.At(Spot.TOP_LEFT, i * 60, 0, 50, 50) });
        var moving = stage.Add(new CountingSquare { Place = Place.At(Spot.BOTTOM_LEFT, 0, 0, 50, 50) });

        using (stage.Draw()) { }
        Assert.False(GameLoop.NeedsDrawing);
        for (int i = 0; i < 5; i++)
        {
            moving.Rect.AnchoredPosition += new System.Numerics.Vector2(10, 0);
            Assert.True(GameLoop.NeedsDrawing);
            using (stage.Draw()) { }
        }

        // Once directly and once for the recording.
        Assert.All(still.SceneObject.Children.ToArray(), child => Assert.Equal(2, child.Get<CountingSquare>()!.Drawn));
    }

    [Fact]
    public void A_change_deep_inside_shows()
    {
        using var stage = new TestStage(400, 200);
        Image deep = null!;
        var outer = stage.Add(new Box { Place = Place.Fill() });
        // Later children cover earlier ones, and deep ends up as the image of the sixth box, so it
        // is the one that shows.
        for (int i = 0; i < 6; i++)
            outer.AddChild(new Box { Place = Place.Fill(), Children = [deep = new Image { Place = Place.Fill(), Color = new SKColorF(0, 0, 1) }] });
        for (int i = 0; i < 3; i++)
        {
            using (stage.Draw()) { }
            // Only the parent moves (0, 1, then back to 0), so its contents could be reused by the
            // time deep changes.
            outer.Rect.AnchoredPosition = new System.Numerics.Vector2(0, i % 2);
        }

        deep.Color = new SKColorF(0, 1, 0);
        using Picture picture = stage.Draw();
        Assert.Equal(new SKColor(0, 255, 0), picture[200, 100]);

        // With the top image gone, the blue of the fifth box must show.
        deep.Active = false;
        using Picture without = stage.Draw();
        Assert.Equal(SKColors.Blue, without[200, 100]);
    }

    [Fact]
    public void A_group_fades_as_one_and_a_nested_canvas_is_drawn_in_its_own_order()
    {
        using var stage = new TestStage(400, 200);
        var low = stage.Add(new Box { Place = Place.Fill(), Behaviours = [new Group { Alpha = 0.5f }] });
        var above = new Canvas("above", 101) { Place = Place.Fill() };
        low.AddChild(above);
        above.AddChild(new Image { Place = Place.Fill(), Color = new SKColorF(1, 1, 1) });
        // Added last, yet it must lie below the nested canvas of order 101. White at half alpha
        // over black gives about 127; black on top would give 0, and a missed fade 255.
        stage.Add(new Image { Place = Place.Fill(), Color = new SKColorF(0, 0, 0) });
        using Picture picture = stage.Draw();
        Assert.InRange(picture[200, 100].Red, 126, 129);
    }

    private sealed class CountingSquare : Widget
    {
        public int Drawn { get; private set; }

        protected override void Draw(SKCanvas canvas)
        {
            Drawn++;
            using var paint = new SKPaint { Color = SKColors.White };
            canvas.DrawRect(0, 0, Width, Height, paint);
        }
    }
}
