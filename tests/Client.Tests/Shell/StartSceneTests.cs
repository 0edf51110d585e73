namespace EmberAndOath.Client.Tests;

public sealed class StartSceneTests
{
    [Fact]
    public void Every_shared_service_is_there_and_stays_when_scenes_change()
    {
        Localization.GetLanguageStrings(Language.EN);   // what is wrong with the languages is told elsewhere
        var stage = new TestStage();
        StartScene.BuildServices(Scenes.Active.Root);
        Scenes.Unload(Scenes.Load(Constants.MENU_SCENE, _ => { }));
        stage.Step(3);

        Assert.True(EventsManager.HasInstance && InformationController.HasInstance && ResourcesController.HasInstance
            && SoundController.HasInstance && GameConsole.HasInstance && UIManager.HasInstance);
        Assert.True(FirebaseManager.Instance is { Initialized: true, Failed: false });
        Assert.True(Scenes.FindFirst<GamingServicesController>()!.Initialized);
        Assert.Empty(stage.Errors);
    }
}
