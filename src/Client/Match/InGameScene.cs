namespace EmberAndOath.Client;

/// <summary>Builds the scene of a match. <see cref="GameViewController"/> then loads the map, which is a scene of its own.</summary>
public static class InGameScene
{
    public static void Build(Scene scene)
    {
        var balloon = new MapBalloonHelpViewController();
        var ping = new MapBalloonPingHelpViewController();
        var explosions = new ExplosionPoolController();
        CameraController camera = CameraController.Build();
        camera.mapBalloonHelpViewController = balloon;
        camera.mapBalloonPingHelpViewController = ping;
        scene.Root.AddChild(camera.SceneObject);
        scene.Root.AddChild(new SceneObject("Map effects", balloon, ping, explosions));

        var match = new GameViewController
        {
            cameraController = camera, mapBalloonHelpViewController = balloon, explosionPoolController = explosions,
        };
        match.gameMusicController = new GameMusicController { gameViewController = match };
        var matchObject = new SceneObject("Match", match, match.gameMusicController);
        MatchHud.Build(scene.Root, match);
        MatchDialogs.Build(scene.Root, match);
        scene.Root.AddChild(matchObject);   // the match wakes now, when all its panels are there

        var input = new GameInputViewController { gameViewController = match, cameraController = camera };
        var mapOnHoverInformationView = new MapOnHoverInformationViewController { gameInputViewController = input };
        scene.Root.AddChild(new SceneObject("Touch", input, mapOnHoverInformationView));
    }
}
