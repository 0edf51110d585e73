/*
 * Checks the camera's sums against each other and against drawn pixels. Map supplies a stage of
 * 800 by 600 with a camera 300 units before the plane z = 0, and its At method turns a place into
 * screen coordinates, draws a frame and reads the colour there. Screen coordinates therefore run
 * upwards from the bottom left, while a picture is indexed from the top.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

public class CameraTests
{
    private static readonly SKColorF RED = new(1, 0, 0), GREEN = new(0, 1, 0);

    [Theory]
    [InlineData(0, 0)]
    [InlineData(15, 0)]
    [InlineData(15, 600)]
    public void A_point_of_the_map_is_found_again_behind_its_point_on_the_screen(float tilt, float flatHeight)
    {
        using var map = new Map(tilt);
        map.Camera.FlatHeight = flatHeight;
        // The place must lie on z = 0: ScreenToPlane gets no depth and finds the point on that
        // plane, whereas ScreenToWorld uses the depth in screen.Z.
        var place = new Vector3(120, -80, 0);

        Vector3 screen = map.Camera.WorldToScreen(place);
        Vector3 found = map.Camera.ScreenToPlane(new Vector2(screen.X, screen.Y));

        Assert.Equal(0, Vector3.Distance(place, found), 0.01);
        Assert.Equal(0, Vector3.Distance(place, map.Camera.ScreenToWorld(screen)), 0.01);
    }

    [Fact]
    public void Without_tilt_x_runs_right_and_y_up_from_the_middle_of_the_screen()
    {
        using var map = new Map();
        // The middle is (400, 300) and one unit is one pixel at this distance, so (50, 20) lands
        // on (450, 320). The third number is the depth.
        Assert.Equal(new Vector3(450, 320, Map.DISTANCE), Rounded(map.Camera.WorldToScreen(new Vector3(50, 20, 0))));
        Assert.Equal(0.5f, map.Camera.WorldToView(default).X, 0.001f);

        static Vector3 Rounded(Vector3 vector) => new(MathF.Round(vector.X), MathF.Round(vector.Y), MathF.Round(vector.Z));
    }

    [Fact]
    public void Things_are_drawn_where_the_camera_says_that_they_are()
    {
        using var map = new Map(tilt: 15);
        var corner = new Vector3(200, 150, 0);
        Map.AddSquare(RED, 20, corner);

        Assert.Equal(SKColors.Red, map.At(corner));
        // The square reaches 10 units from its middle, so a point 14 away lies just outside. This
        // catches a drawing that is shifted or too large.
        Assert.Equal(SKColors.Black, map.At(corner + new Vector3(14, 0, 0)));
        Assert.Equal(SKColors.Black, map.At(corner - new Vector3(0, 14, 0)));
    }

    [Fact]
    public void What_reaches_into_the_view_is_seen_even_if_its_own_place_lies_behind_the_camera()
    {
        using var map = new Map(tilt: 15);
        MeshRenderer land = Map.AddSquare(RED, place: new Vector3(0, -3000, 0));
        // Moves the mesh 3000 up against its object, so the square is still drawn around the
        // origin. The object's own place lies about 466 units behind the tilted camera, so
        // skipping it by that place alone would lose the square.
        land.Mesh!.Positions = [.. land.Mesh.Positions.Select(position => position + new Vector3(0, 3000, 0))];
        Assert.Equal(SKColors.Red, map.At(default));

        // Now the object and its whole mesh lie at z = -600, 300 units behind a camera that looks
        // straight ahead, and nothing may appear.
        land.Transform.LocalPosition = new Vector3(0, 0, -2 * Map.DISTANCE);
        map.Camera.Transform.LocalEuler = default;
        Assert.Equal(SKColors.Black, map.At(default));
    }

    [Fact]
    public void Only_objects_on_its_layers_are_shown()
    {
        using var map = new Map();
        MeshRenderer square = Map.AddSquare(RED);
        square.SceneObject.Layer = 7;
        map.Camera.ShowLayers(0, 3);
        Assert.Equal(SKColors.Black, map.At(default));

        // This choice replaces the earlier one, so the square on layer 7 comes into view.
        map.Camera.ShowLayers(7);
        Assert.Equal(SKColors.Red, map.At(default));
    }

    [Fact]
    public void The_sorting_layer_counts_before_the_order_and_the_order_before_the_distance()
    {
        using var map = new Map();
        // The camera stands at z = -300, so -50 is nearer than 0 and covers the other square while
        // layer and order are equal.
        MeshRenderer near = Map.AddSquare(RED, place: new Vector3(0, 0, -50));
        MeshRenderer far = Map.AddSquare(GREEN);
        Assert.Equal(SKColors.Red, map.At(default));

        far.SortingOrder = 1;
        Assert.Equal(new SKColor(0, 255, 0), map.At(default));

        near.SortingOrder = 1;
        // The higher order would put the green square in front, but TERRITORIES lies beneath the
        // layer that the red one has kept, and the layer counts first.
        far.SortingOrder = 5;
        far.SortingLayer = SortingLayer.TERRITORIES;
        Assert.Equal(SKColors.Red, map.At(default));
    }

    [Fact]
    public void A_camera_with_an_image_draws_there_and_keeps_it_up_to_date()
    {
        using var map = new Map();
        MeshRenderer square = Map.AddSquare(RED, 2000);
        square.SceneObject.Layer = 4;
        // The main camera no longer sees layer 4, so red in the picture can come just from the
        // second camera's image.
        map.Camera.ShowLayers(0);
        Camera second = Map.Add(new Camera(), new Vector3(0, 0, -100));
        second.ShowLayers(4);
        map.Stage.Add(new CameraImage { Camera = second, Place = Place.At(Spot.TOP_LEFT, 0, 0, 720, 720) });

        using (Picture before = map.Stage.Draw())
        {
            Assert.Equal(SKColors.Red, before[100, 100]);
            Assert.Equal(SKColors.Black, before[400, 300]);
        }

        // Draws one more frame without a change, so that the image has to notice the new colour
        // after a frame in which there was nothing new.
        map.Stage.Draw().Dispose();
        square.Color = GREEN;
        using Picture after = map.Stage.Draw();
        Assert.Equal(new SKColor(0, 255, 0), after[100, 100]);
        Assert.Same(map.Camera, Camera.Main);
    }

    [Fact]
    public void A_shake_moves_the_picture_and_ends_where_it_began()
    {
        using var map = new Map();
        Map.AddSquare(RED, 20);
        SKColor[] steady = Draw();

        map.Camera.Shake(magnitude: 3, roughness: 8, fadeInTime: 0.1f, fadeOutTime: 0.5f);
        Vector3 place = map.Camera.WorldToScreen(default);
        map.Stage.StepSeconds(0.2);
        Assert.NotEqual(steady, Draw());
        // The shake moves the picture but not the camera's sums, so a place keeps its screen point
        // meanwhile.
        Assert.Equal(place, map.Camera.WorldToScreen(default));

        // 0.8 seconds have passed, more than the 0.1 and 0.5 of fading. One last frame is still
        // needed to bring back the steady picture, and after it the loop may rest.
        map.Stage.StepSeconds(0.6);
        Assert.True(GameLoop.NeedsDrawing);
        Assert.Equal(steady, Draw());
        Assert.False(GameLoop.NeedsDrawing);

        // Reads the 80 by 80 pixels around the middle, which leave 30 pixels on each side of the
        // square for it to move in.
        SKColor[] Draw()
        {
            using Picture picture = map.Stage.Draw();
            return [.. from x in Enumerable.Range(360, 80) from y in Enumerable.Range(260, 80) select picture[x, y]];
        }
    }
}
