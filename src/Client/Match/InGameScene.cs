namespace EmberAndOath.Client;

/// <summary>The scene of a match. The map comes as a scene of its own, once the match knows which.</summary>
public static class InGameScene
{
    public static void Build(Scene scene)
    {
        CameraController camera = CameraController.Build();
        var balloon = new MapBalloonHelpViewController();
        var ping = new MapBalloonPingHelpViewController();
        var explosions = new ExplosionPoolController();
        camera.mapBalloonHelpViewController = balloon;
        camera.mapBalloonPingHelpViewController = ping;
        scene.Root.AddChild(camera.SceneObject);
        scene.Root.AddChild(new SceneObject("Map effects", balloon, ping, explosions));
        var match = new GameViewController
        {
            cameraController = camera, mapBalloonHelpViewController = balloon, explosionPoolController = explosions,
        };
        var fingers = new GameInputViewController { gameViewController = match, cameraController = camera };
        match.gameMusicController = new GameMusicController { gameViewController = match };
        var table = new SceneObject("Match", match, match.gameMusicController);
        MatchHud.Build(scene.Root, match);
        MatchDialogs.Build(scene.Root, match);
        scene.Root.AddChild(table);
        var mapOnHoverInformationView = new MapOnHoverInformationViewController { gameInputViewController = fingers };
        scene.Root.AddChild(new SceneObject("Touch", fingers, mapOnHoverInformationView));
    }
}
