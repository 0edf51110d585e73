/*
 * Checks the speed, tilt and aim of the map camera on a match that MapTestMatch sets up. A test
 * changes the zoom or starts a move, lets the stage step, and then reads the camera's state.
 * Normalized zoom runs from 0, where a reset ends, to 1 close to the map.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

public sealed class MapCameraTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_camera_takes_half_a_second_for_400_units_and_ends_exactly_there()
    {
        MapTable table = MapTestMatch.Set(MapType.CLASSIC_WORLD);
        CameraController camera = table.CameraController;
        camera.SetNormalizedZoom(1);
        Vector3 start = camera.CameraPosition;
        Routine move = camera.ResetPositionAndZoom(animated: true);
        Assert.True(camera.IsMoving);
        stage.StepUntil(() => move.IsFinished, 5);
        // 400 units in half a second are 800 a second, so a move of 600 units should take 0.75.
        // GameTime.Now is used as the duration, so steps added before the move would count towards
        // it.
        float expected = Vector3.Distance(start, camera.CameraPosition) / 800;

        Assert.Equal(0, camera.NormalizedZoom, 4);
        Assert.False(camera.IsMoving);
        Assert.InRange(GameTime.Now, expected, expected + 0.1f);
    }

    [Fact]
    public void The_map_leans_back_as_it_comes_nearer_unless_the_player_prefers_it_flat()
    {
        CameraController camera = MapTestMatch.Set(MapType.CLASSIC_WORLD).CameraController;
        // Angles are given below 360: 355 is a lean of 5 degrees, and 345 one of 15.
        Assert.Equal(355, camera.CameraTilt, 2);
        camera.SetNormalizedZoom(1);
        Assert.Equal(345, camera.CameraTilt, 2);

        stage.Step();
        SettingsController.NewMapStyle = false;
        // The setting is changed directly, so the event is raised by hand to make the camera take
        // it up.
        EventsManager.Instance.OnMapStyleChanged.Invoke(false);
        Assert.Equal(0, camera.CameraTilt, 2);
    }

    [Fact]
    public void A_window_that_changes_doesn_t_stop_the_camera_half_way()
    {
        CameraController camera = MapTestMatch.Set(MapType.CLASSIC_WORLD).CameraController;
        camera.SetNormalizedZoom(1);
        camera.ResetPositionAndZoom(animated: true);
        stage.StepSeconds(0.2);
        // Makes sure that the move is still under way, as a resize after its end would test
        // nothing.
        Assert.InRange(camera.NormalizedZoom, 0.1f, 0.9f);
        Screen.SetSize(1440, 1080);
        stage.StepSeconds(2);
        Assert.Equal(0, camera.NormalizedZoom, 3);
    }

    [Fact]
    public void A_territory_that_the_camera_moves_to_lies_in_the_middle()
    {
        MapTable table = MapTestMatch.Set(MapType.CLASSIC_WORLD);
        // A territory near the edge of the map can't be moved to the middle of the view.
        SKRect inner = SKRect.Inflate(table.CameraController.mapBounds, -400, -400);
        Nation nation = table.Game.Map.Nations.First(IsInside);
        table.CameraController.MoveToNation(nation, 1, immediate: true);
        // View coordinates are fractions of the view, so 0.5 is the middle and 2 percent of
        // deviation is allowed.
        Vector3 seen = table.CameraController.Camera.WorldToView(table.View(nation).GetNationIconsPosition());
        Assert.InRange(seen.X, 0.48f, 0.52f);
        Assert.InRange(seen.Y, 0.48f, 0.52f);

        bool IsInside(Nation nation)
        {
            Vector3 place = table.View(nation).GetNationIconsPosition();
            return inner.Contains(place.X, place.Y);
        }
    }
}
