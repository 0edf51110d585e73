/*
 * Sends mouse and finger input through a real input controller and checks what reaches the camera
 * and the tool. The constructor builds a map table, a recording host and the controller, and runs
 * one frame so that they are ready. The tests then queue input and step the stage, as the
 * controller acts on it only when frames run. Afterwards they compare points on the map's plane,
 * the zoom, or the taps and long presses that the host has noted.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class MapTouchTests : IDisposable
{
    private static readonly Vector2 MIDDLE = new(960, 540);

    private readonly TestStage stage = new();
    private readonly MapTable table;
    private readonly CameraController camera;
    private readonly Host host;

    /// <summary>
    /// The test framework creates a new instance for each test, so the noted taps, the camera and
    /// the stage are not shared between them. The stage is a field with an initializer and thus
    /// exists before the table is set.
    /// </summary>
    public MapTouchTests()
    {
        table = MapTestMatch.Set(MapType.CLASSIC_WORLD);
        camera = table.CameraController;
        host = new Host { Game = table.Game };
        table.Add(new GameInputViewController { gameViewController = host, cameraController = camera });
        stage.Step();
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_map_stays_under_the_finger_that_drags_it()
    {
        camera.SetNormalizedZoom(0.8f);
        var to = new Vector2(700, 430);
        Vector3 touched = camera.Camera.ScreenToPlane(MIDDLE);
        stage.Input.TouchBegan(1, MIDDLE);
        for (int i = 1; i <= 10; i++)
        {
            stage.Step();
            // One tenth of the way per frame, so the controller sees a drag and not a jump. The
            // fifth move, for instance, goes to (830, 485).
            stage.Input.TouchMoved(1, Vector2.Lerp(MIDDLE, to, i / 10f));
        }

        stage.Step(2);
        // The point of the map that lay under the finger at the start must now lie under the place
        // where the finger has stopped.
        Assert.True(Vector3.Distance(touched, camera.Camera.ScreenToPlane(to)) < 1);
        Assert.Empty(host.Taps);
    }

    [Fact]
    public void The_wheel_comes_nearer_to_what_lies_under_the_mouse()
    {
        camera.SetNormalizedZoom(0.5f);
        var mouse = new Vector2(1100, 600);
        Vector3 pointedAt = camera.Camera.ScreenToPlane(mouse);
        stage.Input.MoveMouse(mouse);
        stage.Input.TurnWheel(new Vector2(0, 1));
        stage.StepSeconds(1);

        Assert.True(camera.NormalizedZoom > 0.6f);
        // The zoom must keep the point under the mouse, not the middle of the screen, in place.
        Assert.True(Vector3.Distance(pointedAt, camera.Camera.ScreenToPlane(mouse)) < 2);
    }

    [Fact]
    public void Two_fingers_that_spread_come_nearer_and_their_end_is_no_tap()
    {
        stage.Input.TouchBegan(1, MIDDLE - new Vector2(100, 0));
        stage.Input.TouchBegan(2, MIDDLE + new Vector2(100, 0));
        stage.Step(2);
        stage.Input.TouchMoved(1, MIDDLE - new Vector2(160, 0));
        stage.Input.TouchMoved(2, MIDDLE + new Vector2(160, 0));
        stage.Step();
        // The fingers have spread from 200 to 320 pixels and leave one after the other. The one
        // that stays behind for a frame must not be taken for a new touch that ends in a tap.
        stage.Input.TouchEnded(2, MIDDLE + new Vector2(160, 0));
        stage.Step();
        stage.Input.TouchEnded(1, MIDDLE - new Vector2(160, 0));
        stage.Step();

        Assert.True(camera.NormalizedZoom > 0.3f);
        Assert.Empty(host.Taps);
    }

    [Fact]
    public void A_tap_reaches_the_tool_with_its_territory_and_a_long_press_is_no_tap()
    {
        Nation nation = table.Game.Map.Nations[10];
        Vector3 place = camera.Camera.WorldToScreen(table.View(nation).GetNationIconsPosition());
        var finger = new Vector2(place.X, place.Y);
        stage.Click(finger);
        Assert.Equal([nation], host.Taps);

        stage.Input.Press(MouseButton.LEFT);
        // Holding for 0.7 seconds makes this a long press. The mouse is still where the click left
        // it, so the same nation is expected, and the list of taps keeps its single entry.
        stage.StepSeconds(0.7);
        stage.Input.Release(MouseButton.LEFT);
        stage.Step(2);
        Assert.Equal([nation], host.Presses);
        Assert.Single(host.Taps);
    }

    [Fact]
    public void A_click_that_begins_and_ends_within_one_frame_is_a_tap()
    {
        Nation nation = table.Game.Map.Nations[10];
        Vector3 place = camera.Camera.WorldToScreen(table.View(nation).GetNationIconsPosition());
        stage.Input.MoveMouse(new Vector2(place.X, place.Y));
        stage.Input.Press(MouseButton.LEFT);
        // No frame runs between press and release, so a controller that only looked at whether the
        // button is down would miss the click.
        stage.Input.Release(MouseButton.LEFT);
        stage.Step(3);
        Assert.Equal([nation], host.Taps);
    }

    [Theory]
    [InlineData(0.05)]
    [InlineData(0.7)]
    public void A_click_counts_for_what_lay_under_it_when_it_was_pressed(double seconds)
    {
        Nation nation = table.Game.Map.Nations[10];
        stage.Input.MoveMouse(camera.Camera.WorldToScreen(table.View(nation).GetTroopPosition()).AsVector2());
        stage.Step();
        stage.Input.Press(MouseButton.LEFT);
        stage.Step();
        // The map slides away under the resting mouse while the button is held, so another place
        // lies there at the release.
        camera.MoveToNation(table.Game.Map.Nations[^1], 1, immediate: false);
        stage.StepSeconds(seconds);
        stage.Input.Release(MouseButton.LEFT);
        stage.Step(2);
        // The short hold is noted as a tap and the long one as a press. Joining both lists checks
        // that exactly one of them was noted, and for the nation that was pressed.
        Assert.Equal([nation], host.Taps.Concat(host.Presses));
    }

    [Theory]
    [InlineData(0.05)]
    [InlineData(0.7)]
    public void A_tap_however_long_ends_information_and_goes_no_further(double seconds)
    {
        host.MapInfoMode = true;
        Vector3 place = camera.Camera.WorldToScreen(table.View(table.Game.Map.Nations[10]).GetNationIconsPosition());
        stage.Input.MoveMouse(new Vector2(place.X, place.Y));
        stage.Step();
        stage.Input.Press(MouseButton.LEFT);
        stage.StepSeconds(seconds);
        stage.Input.Release(MouseButton.LEFT);
        stage.Step(2);
        // The controller has to end the mode through the host's ViewNormalMode, and the same click
        // must reach the tool neither as a tap nor as a press.
        Assert.False(host.MapInfoMode);
        Assert.Empty(host.Taps.Concat(host.Presses));
    }

    [Fact]
    public void What_begins_on_the_interface_leaves_the_map_alone()
    {
        camera.SetNormalizedZoom(0.8f);
        stage.Add(new Button { Place = Place.Centre(400, 400) });
        Vector3 before = camera.CameraPosition;
        // The drag begins on the button and ends outside it, so what counts is where it began.
        stage.Drag(MIDDLE, new Vector2(300, 300));
        stage.Click(MIDDLE);
        Assert.Equal(before, camera.CameraPosition);
        Assert.Empty(host.Taps);
    }

    /// <summary>
    /// Plays the host and its active tool in one, so whatever the controller passes on ends up in
    /// the two lists. A tap beside all land would be noted as null.
    /// </summary>
    private sealed class Host : IMapHost, IMapTool
    {
        public readonly List<Nation?> Taps = [], Presses = [];

        public Game? Game { get; init; }

        public bool MapInfoMode { get; set; }

        public bool ObjectiveInfoMode => false;

        public IMapTool? ActiveTool => this;

        public void ViewNormalMode() => MapInfoMode = false;

        public bool CanMakeActions(Player player) => true;

        public void OnTap(Nation? nation) => Taps.Add(nation);

        public void OnLongPress(Nation? nation) => Presses.Add(nation);
    }
}
