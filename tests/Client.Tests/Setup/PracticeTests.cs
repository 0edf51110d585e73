namespace EmberAndOath.Client.Tests;

/// <summary>From the first page into a match against the computer, by taps only.</summary>
public sealed class PracticeTests : IDisposable
{
    private readonly TestStage stage = new();

    public PracticeTests()
    {
        StartScene.BuildServices(Scenes.Active.Root);
        ResourcesController.Instance.LoadImmediateEditor();
        GameScenes.DefineAll();
        RulesHost.Random = new Random(1);
    }

    [Fact]
    public void Two_taps_lead_a_newcomer_into_a_match()
    {
        OpenHome();
        Tap(LocKey.PLAY);
        Tap(LocKey.START);
        Game game = WaitForMatch();

        Assert.Equal(4, game.Players.Count);
        Assert.Equal([("Local", ColorType.BLUE), ("Bellond", ColorType.RED), ("Grimsaw", ColorType.GREEN), ("Wendmore", ColorType.MAGENTA)],
            game.gameSettings.slotInfos.Where(slot => slot.IsTaken).Select(slot => (slot.alias, slot.colorType)));
        Assert.Equal(MapType.CLASSIC_WORLD, game.gameSettings.mapType);
        Assert.Empty(stage.Errors);
    }

    public void Dispose() => stage.Dispose();

    private void OpenHome()
    {
        Scenes.Load(Constants.MENU_OFFLINE_SCENE);
        stage.StepSeconds(1);
    }

    private void Tap(LocKey text) => Tap(
        Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<EmberButton>()).Single(button => button.Text == Localization.LocalizeKey(text)));

    private void Tap(Control control)
    {
        Assert.True(stage.CanClick(control), $"{control} can't be reached");
        stage.Click(control);
        stage.StepSeconds(1);
    }

    private Game WaitForMatch()
    {
        stage.StepUntil(() => Scenes.FindFirst<GameViewController>()?.Game is { Started: true });
        return Scenes.FindFirst<GameViewController>()!.Game;
    }
}
