/*
 * Checks how a widget's painted look is kept and reused as pixels when Screen.IsDrawnByProcessor
 * is on. Each test sets that static switch after making its stage and before the first draw, then
 * moves, turns, scales or recolours a Stripes widget. Stripes.Drawn tells whether it was painted
 * again, and pixels beside the stripe edges tell whether the result is in place and sharp.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

public class KeptLookTests
{
    [Fact]
    public void Without_a_graphics_chip_a_surface_is_painted_once_and_moves_as_pixels()
    {
        using var stage = new TestStage(400, 200);
        Screen.IsDrawnByProcessor = true;
        var surface = stage.Add(new Stripes { Place = Place.At(Spot.TOP_LEFT, 216, 0, 864, 864) });
        using (stage.Draw()) { }

        // 216 units are 20 pixels, so the left edge goes from pixel 20 to 40: background at 30,
        // white from 40 to 60, red from 60 to 80.
        surface.Rect.AnchoredPosition += new Vector2(216, 0);
        using (stage.Draw()) { }
        using Picture moved = stage.Draw();

        Assert.Equal(1, surface.Drawn);
        Assert.Equal(SKColors.Black, moved[30, 20]);
        Assert.Equal(SKColors.White, moved[50, 20]);
        Assert.Equal(SKColors.Red, moved[70, 20]);
    }

    [Fact]
    public void Its_pixels_turn_with_it()
    {
        using var stage = new TestStage(400, 200);
        Screen.IsDrawnByProcessor = true;
        var surface = stage.Add(new Stripes { Place = Place.Centre(864, 864) });
        // The surface covers pixels 160 to 240 and begins with white on the left. Half a turn
        // reverses the stripes, so red comes first and white last.
        surface.Transform.LocalEuler = new Vector3(0, 0, 180);

        using Picture turned = stage.Draw();

        Assert.Equal((SKColors.Red, SKColors.White), (turned[170, 100], turned[230, 100]));
    }

    [Fact]
    public void A_change_shows_at_once()
    {
        using var stage = new TestStage(400, 200);
        Screen.IsDrawnByProcessor = true;
        var surface = stage.Add(new Stripes { Place = Place.Fill() });
        using (stage.Draw()) { }

        surface.Stripe = SKColors.Blue;
        using Picture picture = stage.Draw();

        Assert.Equal(SKColors.Blue, picture[30, 20]);
    }

    [Fact]
    public void What_changed_in_every_frame_is_kept_again_once_it_stops()
    {
        using var stage = new TestStage(400, 200);
        Screen.IsDrawnByProcessor = true;
        var surface = stage.Add(new Stripes { Place = Place.Fill() });
        for (byte blue = 1; blue < 8; blue++)
        {
            // A new colour before each draw means a look kept from the frame before would show the
            // wrong blue.
            surface.Stripe = new SKColor(0, 0, blue);
            using Picture picture = stage.Draw();
            Assert.Equal(blue, picture[30, 20].Blue);
        }

        // This first frame without a change may still paint, so the count is taken only after it.
        using (stage.Draw()) { }
        int drawn = surface.Drawn;
        using Picture still = stage.Draw();

        Assert.Equal((drawn, 7), (surface.Drawn, still[30, 20].Blue));
    }

    [Fact]
    public void What_has_come_to_rest_is_sharp_and_not_drawn_again()
    {
        using var stage = new TestStage(400, 200);
        Screen.IsDrawnByProcessor = true;
        var surface = stage.Add(new Stripes { Place = Place.Fill() });
        // Drawn small first, so that a look kept at this scale would be blurred when stretched to
        // full size.
        surface.Transform.LocalScale = new Vector3(0.37f);
        using (stage.Draw()) { }
        surface.Transform.LocalScale = Vector3.One;

        for (int frame = 0; GameLoop.NeedsDrawing; frame++)
        {
            // Up to four draws may pass before nothing is left to do; without this limit a look
            // that never settles would loop forever.
            Assert.True(frame < 4, "It never comes to rest");
            using (stage.Draw()) { }
        }

        using Picture picture = stage.Draw();
        // Pixels 19 and 20 lie on either side of the first stripe edge, where stretching would mix
        // white and red.
        Assert.Equal(SKColors.White, picture[19, 20]);
        Assert.Equal(SKColors.Red, picture[20, 20]);
    }

    [Fact]
    public void What_grows_from_nearly_nothing_is_not_blurred_on_its_way()
    {
        using var stage = new TestStage(400, 200);
        Screen.IsDrawnByProcessor = true;
        var surface = stage.Add(new Stripes { Place = Place.Fill() });
        surface.Transform.LocalScale = new Vector3(0.02f);
        using (stage.Draw()) { }

        // At 0.02 the surface was only 8 pixels wide. Here the very first picture at full size
        // must be sharp, with no frames allowed for settling.
        surface.Transform.LocalScale = Vector3.One;
        using Picture picture = stage.Draw();

        Assert.Equal((SKColors.White, SKColors.Red), (picture[19, 20], picture[20, 20]));
    }

    private sealed class Stripes : Widget
    {
        private const float STRIPE = 216;   // 20 pixels on this stage

        private SKColor stripe = SKColors.Red;

        public int Drawn { get; private set; }

        /// <summary>
        /// Goes through ChangeLook instead of a plain assignment, since a kept look has to give way
        /// to the new colour in the next picture.
        /// </summary>
        public SKColor Stripe { set => ChangeLook(ref stripe, value); }

        protected override void Draw(SKCanvas canvas)
        {
            Drawn++;
            using var paint = new SKPaint();
            // Even stripes are white and odd ones take the colour. The widths used here, 864 and
            // 4320 units, hold 4 and 20 whole stripes.
            for (int i = 0; i * STRIPE < Width; i++)
            {
                paint.Color = i % 2 == 0 ? SKColors.White : stripe;
                canvas.DrawRect(i * STRIPE, 0, STRIPE, Height, paint);
            }
        }
    }
}
