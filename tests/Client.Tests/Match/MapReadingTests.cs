/*
 * Checks that the numbers and arrows on a map can be read and clicked. The first test needs only a
 * map table with an input controller that is asked what lies under the mouse, while the other two
 * start a whole match on the shared stage. Troops, plans or arrows are set up first, then the
 * stage runs some frames, and only then are places measured on the live objects. Local functions
 * at the end of the tests turn nations and widgets into places on the screen or in the world.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

public sealed class MapReadingTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// One run of a theory per built-in map. MemberData finds this by name through reflection, so
    /// it has to stay public and static.
    /// </summary>
    public static TheoryData<MapType> Maps => [.. BuiltInMaps.All];

    [Theory, MemberData(nameof(Maps))]
    public void A_click_on_a_chip_hits_its_land_however_many_troops_stand_there(MapType map)
    {
        MapTable table = MapTestMatch.Set(map);
        // The host has no game and no tool, so the controller is used here just for its answer to
        // what the mouse is over.
        var touch = table.Add(new GameInputViewController { gameViewController = new NoHost(), cameraController = table.CameraController });
        foreach (int troops in new[] { 1, 2, 30 })
        {
            table.Game.Map.Nations.ForEach(nation => nation.Troops = troops);
            // The refresh must follow the new troop numbers and come before the frame, or the chip
            // would still show the count of the last pass.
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
            // The controller reads the mouse as frames run, so a step is needed between the move
            // and the question.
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
        // Tags are sought both below the scene's root and below the map. Distinct drops those
        // found twice, which would otherwise count as two numbers that hide each other completely.
        List<(Widget Widget, SKRect Area)> numbers =
        [
            .. match.SceneObject.Scene!.Root.GetAllBelow<TroopTag>().Concat<Widget>(match.mapViewController.SceneObject.GetAllBelow<TroopTag>())
                .Concat(match.mapViewController.SceneObject.GetAllBelow<TroopChip>())
                .Where(number => number.SceneObject.ActiveInHierarchy).Distinct().Select(number => (number, AreaOf(number))),
        ];
        // Guards against a plan without orders, in which the chips alone would pass. A map of 42
        // nations needs at least 48 numbers.
        Assert.True(numbers.Count > match.Game.Map.Nations.Count + 5, "The plan has orders");
        foreach ((Widget one, SKRect area) in numbers)
        {
            // A number is compared neither with itself nor with a tag that sits inside its own
            // chip, as that tag belongs to it.
            foreach ((Widget other, SKRect otherArea) in numbers.Where(number => number.Widget != one && number.Widget.SceneObject.GetInParents<TroopChip>() != one))
            {
                SKRect shared = SKRect.Intersect(area, otherArea);
                // The share is measured against the number that is hidden, so each pair is checked
                // both ways. For a number of 30 by 20, an overlap of 12 by 15 hides 180 / 600 =
                // 0.3 and passes, while 12 by 20 hides 0.4 and fails. Rectangles that do not meet
                // share an empty one, which gives 0.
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

    /// <summary>An arrow that ends beside the chips of close neighbours would name the wrong target.</summary>
    [Theory, MemberData(nameof(Maps))]
    public void Each_arrow_points_at_its_target_and_no_chip_hides_its_head(MapType map)
    {
        GameViewController match = HudSamples.Start(stage, map: map);
        stage.StepSeconds(1);
        // Neighbours get an arrow in both directions. The list is built at once because a lazy
        // query would build new arrows when it is read again below, and those would never have
        // been animated.
        var arrows = match.Game.Map.Nations.SelectMany(from => from.ConnectingNations.Select(to => (from, to, Arrow: Arrow.Build(goesByLand: true)))).ToList();
        foreach ((Nation from, Nation to, Arrow arrow) in arrows)
        {
            match.mapViewController.SceneObject.AddChild(arrow.SceneObject);
            arrow.AnimateAttackPreview(PlaceOf(from), PlaceOf(to), -Vector3.UnitZ, 5, from.Owner, offensive: true);
        }

        stage.StepSeconds(0.5);
        foreach ((Nation from, Nation to, Arrow arrow) in arrows)
        {
            string name = $"The arrow from {from.NationId} to {to.NationId}";
            Arrow end = arrow.SceneObject.GetAllBelow<Arrow>().Last();   // the second half of a way round the world
            Vector2[] way = [.. end.Way.ToArray().Select(point => point.AsVector2())];
            // The direction comes from the last five points, so a way needs at least that many.
            // From (0, 0) to a tip at (3, 4) it is (0.6, 0.8).
            Vector2 tip = way[^1], ahead = Vector2.Normalize(tip - way[^5]);
            Nation? hit = FindFirst(tip, ahead, except: from);
            Assert.True(hit == to, $"{name} points at {hit?.NationId}");

            bool isAboveChips = end.SceneObject.GetAllBelow<LineRenderer>().All(line => !line.enabled || line.SortingOrder > MapOrder.CHIPS);
            // Only the second half of the way counts, since the first half leaves the chip of the
            // attacker. An arrow drawn above the chips may reach into the outer part of one, up to
            // 0.4 of its reach from the middle; any other must stay out entirely.
            Nation? cover = match.Game.Map.Nations.Find(nation => way[(way.Length / 2)..].Any(point => IsOn(nation, point, isAboveChips ? 0.4f : 1)));
            Assert.True(cover is null, $"{name} and the chip of {cover?.NationId} cover each other");
        }

        // Walks on from the tip in steps of one unit, from 0 to 99, and returns the first nation
        // whose chip is met. It gives null if none is, which fails the test because the target is
        // never null.
        Nation? FindFirst(Vector2 start, Vector2 ahead, Nation except) => Enumerable.Range(0, 100)
            .Select(step => match.Game.Map.Nations.Find(nation => nation != except && IsOn(nation, start + step * ahead, 1)))
            .FirstOrDefault(hit => hit is not null);

        bool IsOn(Nation nation, Vector2 place, float share) =>
            Vector2.Distance(PlaceOf(nation).AsVector2(), place) < ViewOf(nation).TerritoryView.ChipReach * share;

        Vector3 PlaceOf(Nation nation) => ViewOf(nation).GetTroopPosition();

        NationViewController ViewOf(Nation nation) => match.mapViewController.GetNationViewController(nation.NationId)!;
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
