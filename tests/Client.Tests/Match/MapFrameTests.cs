/*
 * Checks that a match opens with its troops in plain view, and that the painted ground is kept for
 * the next match on the same map. Each case creates its own stage, because the window size varies
 * or because several matches must follow one another.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public class MapFrameTests
{
    [Theory]
    [InlineData(1920, 1080, MapType.CLASSIC_WORLD)]
    [InlineData(1440, 1080, MapType.CLASSIC_WORLD)]
    [InlineData(1280, 720, MapType.EUROPEAN_THEATER)]
    [InlineData(1440, 1080, MapType.OPERATION_OVERLORD)]
    [InlineData(2560, 1080, MapType.STALINGRAD)]
    public void No_troops_lie_below_a_panel_when_a_match_begins(int width, int height, MapType map)
    {
        using var stage = new TestStage(width, height);
        GameViewController match = HudSamples.Start(stage, players: 6, map: map);
        // Collects the player headers and tool buttons that are visible now; hidden ones cover
        // nothing.
        RectTransform[] panels = [.. Find<HeaderPlayerView>(), .. Find<ToolButton>()];
        foreach (NationViewController? view in match.cameraController.MapViewController!.NationViewControllers)
        {
            Vector3 seen = match.cameraController.Camera.WorldToScreen(view!.GetTroopPosition());
            Assert.InRange(seen.X, 20, width - 20);
            Assert.InRange(seen.Y, 20, height - 20);
            Assert.DoesNotContain(panels, panel => panel.Contains(ToLocal(panel, seen)));
        }

        IEnumerable<RectTransform> Find<T>() where T : Component => match.SceneObject.Scene!.Root.GetAllBelow<T>()
            .Where(panel => panel.SceneObject.ActiveInHierarchy).Select(panel => (RectTransform)panel.Transform);

        static Vector2 ToLocal(RectTransform panel, Vector3 place)
        {
            // The screen depth is dropped before converting, so the point lies in the plane of the
            // panels.
            Vector3 local = panel.ToLocal(place with { Z = 0 });
            return new Vector2(local.X, local.Y);
        }
    }

    [Fact]
    public void The_next_match_finds_its_ground_painted_if_it_is_on_the_same_map()
    {
        // The result is ignored, as it depends on which test ran before. The call only ensures
        // that another map than VERSUS was painted last. The final TUTORIAL call then shows that
        // just the latest ground is kept.
        FindsPaint(MapType.TUTORIAL);
        Assert.False(FindsPaint(MapType.VERSUS));
        Assert.True(FindsPaint(MapType.VERSUS));
        Assert.False(FindsPaint(MapType.TUTORIAL));

        static bool FindsPaint(MapType type)
        {
            using var stage = new TestStage();
            GroundPictures ground = MapTestMatch.Set(type).MapViewController.SceneObject.GetBelow<GroundPictures>()!;
            stage.Step();
            // Read before Finish paints the ground, so it tells what was left by the previous
            // stage.
            bool isPainted = ground.IsPainted;
            using (stage.Draw())
                ground.Finish();
            return isPainted;
        }
    }
}
