namespace EmberAndOath.Client;

/// <summary>The scenes that are loaded over the start scene, by name.</summary>
public static class GameScenes
{
    public static void DefineAll()
    {
        Scenes.Define(Constants.MENU_SCENE, MenuScene.Build);
        Scenes.Define(Constants.MENU_OFFLINE_SCENE, OfflineMenuScene.Build);
        Scenes.Define(Constants.GAME_SCENE, InGameScene.Build);
        Scenes.Define(Constants.CASUAL_GAME_SCENE, CasualGameScene.Build);
        BuiltInMaps.Define();
        CasualMaps.Define();
    }
}
