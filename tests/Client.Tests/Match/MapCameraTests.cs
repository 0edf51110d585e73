using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

public sealed class MapCameraTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void All_the_way_out_the_map_fits_between_what_covers_the_screen()
    {
        var view = new CameraView(Vector3.Zero, new Vector3(2000, 1200, 0), new Vector2(1920, 1080), 60, 16f / 9, 300, 1600, null, IsWide: true, IsTilted: false);
        var room = new CameraRoom(view);
        float unitsPerPixel = -2 * room.minZ * MathF.Tan(MathF.PI / 6) / 1080;

        float left = 960 + (0 - room.resetPosition.X) / unitsPerPixel, right = 960 + (2000 - room.resetPosition.X) / unitsPerPixel;
        Assert.InRange(left, 299, 301);
        Assert.InRange(right, 1599, 1601);
        Assert.Equal(room.resetPosition, room.RestrictedPosition(new Vector3(5000, -5000, -9000)));
    }

    [Fact]
    public void The_map_lies_between_the_plates_and_the_round_and_its_south_can_be_dragged_above_the_wheel()
    {
        var view = new CameraView(Vector3.Zero, new Vector3(1500, 1200, 0), new Vector2(1920, 1080), 60, 16f / 9, null, null, null,
            IsWide: true, IsTilted: false, Plates: 0.1f, Wheel: 0.2f, Round: 0.05f);
        var room = new CameraRoom(view);
        Assert.Equal(0.1f, HeightOfSouth(room.resetPosition), 3);
        Assert.Equal(0.95f, HeightOfSouth(room.resetPosition - new Vector3(0, 1200, 0)), 3);
        Assert.Equal(0.2f, HeightOfSouth(room.RestrictedPosition(new Vector3(0, -5000, room.maxZ))), 3);
        Assert.Equal(0.95f, HeightOfSouth(room.RestrictedPosition(new Vector3(0, 5000, room.maxZ)) - new Vector3(0, 1200, 0)), 3);

        static float HeightOfSouth(Vector3 camera) => 0.5f - camera.Y / (-2 * camera.Z * MathF.Tan(MathF.PI / 6));
    }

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
        float expected = Vector3.Distance(start, camera.CameraPosition) / 800;

        Assert.Equal(0, camera.NormalizedZoom, 4);
        Assert.False(camera.IsMoving);
        Assert.InRange(GameTime.Now, expected, expected + 0.1f);
    }

    [Fact]
    public void The_map_leans_back_as_it_comes_nearer_unless_the_player_prefers_it_flat()
    {
        CameraController camera = MapTestMatch.Set(MapType.CLASSIC_WORLD).CameraController;
        Assert.Equal(355, camera.CameraTilt, 2);
        camera.SetNormalizedZoom(1);
        Assert.Equal(345, camera.CameraTilt, 2);

        stage.Step();
        SettingsController.NewMapStyle = false;
        EventsManager.Instance.OnMapStyleChanged.Invoke(false);
        Assert.Equal(0, camera.CameraTilt, 2);
    }

    [Fact]
    public void A_territory_that_the_camera_moves_to_lies_in_the_middle()
    {
        MapTable table = MapTestMatch.Set(MapType.CLASSIC_WORLD);
        // Beyond the rim there is nothing to see, so what lies there doesn't get to the middle.
        SKRect inner = SKRect.Inflate(CameraController.mapBounds, -400, -400);
        Nation nation = table.Game.Map.Nations.First(nation => table.View(nation).GetNationIconsPosition() is var place && inner.Contains(place.X, place.Y));
        table.CameraController.MoveToNation(nation, 1, immediate: true);
        Vector3 seen = table.CameraController.Camera.WorldToView(table.View(nation).GetNationIconsPosition());
        Assert.InRange(seen.X, 0.48f, 0.52f);
        Assert.InRange(seen.Y, 0.48f, 0.52f);
    }
}
