/*
 * Changes to an empty match scene that doesn't call FinishedLoading, so the doors stay closed
 * behind the loading tip.
 */
namespace EmberAndOath.Client;

internal static class SceneChangeSamples
{
    [Sample]
    public static void OnTheWayToAMatch(TestStage stage)
    {
        StartScene.BuildServices(Scenes.Active.Root);
        Scenes.Define(Constants.GAME_SCENE, _ => { });
        ChangeSceneController.Instance.ChangeScene(Constants.GAME_SCENE, null, null);
    }
}
