/*
 * Shows troop losses at the nations of each built-in map and checks that neither the screen's edge
 * nor a panel hides them. Each map gets its own stage and match. Failures are collected over all
 * maps, so that one run names them all.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

/// <summary>Fights are visible between the panels over the map, on every map.</summary>
public sealed class FightRoomTests
{
    [Theory]
    [InlineData(1920, 1080, false)]
    [InlineData(1920, 1080, true)]
    [InlineData(1440, 1080, false)]
    [InlineData(1440, 1080, true)]
    public void No_panel_and_no_edge_hides_the_troops_lost_in_a_fight(int width, int height, bool isListed)
    {
        var hidden = new List<string>();
        foreach (MapType map in BuiltInMaps.All)
        {
            using var stage = new TestStage(width, height);
            GameViewController match = HudSamples.Start(stage, map: map);
            if (isListed)
                match.roundSimulationView.Show(4, 15, []);
            stage.StepSeconds(1.5);
            ActionStage fights = match.mapViewController.SceneObject.Add(new ActionStage { Parameters = match.CreateRunParameters() });
            foreach (Nation nation in match.Game.Map.Nations)
            {
                // Each nation shows its number straight above and towards both upper sides, as a
                // number has to be readable wherever it is placed.
                foreach (Vector2 side in new[] { Vector2.UnitY, new(1.2f, 0.7f), new(-1.2f, 0.7f) })
                    fights.ShowChange(nation, -12, nation.Owner, number: number => number.Side = side);
            }

            stage.StepSeconds(0.75);
            SKRect[] panels = [.. Eyes.All<MapCover>().Select(cover => OnScreen.Find(cover.Rect))];
            foreach (TroopChange number in Eyes.All<TroopChange>())
            {
                SKRect seen = FindOnScreen(number, match.cameraController.Camera);
                // A number may stick out of the screen by 1 and reach up to 8 into a panel before
                // it counts as hidden.
                if (!SKRect.Inflate(OnScreen.Whole, 1, 1).Contains(seen) || panels.Any(panel => SKRect.Inflate(panel, -8, -8).IntersectsWith(seen)))
                    hidden.Add($"{map} {seen}");
            }
        }

        Assert.True(hidden.Count == 0, string.Join("\n", hidden));
    }

    private static SKRect FindOnScreen(TroopChange number, Camera camera)
    {
        // Corners 0 and 2 lie diagonally opposite, so they are enough to span the rectangle. It is
        // measured on the parent of the emblem.
        Span<Vector3> corners = stackalloc Vector3[4];
        ((RectTransform)number.SceneObject.GetBelow<TroopEmblem>()!.Transform.Parent!).GetWorldCorners(corners);
        return OnScreen.Find(new SKRect(corners[0].X, corners[0].Y, corners[2].X, corners[2].Y), camera);
    }
}
