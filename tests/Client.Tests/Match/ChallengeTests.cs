/*
 * Plays the built-in challenge on a MatchStage and checks its goal, its closing words and the
 * stored result. The constructor reads the match text, begins the stage with it and waits for the
 * player's turn, so a test can act at once. xUnit builds a new instance for each case, and Dispose
 * ends the stage that belongs to it.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>A player passes the challenge if he survives its rounds. The general tells him the result.</summary>
public sealed class ChallengeTests : IDisposable
{
    private readonly MatchStage stage;

    public ChallengeTests()
    {
        string json = BuiltInMatch.ReadText("challenge_0");
        stage = new MatchStage();
        // The same text is used twice: its gameSettings configure the stage, and the whole of it
        // is the match to load.
        stage.Begin(RulesJson.Read<Game>(json).gameSettings, gameJson: json, context: GameContext.CHALLENGE);
        Assert.True(stage.Hand.WaitForTurn());
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_goal_can_be_read_again_during_the_match()
    {
        HotkeysController.Instance.OnShowObjectives.Invoke();
        stage.Step(8);
        Assert.True(Eyes.Shows(Localization.Say(LocKey.CHALLENGE_STALINGRAD_OBJECTIVE)));

        stage.Match.ButtonClick_NormalMode();
        Assert.IsType<PlaceTroopTool>(stage.Match.ActiveTool);
    }

    [Theory]
    [InlineData(0, LocKey.CHALLENGE_STALINGRAD_OBJECTIVE)]
    [InlineData(1, LocKey.GAME_SETTINGS_DESTROY_ENEMIES)]
    public void Only_the_player_has_to_hold_out(int seat, LocKey goal)
    {
        stage.Match.gameOverViewController.ShowObjective(stage.Game.Players[seat]);
        stage.Step(4);
        Assert.True(Eyes.Shows(Localization.Say(goal)));
    }

    [Theory]
    [InlineData(true, LocKey.CHALLENGE_STALINGRAD_COMPLETE_DESCRIPTION)]
    [InlineData(false, LocKey.CHALLENGE_STALINGRAD_FAILED_DESCRIPTION)]
    public void The_general_has_the_right_word_for_the_end(bool isPassed, LocKey word)
    {
        Game game = stage.Game;
        game.AttackRoundNumber = 10;
        List<PlayerAction> round = [.. game.Players.Select(player => new EndTurnAction(player.UserId, false))];
        // The surrender goes in front of the end-turn actions, so it is already in the round when
        // they are reached.
        if (!isPassed)
            round.Insert(0, new SurrenderAction(1));

        stage.Match.SimulateRound(round);
        stage.StepUntil(() => game.Finished && GeneralViewController.Instance.IsVisible());
        IEnumerable<GuideView> speakers = Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<GuideView>());
        Assert.Contains(Localization.Say(word), speakers.Select(view => view.textLabel.Text));
        Assert.Equal(isPassed, PersistentData.GetBool(Variables.CHALLENGE_PASSED, false));

        // The signal is kept before leaving, so that its listeners can be counted afterwards: one
        // during the match, none once it is left.
        Signal clicked = GeneralViewController.Instance.GeneralClicked;
        Assert.Equal(1, clicked.Count);
        stage.Leave();
        Assert.Equal(0, clicked.Count);
        Assert.Empty(stage.Errors);
    }
}
