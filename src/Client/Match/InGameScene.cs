/*
 * Puts together the objects of a match and links them by their fields. Build creates the camera,
 * the match controller and its music; LayTable later adds the effects, the HUD, the dialogs and
 * the input, and it relies on the camera that Build stored in the match.
 */
namespace EmberAndOath.Client;

/// <summary>Builds the scene of a match. <see cref="GameViewController"/> then loads the map, which is a scene of its own.</summary>
public static class InGameScene
{
    public static void Build(Scene scene)
    {
        CameraController camera = CameraController.Build();
        scene.Root.AddChild(camera.SceneObject);
        var match = new GameViewController { cameraController = camera };
        // The music and the match refer to each other, so the match is created first, and both
        // links are set before the two enter the scene.
        match.gameMusicController = new GameMusicController { gameViewController = match };
        scene.Root.AddChild(new SceneObject("Match", match, match.gameMusicController));
    }

    /// <summary>Builds all panels, dialogs and tools of a match for one <see cref="MatchTable"/>.</summary>
    public static void LayTable(SceneObject table, GameViewController match)
    {
        CameraController camera = match.cameraController;
        // The camera and the match share this one balloon.
        camera.mapBalloonHelpViewController = match.mapBalloonHelpViewController = new MapBalloonHelpViewController { cameraController = camera };
        camera.mapBalloonPingHelpViewController = new MapBalloonPingHelpViewController { cameraController = camera };
        match.explosionPoolController = new ExplosionPoolController();
        table.AddChild(new SceneObject(
            "Map effects", camera.mapBalloonHelpViewController, camera.mapBalloonPingHelpViewController, match.explosionPoolController));
        // The HUD and the dialogs are given the match only after its balloon and explosion fields
        // are filled.
        MatchHud.Build(table, match);
        MatchDialogs.Build(table, match);

        var input = new GameInputViewController { gameViewController = match, cameraController = camera };
        var mapOnHoverInformationView = new MapOnHoverInformationViewController { gameInputViewController = input };
        table.AddChild(new SceneObject("Touch", input, mapOnHoverInformationView));
    }
}
