using System.Numerics;
using SkiaSharp;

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

    [Theory]
    [InlineData(MapType.CLASSIC_WORLD)]
    [InlineData(MapType.STALINGRAD)]
    public void In_a_crowded_plan_no_number_hides_more_than_a_third_of_another(MapType map)
    {
        GameViewController match = HudSamples.Start(stage, map: map);
        SamplePlan.Crowd(match);
        stage.StepSeconds(2);
        List<(Widget Widget, SKRect Area)> numbers =
        [
            .. match.SceneObject.Scene!.Root.GetAllBelow<TroopTag>().Concat<Widget>(match.mapViewController.SceneObject.GetAllBelow<TroopTag>())
                .Concat(match.mapViewController.SceneObject.GetAllBelow<TroopChip>())
                .Where(number => number.SceneObject.ActiveInHierarchy).Distinct().Select(number => (number, AreaOf(number))),
        ];
        Assert.True(numbers.Count > match.Game.Map.Nations.Count + 5, "The plan has orders");
        foreach ((Widget one, SKRect area) in numbers)
        {
            foreach ((Widget other, SKRect otherArea) in numbers.Where(number => number.Widget != one && number.Widget.SceneObject.GetInParents<TroopChip>() != one))
            {
                SKRect shared = SKRect.Intersect(area, otherArea);
                float hidden = shared.Width * shared.Height / (area.Width * area.Height);
                Assert.True(hidden < 1 / 3f, $"{hidden:P0} of {one} at {area} lies under {other}");
            }
        }

        SKRect AreaOf(Widget number)
        {
            Vector3 from = match.cameraController.Camera.WorldToScreen(number.Rect.ToWorld(new Vector3(number.Rect.Min, 0)));
            Vector3 to = match.cameraController.Camera.WorldToScreen(number.Rect.ToWorld(new Vector3(number.Rect.Max, 0)));
            return new SKRect(from.X, from.Y, to.X, to.Y);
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
