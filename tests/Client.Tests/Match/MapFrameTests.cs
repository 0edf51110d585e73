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

        static Vector2 ToLocal(RectTransform panel, Vector3 place) => panel.ToLocal(place with { Z = 0 }) is var local ? new Vector2(local.X, local.Y) : default;
    }
}
