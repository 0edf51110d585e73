using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class MapReadingTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    public static TheoryData<MapType> Maps => [.. BuiltInMaps.All];

    [Theory, MemberData(nameof(Maps))]
    public void A_click_on_a_chip_hits_its_land_however_many_troops_stand_there(MapType map)
    {
        MapTable table = MapTestMatch.Set(map);
        var touch = table.Add(new GameInputViewController { gameViewController = new NoHost(), cameraController = table.CameraController });
        foreach (int troops in new[] { 1, 2, 30 })
        {
            table.Game.Map.Nations.ForEach(nation => nation.Troops = troops);
            table.Refresh();
            stage.Step();
            foreach (Nation nation in table.Game.Map.Nations)
            {
                TroopChip chip = table.View(nation).TerritoryView.newStyleNormalChipGo;
                Assert.Equal(troops, chip.Count);
                Assert.Same(nation, HitAt(chip.Rect.MiddleInWorld()));
            }
        }

        Nation? HitAt(Vector3 place)
        {
            Vector3 seen = table.CameraController.Camera.WorldToScreen(place);
            stage.Input.MoveMouse(new Vector2(seen.X, seen.Y));
            stage.Step();
            return touch.GetOverNation()?.Nation;
        }
    }

    private sealed class NoHost : IMapHost
    {
        public Game? Game => null;

        public bool MapInfoMode => false;

        public bool ObjectiveInfoMode => false;

        public IMapTool? ActiveTool => null;

        public void ViewNormalMode() { }

        public bool CanMakeActions(Player player) => false;
    }
}
