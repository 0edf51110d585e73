/*
 * Checks mesh, line and outline renderers, and canvases placed in the map, mainly by the pixels
 * they produce. A test builds a Map, adds renderers through it or Scenes, changes a value, and
 * then either reads the colour shown at a world position with At or takes a whole Picture from the
 * stage. Some tests instead watch GameLoop.NeedsDrawing, which tells whether a change has asked
 * for a new frame. Map.Add and Scenes.Add are static and work on shared state, so each test
 * creates its Map first and disposes it at the end.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

public class RendererTests
{
    private static readonly SKColorF RED = new(1, 0, 0), BLUE = new(0, 0, 1);

    [Fact]
    public void Values_of_one_renderer_can_be_read_and_changed_and_survive_another_material()
    {
        using var map = new Map();
        var shared = new Material(Looks.PLAIN);
        shared.Values.Color = BLUE;
        shared.Values.Light = 0.5f;
        MeshRenderer one = Map.Add(new MeshRenderer(shared, Mesh.GenerateQuad(100, 100)), new Vector3(-100, 0, 0));
        MeshRenderer other = Map.Add(new MeshRenderer(shared, Mesh.GenerateQuad(100, 100)), new Vector3(100, 0, 0));
        // Nothing has been set on this renderer yet, so the value is read through from the shared
        // material.
        Assert.Equal(0.5f, one.Values.Light);

        one.Values.Light = 1;
        // Reads and writes through the same property: 1 - 0.2 = 0.8. The write must stay with this
        // renderer, so the other one still reads 0.5 from the material.
        one.Values.Light -= 0.2f;
        Assert.Equal(0.8f, one.Values.Light);
        Assert.Equal(0.5f, other.Values.Light);

        var red = new Material(Looks.PLAIN);
        red.Values.Color = RED;
        one.Material = red;
        Assert.Equal(0.8f, one.Values.Light);
        // The colour now comes from the new material and the light still from the renderer: 255 *
        // 0.8 = 204.
        Assert.Equal(new SKColor(204, 0, 0), map.At(new Vector3(-100, 0, 0)));
        // The other square keeps the shared blue at half light, 127.5, hence the tolerance of one
        // for rounding.
        Assert.Equal(128, map.At(new Vector3(100, 0, 0)).Blue, 1.0);
    }

    [Fact]
    public void A_shared_material_changes_for_everybody_and_an_own_one_for_its_renderer_alone()
    {
        using var map = new Map();
        var shared = new Material(Looks.PLAIN);
        MeshRenderer one = Map.Add(new MeshRenderer(shared, Mesh.GenerateQuad(100, 100)), new Vector3(-100, 0, 0));
        Map.Add(new MeshRenderer(shared, Mesh.GenerateQuad(100, 100)), new Vector3(100, 0, 0));

        shared.Values.Color = RED;
        Assert.Equal(SKColors.Red, map.At(new Vector3(-100, 0, 0)));
        // Asking for OwnMaterial gives this renderer a material apart from the shared one, and
        // Material returns that same object from then on. The blue therefore does not reach the
        // second square.
        one.OwnMaterial.Values.Color = BLUE;
        Assert.Same(one.OwnMaterial, one.Material);
        Assert.Equal(SKColors.Blue, map.At(new Vector3(-100, 0, 0)));
        Assert.Equal(SKColors.Red, map.At(new Vector3(100, 0, 0)));
    }

    [Fact]
    public void A_canvas_in_the_map_stays_sharp_when_it_grows()
    {
        using var map = new Map();
        var content = new Box { Place = Place.Centre(10, 10) };
        for (int i = 0; i < 5; i++)
            content.AddChild(new Image { Color = RED, Place = Place.Fill() });
        SceneObject canvas = Scenes.Add(new Canvas("Number") { IsInMap = true, Children = [content] }.SceneObject);
        // Draws once at the original size, so that a picture kept from this drawing would be too
        // coarse after the scaling below.
        map.Stage.Draw().Dispose();

        canvas.Transform.LocalScale = new Vector3(2);
        // The content reaches 5 units from its centre, and 10 once the scale is 2. The point at 7
        // is thus covered only after growing, and pure red rules out a blurred edge.
        Assert.Equal(SKColors.Red, map.At(new Vector3(7, 7, 0)));
    }

    [Fact]
    public void The_window_is_drawn_again_when_something_in_the_map_changes_and_only_then()
    {
        using var map = new Map();
        MeshRenderer square = Map.AddSquare(RED);
        Canvas canvas = new Canvas("Chip") { IsInMap = true };
        Image image = canvas.AddChild(new Image());
        Scenes.Add(canvas.SceneObject);
        // The changes run in this order on the same objects and add up, so the square is switched
        // off only after its other changes have been tried. The positions are replaced by an equal
        // copy: assigning them counts as a change even if no number differs.
        Action[] changes =
        [
            () => square.Color = BLUE,
            () => square.Material.Values.Light = 0.5f,
            () => square.Mesh!.Positions = [.. square.Mesh.Positions],
            () => square.Transform.LocalPosition += Vector3.UnitX,
            () => square.SceneObject.Layer = 3,
            () => square.enabled = false,
            () => map.Camera.Transform.LocalPosition += Vector3.UnitX,
            () => image.Color = BLUE,
            () => canvas.Transform.LocalPosition += Vector3.UnitX,
        ];

        foreach (Action change in changes)
        {
            // Drawing and stepping first uses up the request left by the previous change. Without
            // that, NeedsDrawing could be true before the new change was made.
            map.Stage.Draw().Dispose();
            map.Stage.Step();
            Assert.False(GameLoop.NeedsDrawing);
            change();
            Assert.True(GameLoop.NeedsDrawing);
        }
    }

    [Fact]
    public void What_moves_faintly_has_the_map_drawn_only_a_few_times_a_second()
    {
        using var map = new Map();
        MeshRenderer wave = Map.Add(new MeshRenderer(new Material(Looks.PLAIN), Mesh.GenerateQuad(40, 40)) { IsFaint = true }, default);
        int drawings = 0;
        for (int frame = 0; frame < 60; frame++)
        {
            map.Stage.Step();
            // The alpha rises by 1/60 per frame, so there is something new to show each time, yet
            // a faint renderer does not ask for a drawing at once.
            wave.Color = wave.Color.WithAlpha(frame / 60f);
            // A skipped frame is not drawn, so the change waits until the loop asks for a drawing.
            if (!GameLoop.NeedsDrawing)
                continue;

            map.Stage.Draw().Dispose();
            drawings++;
        }

        // The lower bound shows that faint movement is still drawn, the upper one that most of the
        // 60 frames are spared.
        Assert.InRange(drawings, 5, 20);
    }

    [Fact]
    public void Ground_that_was_kept_as_a_picture_shows_every_change_at_once()
    {
        using var map = new Map(tilt: 10);
        // Four squares of 80 units with their centres at -150, -50, 50 and 150, which leaves gaps
        // of 20 between them.
        MeshRenderer[] land = [.. Enumerable.Range(0, 4).Select(i => Map.AddSquare(RED, 80, new Vector3(i * 100 - 150, 0, 0)))];
        foreach (MeshRenderer part in land)
            part.SortingLayer = SortingLayer.TERRITORIES;
        // Many frames without a change give the renderer time to keep the ground as a picture. The
        // loop further down does the same for the new colour.
        for (int frame = 0; frame < 30; frame++)
            map.Stage.Draw().Dispose();

        foreach (MeshRenderer part in land)
        {
            part.Color = BLUE;
            // Checked inside the loop, so each change has to show in the next drawing while the
            // other squares stay as they are.
            Assert.Equal(SKColors.Blue, map.At(part.Transform.Position));
        }

        for (int frame = 0; frame < 30; frame++)
            map.Stage.Draw().Dispose();
        Assert.Equal(SKColors.Blue, map.At(land[0].Transform.Position));
        // Moves the view after the ground has come to rest again. At finds the pixel through the
        // moved camera, so a kept picture that did not move along would show the wrong place.
        map.Camera.Transform.LocalPosition += new Vector3(60, 0, 0);
        Assert.Equal(SKColors.Blue, map.At(land[0].Transform.Position));
    }

    [Fact]
    public void Where_no_graphics_chip_draws_the_ground_becomes_sharp_when_the_camera_rests()
    {
        using var map = new Map(tilt: 10);
        for (int i = 0; i < 8; i++)
            Map.AddSquare(RED, 31, new Vector3(i * 60 - 200, i * 50 - 190, 0)).SortingLayer = SortingLayer.TERRITORIES;
        // The reference is taken before drawing by processor is switched on, and from the camera
        // position to which the test returns.
        SKColor[] sharp = Draw();

        Screen.IsDrawnByProcessor = true;
        // One drawing from a shifted camera makes the view count as moving. After the way back the
        // camera stands where the reference was taken, so a difference in the pixels comes from
        // the coarser drawing and not from the position.
        map.Camera.Transform.LocalPosition += Vector3.UnitX;
        map.Stage.Draw().Dispose();
        map.Camera.Transform.LocalPosition -= Vector3.UnitX;
        Assert.NotEqual(sharp, Draw());

        // Drawing goes on for as long as frames are asked for, with 20 as a limit so that a
        // request that never ends fails the next assertion instead of hanging the test.
        for (int frame = 0; frame < 20 && GameLoop.NeedsDrawing; frame++)
            map.Stage.Draw().Dispose();
        Assert.False(GameLoop.NeedsDrawing);
        // Further drawings without a change must not make the settled picture coarse again.
        for (int frame = 0; frame < 20; frame++)
            map.Stage.Draw().Dispose();
        Assert.Equal(sharp, Draw());

        SKColor[] Draw()
        {
            using Picture picture = map.Stage.Draw();
            // Copies the 800 x 600 pixels row by row into an array, because the picture is
            // disposed on return and two arrays can be compared by value.
            return [.. from y in Enumerable.Range(0, 600) from x in Enumerable.Range(0, 800) select picture[x, y]];
        }
    }

    [Fact]
    public void A_conquest_spreads_from_its_start()
    {
        using var map = new Map();
        MeshRenderer land = Map.Add(new MeshRenderer(new Material(Looks.CONQUEST), Mesh.GenerateQuad(200, 200)));
        land.Values.Texture = Plain(SKColors.Red);
        land.Values.NextTexture = Plain(SKColors.Blue);
        // Given in parts of the quad: the middle of its right edge. The quad reaches from -100 to
        // 100, so the two points below lie 5 units inside the right and the left edge.
        land.Values.ConquestStart = new Vector2(1, 0.5f);
        Vector3 start = new(95, 0, 0), end = new(-95, 0, 0);

        land.Values.FillTime = 0;
        Assert.Equal(SKColors.Red, map.At(start));
        // Halfway through, the front has passed the start but not the far side, which tells
        // spreading apart from a fade of the whole surface.
        land.Values.FillTime = 0.5f;
        Assert.Equal(SKColors.Blue, map.At(start));
        Assert.Equal(SKColors.Red, map.At(end));
        land.Values.FillTime = 1;
        Assert.Equal(SKColors.Blue, map.At(end));
    }

    [Fact]
    public void A_territory_is_lit_shaded_and_glows()
    {
        using var map = new Map();
        MeshRenderer land = Map.Add(new MeshRenderer(new Material(Looks.TERRITORY), Mesh.GenerateQuad(200, 200)));
        land.Values.Texture = Plain(new SKColor(100, 0, 0));

        land.Values.Light = 0.5f;
        // Light multiplies the texture's red of 100, giving 50 at 0.5 and 200 at 2. It is set back
        // to 1 before the glow is tested, where full glow covers the texture with white.
        Assert.Equal(50, map.At(default).Red, 1.0);
        land.Values.Light = 2;
        Assert.Equal(200, map.At(default).Red, 1.0);
        land.Values.Light = 1;
        land.Values.Glow = 1;
        Assert.Equal(SKColors.White, map.At(default));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void At_the_side_of_a_tilted_view_only_what_faces_the_camera_stands_upright(bool facesCamera)
    {
        using var map = new Map(tilt: 15);
        // Stands far to the right, where the perspective of a tilted camera makes an upright shape
        // lean. In the middle of the view both cases would look alike.
        MeshRenderer post = Map.Add(new MeshRenderer(new Material(Looks.PLAIN), Mesh.GenerateQuad(10, 200)), new Vector3(300, 0, 0));
        post.FacesCamera = facesCamera;

        using Picture picture = map.Stage.Draw();
        // Keeps the rows in which the post is visible, since Left gives -1 for a row without a red
        // pixel.
        int[] rows = [.. Enumerable.Range(0, 600).Where(y => Left(y) >= 0)];
        // Compares the left edge near the top with that near the bottom, a few rows in to avoid
        // the corners. Less than two pixels apart counts as upright, and the case without
        // FacesCamera must exceed that.
        Assert.Equal(facesCamera, Math.Abs(Left(rows[5]) - Left(rows[^5])) < 2);

        int Left(int y) => Enumerable.Range(0, 800).FirstOrDefault(x => picture[x, y].Red > 128, -1);
    }

    [Fact]
    public void A_line_is_as_wide_and_as_coloured_as_its_curves_say()
    {
        using var map = new Map();
        LineRenderer line = Map.Add(new LineRenderer { Width = 40, WidthCurve = Curve.Line(0.25f, 1), StartColor = RED, EndColor = BLUE });
        // The points are unevenly spaced, 100, 200 and 100 units apart, so the curves are tried on
        // a line whose points are not equal steps.
        line.SetPoints([new(-200, 0, 0), new(-100, 0, 0), new(100, 0, 0), new(200, 0, 0)]);

        // The width grows from 0.25 * 40 = 10 to 40. Twelve units off the middle is therefore
        // outside the line near its start, where half the width is about 5, and inside near its
        // end, where it is almost 20.
        Assert.Equal(SKColors.Black, map.At(new Vector3(-190, 12, 0)));
        Assert.Equal(255, map.At(new Vector3(190, 12, 0)).Blue, 10.0);
        Assert.Equal(255, map.At(new Vector3(-197, 0, 0)).Red, 10.0);

        line.FadeCurve = Curve.Line(0, 1);
        // The point lies 3 of 400 units along the line, where the fade is still below 0.01, so
        // next to nothing of the red remains.
        Assert.Equal(0, map.At(new Vector3(-197, 0, 0)).Red, 10.0);
    }

    [Fact]
    public void The_texture_of_a_line_runs_towards_its_end_while_its_offset_falls()
    {
        using var map = new Map();
        using SKSurface surface = SKSurface.Create(new SKImageInfo(8, 8));
        surface.Canvas.Clear(SKColors.Red);
        surface.Canvas.DrawRect(0, 0, 4, 8, new SKPaint { Color = SKColors.Blue });
        LineRenderer line = Map.Add(new LineRenderer { Width = 40 });
        line.SetPoints([new(-200, 0, 0), new(200, 0, 0)]);
        line.Values.Texture = surface.Snapshot();
        // One texture covers the whole 400 units. The point at -60 is 140 units along, 0.35 of the
        // texture and in its blue half; the one at 60 is at 0.65, in the red half.
        line.Values.Tiling = 1f / 400;
        Assert.Equal(SKColors.Blue, map.At(new Vector3(-60, 0, 0)));
        Assert.Equal(SKColors.Red, map.At(new Vector3(60, 0, 0)));

        // The point at 60 now reads 0.65 - 0.25 = 0.4, which is blue: a falling offset carries the
        // pattern towards the end.
        line.Values.Offset -= new Vector2(0.25f, 0);
        Assert.Equal(SKColors.Blue, map.At(new Vector3(60, 0, 0)));
    }

    [Fact]
    public void Borders_keep_their_width_at_every_zoom()
    {
        using var map = new Map();
        Map.Add(new OutlineRenderer { Outlines = [[new(-100, -100), new(100, -100), new(100, 100), new(-100, 100)]], Width = 72, Color = RED });
        Assert.Equal(20, WidthOfLeftEdge(), 2.0);   // 72 units of 2160 on a screen of 600

        // Moves the camera to another distance and also sideways, so that the left edge at -100
        // stays just left of the middle of the screen.
        map.Camera.Transform.LocalPosition = new Vector3(-80, 0, -100);
        Assert.Equal(20, WidthOfLeftEdge(), 2.0);

        int WidthOfLeftEdge()
        {
            using Picture picture = map.Stage.Draw();
            // Counts along the middle row and in the left half of the screen, where the left
            // border is crossed but not the right one.
            return Enumerable.Range(0, 400).Count(x => picture[x, 300].Red > 128);
        }
    }

    private static SKImage Plain(SKColor color)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(8, 8));
        // Fills the whole picture with one colour, so the result does not depend on which part of
        // it is sampled. The snapshot stays valid after the surface is disposed.
        surface.Canvas.Clear(color);
        return surface.Snapshot();
    }
}
