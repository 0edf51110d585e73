namespace EmberAndOath.Client.Tests;

/// <summary>A player passes the challenge if he survives its rounds. The general tells him the result.</summary>
public sealed class ChallengeTests : IDisposable
{
    private readonly MatchStage stage;

    public ChallengeTests()
    {
        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        settings.slotInfos[0].slotState = SlotState.HUMAN;
        stage = new MatchStage();
        stage.Begin(settings, context: GameContext.CHALLENGE);
        Assert.True(stage.Hand.WaitForTurn());
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(true, LocKey.CHALLENGE_STALINGRAD_COMPLETE_DESCRIPTION)]
    [InlineData(false, LocKey.CHALLENGE_STALINGRAD_FAILED_DESCRIPTION)]
    public void The_general_has_the_right_word_for_the_end(bool isPassed, LocKey word)
    {
        Game game = stage.Game;
        game.AttackRoundNumber = 10;
        List<PlayerAction> round = [.. game.Players.Select(player => new EndTurnAction(player.UserId, false))];
        if (!isPassed)
        {
            game.Players.Skip(2).ToList().ForEach(player => player.SetPlayerLost(LostReason.LOST_REASON_KILLED));
            round = [new SurrenderAction(1)];
        }

        stage.Match.SimulateRound(round);
        stage.StepUntil(() => game.Finished && stage.Match.Queue.Count == 0);
        IEnumerable<GuideView> speakers = Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<GuideView>());
        Assert.Contains(Localization.Say(word), speakers.Select(view => view.textLabel.Text));
        Assert.Equal(isPassed, PersistentData.GetBool(Variables.CHALLENGE_PASSED, false));

        Signal clicked = GeneralViewController.Instance.GeneralClicked;
        Assert.Equal(1, clicked.Count);
        stage.Leave();
        Assert.Equal(0, clicked.Count);
        Assert.Empty(stage.Errors);
    }
}
