/*
 * Checks how ChangeSceneController moves between scenes: the doors and loading tip that cover the
 * change, queued changes, unloading of pictures, failure and restart. The constructor builds the
 * real services in the start scene and defines small scenes whose root reports that loading is
 * finished. Events from the controller and from Scenes go into one list, so the tests can compare
 * their order. The tests start a change and then step the stage until MainScene has the expected
 * name.
 */
namespace EmberAndOath.Client.Tests;

public sealed class SceneChangeTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly List<string> events = [];

    public SceneChangeTests()
    {
        // The services must exist before the next line can subscribe to the controller.
        StartScene.BuildServices(Scenes.Active.Root);
        ChangeSceneController.Instance.startSceneChange += scene => events.Add($"leaving for {scene}");
        Scenes.Loaded += scene => events.Add($"{scene} loaded");
        foreach (string scene in new[] { Constants.MENU_SCENE, Constants.MENU_OFFLINE_SCENE, Constants.GAME_SCENE })
            Scenes.Define(scene, built => built.Root.AddChild(new SceneObject("Root", new RootScreen())));
    }

    private static ChangeSceneController Controller => ChangeSceneController.Instance;

    private static bool AreDoorsThere => Scenes.FindFirst<Doors>() != null;

    private static bool IsTipThere => Controller.loadingTipViewController.IsOpen();

    [Fact]
    public void The_first_menu_appears_without_doors()
    {
        Controller.ChangeScene(Constants.MENU_SCENE, null, () => events.Add("closed"));
        Assert.False(AreDoorsThere);
        Arrive(Constants.MENU_SCENE);

        // The callback would have added "closed"; it is missing because no doors had to close.
        Assert.Equal(["leaving for Menu", "Menu loaded"], events);
    }

    [Fact]
    public void The_doors_hide_the_change_and_open_when_the_new_scene_is_ready()
    {
        Controller.ChangeScene(Constants.GAME_SCENE, null, () => events.Add("closed"));
        stage.Step(2);
        Assert.True(AreDoorsThere && IsTipThere);
        Arrive(Constants.GAME_SCENE);
        // The doors must have closed before the new scene loads, or the player would see the
        // change.
        Assert.Equal(["leaving for InGame", "closed", "InGame loaded"], events);

        // Gives the doors and the tip time to go after the arrival.
        stage.StepSeconds(1);
        Assert.False(AreDoorsThere || IsTipThere);
    }

    [Fact]
    public void A_second_change_waits_for_the_first_and_both_arrive()
    {
        Controller.ChangeScene(Constants.GAME_SCENE, null, null);
        // Asked for while the first change is under way. The events below show that it begins only
        // after InGame has loaded, so neither is lost.
        Controller.ChangeScene(Constants.MENU_OFFLINE_SCENE, null, null);
        Arrive(Constants.GAME_SCENE);
        Arrive(Constants.MENU_OFFLINE_SCENE);
        stage.StepSeconds(1);

        Assert.Equal(["leaving for InGame", "InGame loaded", "leaving for MenuOffline", "MenuOffline loaded"], events);
        // The start scene stays throughout, while the match is gone once the next scene has
        // arrived.
        Assert.Equal(["Start", "MenuOffline"], Scenes.All.Select(scene => scene.Name));
        Assert.False(AreDoorsThere);
    }

    [Fact]
    public void What_was_shown_about_a_scene_goes_with_it()
    {
        Controller.ChangeScene(Constants.MENU_SCENE, null, null);
        Arrive(Constants.MENU_SCENE);
        Button subject = Scenes.Active.Root.AddChild(new Canvas("Canvas", 0)).AddChild(new Button { Place = Place.Centre(300, 200) });
        AlertViewController.Instance.Ask("Buy it?", () => events.Add("bought"));
        // This second alert has to wait behind the first and adds no view, which is why seven are
        // counted below. After the restart it must not come up either.
        AlertViewController.Instance.Tell("Something else");
        CaptainViewController.Instance.ShowCaptain("This is a button", default, hideOnClick: false, catchClicks: false, showTapToContinue: false);
        GeneralViewController.Instance.ShowGeneral("Press it", hideOnClick: false, catchClicks: false);
        HandIndicatorViewController.Instance.PointFingerOn(subject.SceneObject, HandDirection.LEFT, default, 1, follow: true);
        CutoutViewController.Instance.Show();
        UIBalloonHelpViewController.Instance.Display("A button", subject.Rect, TooltipSide.TOP, default, 0, 0, dismissWithTap: true, onClose: null);
        TooltipViewController.Instance.Open(subject.Rect, new TooltipOption { text = "Press" });
        stage.StepSeconds(1);
        Assert.Equal(7, OpenOverlays().Count());

        Controller.Restart(null);
        stage.StepUntil(() => Controller.MainScene is null);
        stage.StepSeconds(1);
        Assert.Empty(OpenOverlays());
        Assert.Empty(stage.Errors);

        // Overlays live in the start scene, which a restart keeps, so they don't vanish with the
        // scene they were about. Type names make a failure readable.
        static IEnumerable<string> OpenOverlays() => Scenes.All[0].Root.GetAllBelow<View>().Select(view => view.GetType().Name);
    }

    [Fact]
    public void Only_the_pictures_that_the_next_scene_needs_stay_loaded()
    {
        ResourcesController resources = ResourcesController.Instance;
        WaitFor(resources.LoadBaseGraphics());
        // Everything is loaded first, so that the change has something to unload; the flags prove
        // it.
        foreach (string bundle in ResourcesController.ASSET_BUNDLES)
            WaitFor(resources.LoadAssetBundleAsync(bundle));
        Assert.Contains(ResourcesController.FLAG_SPRITES, resources.LoadedSpriteAtlases);

        // The unknown atlas is passed over without stopping the change.
        Controller.ChangeScene(Constants.GAME_SCENE, [new("ui", "ui"), new("medals", "medals"), new("ui", "no such atlas")], null);
        Arrive(Constants.GAME_SCENE);
        // Beyond the two that were asked for, the controller keeps some atlases of its own accord.
        // Both sides are sorted because the order of loading doesn't matter.
        string[] needed = ["medals", "ui", "guides", "map_effects", "backgrounds", .. ResourcesController.FurtherUiSprites];
        Assert.Equal(needed.Order(), resources.LoadedSpriteAtlases.Order());
    }

    [Fact]
    public void A_scene_that_fails_to_load_can_be_tried_again()
    {
        bool isBroken = true;
        Scenes.Define(Constants.GAME_SCENE, (Scene _) =>
        {
            if (isBroken)
                throw new InvalidDataException("A broken match");
        });
        Controller.ChangeScene(Constants.GAME_SCENE, null, null);
        stage.StepUntil(AlertViewController.Instance.IsOpen);
        // The scene is mended before the button is pressed, so the second attempt runs the same
        // builder without the exception.
        isBroken = false;
        stage.StepSeconds(1);
        stage.Click(Scenes.All[0].Root.GetAllBelow<EmberButton>().Single(button => button.Text == "Try again"));

        Arrive(Constants.GAME_SCENE);
    }

    [Fact]
    public void A_restart_leaves_everything_but_the_start_scene()
    {
        Controller.ChangeScene(Constants.MENU_SCENE, null, null);
        Arrive(Constants.MENU_SCENE);
        bool isFinished = false;
        // The start scene has no RootScreen here, so the callback itself must report that loading
        // is finished, or the doors would stay.
        Controller.Restart(() =>
        {
            isFinished = true;
            Controller.FinishedLoading();
        });
        stage.StepUntil(() => isFinished);
        Assert.Null(Controller.MainScene);
        Assert.Single(Scenes.All);

        stage.StepSeconds(1);
        Assert.False(AreDoorsThere);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Waits for the scene's name in MainScene, which is set on arrival and not when the change is
    /// asked for.
    /// </summary>
    private void Arrive(string scene) => stage.StepUntil(() => Controller.MainScene == scene);

    /// <summary>
    /// Sleeps between steps because loading also goes on outside the stage. There is no time limit,
    /// so a routine that never ends hangs the test.
    /// </summary>
    private void WaitFor(Routine routine)
    {
        while (!routine.IsFinished)
        {
            Thread.Sleep(1);
            stage.Step();
        }
    }

    private sealed class RootScreen : Component
    {
        /// <summary>
        /// Reports the new scene as ready, the signal on which the doors open.
        /// </summary>
        protected override void Start() => Controller.FinishedLoading();
    }
}
