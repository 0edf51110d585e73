namespace EmberAndOath.Client;

/// <summary>The scene of a match. The map comes as a scene of its own, once the match knows which.</summary>
public static class InGameScene
{
    public static void Build(Scene scene)
    {
        CameraController camera = CameraController.Build();
        var balloon = new MapBalloonHelpViewController();
        var explosions = new ExplosionPoolController();
        camera.mapBalloonHelpViewController = balloon;
        scene.Root.AddChild(camera.SceneObject);
        scene.Root.AddChild(new SceneObject("Map effects", balloon, explosions));
        var match = new GameViewController { cameraController = camera, mapBalloonHelpViewController = balloon, explosionPoolController = explosions };
        MatchHud.Build(scene.Root, match);
        scene.Root.AddChild(new SceneObject("Match", match));
    }
}
