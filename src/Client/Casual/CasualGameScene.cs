/*
 * Creates the camera, the HUD, the hint, the touch input and the two view controllers, hands them
 * to each other, and hangs them into the scene. The references are set before the objects join the
 * scene, so that their life cycle methods find them filled.
 */
namespace EmberAndOath.Client;

/// <summary>Builds the scene of the casual game. The map is a scene of its own, which the game loads.</summary>
public static class CasualGameScene
{
    public static void Build(Scene scene)
    {
        CasualGameAssetHelper assetHelper = CasualGameAssetHelper.SHIPPED;
        CasualCameraController camera = CasualCameraController.Build(assetHelper);
        CasualHud hud = CasualHudLayout.Build(scene.Root);
        CasualHint hint = CasualHint.Build(hud.hintWords);
        var fingers = new CasualGameInputViewController { cameraController = camera, territoryLayer = CasualMaps.TERRITORY_LAYER };
        var game = new CasualGameViewController
        {
            assetHelper = assetHelper, cameraController = camera, gameInputViewController = fingers, hud = hud, hint = hint,
        };
        // The two controllers refer to each other, so the game has to exist before the ending can
        // be given it.
        game.endAnimationViewController = new CasualEndAnimationViewController { gameViewController = game };
        scene.Root.AddChild(camera.SceneObject);
        scene.Root.AddChild(hint.SceneObject);
        scene.Root.AddChild(new SceneObject("Casual game", game));
        scene.Root.AddChild(new SceneObject("Touch", fingers));
        scene.Root.AddChild(new SceneObject("Ending", game.endAnimationViewController));
    }
}
