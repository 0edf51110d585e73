/*
 * Builds the shared services as a start of the game does and checks them after a few steps, once
 * across a change of scenes and once with a folder that can't be written to.
 */
namespace EmberAndOath.Client.Tests;

public sealed class StartSceneTests
{
    [Fact]
    public void Every_shared_service_is_there_and_stays_when_scenes_change()
    {
        Localization.GetLanguageStrings(Language.EN);   // what is wrong with the languages is told elsewhere
        var stage = new TestStage();
        StartScene.BuildServices(Scenes.Active.Root);
        // The menu is loaded and unloaded at once, so a service that belonged to it would be gone
        // below.
        Scenes.Unload(Scenes.Load(Constants.MENU_SCENE, _ => { }));
        stage.Step(3);

        Assert.True(EventsManager.HasInstance && InformationController.HasInstance && ResourcesController.HasInstance
            && SoundController.HasInstance && GameConsole.HasInstance && UIManager.HasInstance);
        Assert.True(FirebaseManager.Instance is { Initialized: true, Failed: false });
        Assert.True(Scenes.FindFirst<GamingServicesController>()!.Initialized);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_first_start_with_nowhere_to_write_says_so_and_goes_on()
    {
        using var stage = new TestStage();
        // A file stands where a folder is needed, so "home" can't be created beneath it.
        string file = Path.Combine(Folders.Persistent, "no folder");
        File.WriteAllText(file, "");
        Folders.Persistent = Path.Combine(file, "home");
        StartScene.BuildServices(Scenes.Active.Root);
        string expected = Localization.Say(LocKey.ERROR_STORAGE_UNAVAILABLE);
        stage.Step(3);

        Assert.Equal(expected, Scenes.FindFirst<AlertView>()!.content.Text);
        // This also passes without errors; it only forbids errors about anything else than saving.
        Assert.All(stage.Errors, error => Assert.Contains("can't be saved", error));
    }
}
