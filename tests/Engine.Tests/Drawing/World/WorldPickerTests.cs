/*
 * Checks how screen positions are matched with things in the map, both by Camera.Pick on mesh
 * colliders and by the Pointers that also know the interface. A world place is turned into a
 * screen position with WorldToScreen where the camera is tilted; with a straight view, the middle
 * of the 800 x 600 screen is used directly. The last test joins drawing and clicking, which have
 * to agree on where a canvas in the map is.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

public class WorldPickerTests
{
    [Fact]
    public void A_ray_meets_the_newest_mesh_from_either_side()
    {
        using var map = new Map(tilt: 10);
        MeshRenderer land = Map.AddSquare(new SKColorF(1, 0, 0), 40);
        MeshCollider collider = land.SceneObject.Add(new MeshCollider());
        // The square reaches 20 units from its centre, so 60 lies beside it. Both screen positions
        // are worked out once, as the camera does not move in this test.
        Vector2 middle = On(default), outside = On(new Vector3(60, 0, 0));
        Assert.Same(collider, map.Camera.Pick(middle));
        Assert.Null(map.Camera.Pick(outside));

        // Half a turn shows the back of the square, which must be hit as well.
        land.Transform.LocalEuler = new Vector3(0, 180, 0);
        Assert.Same(collider, map.Camera.Pick(middle));

        // The same mesh now reaches 80 units and covers the outer point. Then the renderer gets
        // another mesh that reaches only 5, so the collider must follow changed positions as well
        // as an exchanged mesh.
        land.Mesh!.Positions = [.. land.Mesh.Positions.Select(position => position * 4)];
        Assert.Same(collider, map.Camera.Pick(outside));
        land.Mesh = Mesh.GenerateQuad(10, 10);
        Assert.Null(map.Camera.Pick(outside));

        // The pattern only gives the result a name inside the expression, so that its X and Y can
        // be used without a second call.
        Vector2 On(Vector3 place) => map.Camera.WorldToScreen(place) is var at ? new Vector2(at.X, at.Y) : default;
    }

    [Fact]
    public void A_depth_of_nothing_changes_neither_drawing_nor_picking()
    {
        using var map = new Map();
        MeshRenderer land = Map.AddSquare(new SKColorF(1, 0, 0));
        MeshCollider collider = land.SceneObject.Add(new MeshCollider());
        // A scale of zero flattens one axis, and such a transform has no inverse. Picking must
        // still work for a flat square, which has no extent along that axis.
        land.Transform.LocalScale = new Vector3(1, 1, 0);

        Assert.Equal(SKColors.Red, map.At(default));
        Assert.Same(collider, map.Camera.Pick(new Vector2(400, 300)));
    }

    [Fact]
    public void Pointers_reach_the_map_behind_the_interface_and_the_nearest_thing_first()
    {
        using var map = new Map();
        // The near square lies 30 units closer to the camera and is smaller, so both cover the
        // middle of the screen, while 40 pixels to the right the far one is uncovered.
        SceneObject far = Map.AddSquare(new SKColorF(1, 0, 0)).SceneObject, near = Map.AddSquare(new SKColorF(1, 0, 0), 20, new Vector3(0, 0, -30)).SceneObject;
        far.Add(new MeshCollider());
        near.Add(new MeshCollider());
        Assert.True(Pointers.CanReach(near, new Vector2(400, 300)));
        Assert.True(Pointers.CanReach(far, new Vector2(440, 300)));
        Assert.False(Pointers.IsOverInterface(new Vector2(400, 300)));

        // A touch area over the whole screen belongs to the interface and takes the pointer before
        // the map gets it.
        map.Stage.Add(new TouchArea { Place = Place.Fill() });
        Assert.False(Pointers.CanReach(near, new Vector2(400, 300)));
    }

    [Fact]
    public void A_button_on_a_canvas_in_the_map_is_drawn_and_pressed_where_the_tilted_camera_shows_it()
    {
        using var map = new Map(tilt: 15);
        var place = new Vector3(150, 100, 0);
        var button = new Button { Place = Place.Centre(40, 20), Children = [new Image { Place = Place.Fill(), Color = new SKColorF(1, 0, 0) }] };
        Canvas canvas = new("Tag") { IsInMap = true, Children = [button] };
        Scenes.Add(canvas.SceneObject).Transform.LocalPosition = place;
        int clicks = 0;
        button.onClick += () => clicks++;

        Assert.Equal(SKColors.Red, map.At(place));
        // The button is 20 units high and ends 10 above its centre, so a point 14 above must show
        // the background.
        Assert.Equal(SKColors.Black, map.At(place + new Vector3(0, 14, 0)));
        Vector3 screen = map.Camera.WorldToScreen(place);
        // Clicks where the camera shows the centre of the button, so an offset between drawing and
        // hit testing would leave the count at 0.
        map.Stage.Click(new Vector2(screen.X, screen.Y));
        Assert.Equal(1, clicks);
    }
}
