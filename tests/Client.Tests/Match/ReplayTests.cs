/*
 * Works a replay by its buttons and compares the shown game with one that the rules alone have
 * played. The constructor opens a replay limited to ROUNDS rounds. StateAt plays the stored rounds
 * up to a position on a fresh game and returns the text that the shown game must match there.
 * RunUntil lets time pass until a condition holds. The other tests look at what pausing, seeking
 * and leaving do to the clock, the camera and the map.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class ReplayTests : IDisposable
{
    private const int ROUNDS = 4;

    private readonly TestStage stage = new();
    private readonly ReplayViewController replay;
    private readonly GameViewController match;

    public ReplayTests()
    {
        replay = WatchingSamples.EnterReplay(stage, rounds: 40, roundLimit: ROUNDS);
        match = Scenes.FindFirst<GameViewController>()!;
    }

    /// <summary>
    /// Judged by the pause button, which is shown while the replay runs.
    /// </summary>
    private bool IsRunning => replay.view.pauseButton.Active;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("")]
    [InlineData("next next previous")]
    [InlineData("play next play previous")]
    [InlineData("next next next next previous previous")]
    public void However_one_seeks_it_ends_as_its_match_did(string steps)
    {
        // Empty entries are dropped, because the last arm of the switch would take them for a step
        // back.
        foreach (string step in steps.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            (step switch { "next" => replay.ButtonClick_NextTurn, "play" => replay.ButtonClick_Play, _ => (Action)replay.ButtonClick_PreviousTurn })();
            // Three seconds of stage time, so that the next button can come while a round is still
            // playing.
            stage.Step(30, 0.1);
        }

        replay.DropdownChange_ChangePlaySpeed(3);
        replay.ButtonClick_Play();
        // The game being finished isn't enough: the replay must also have stopped by itself.
        RunUntil(() => match.Game.Finished && !IsRunning);

        Assert.Equal((StateAt(replay.lastPosition), replay.lastPosition), (match.Game.Write(), replay.currentPosition));
        // One step back and one forward lead to the end again. The second step forward and the
        // play button find nothing left, so neither the state nor the stopped replay may change.
        replay.ButtonClick_PreviousTurn();
        Assert.Equal(StateAt(replay.lastPosition - 1), match.Game.Write());
        replay.ButtonClick_NextTurn();
        replay.ButtonClick_NextTurn();
        replay.ButtonClick_Play();
        Assert.Equal((StateAt(replay.lastPosition), false), (match.Game.Write(), IsRunning));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void It_waits_at_the_start_and_a_pause_between_rounds_calls_off_the_next_one()
    {
        replay.ButtonClick_PreviousTurn();
        stage.Step(60, 0.1);
        Assert.Empty(match.MatchActions);

        replay.ButtonClick_Play();
        // This is the gap between two rounds: the first is over and the second hasn't begun.
        RunUntil(() => replay.currentPosition == 1 && !match.IsSimulating);
        replay.ButtonClick_Pause();
        stage.Step(60, 0.1);
        // The count of 1 shows that the second round was called off. Time keeps its scale of 1
        // here, whereas a pause within a round sets it to 0.
        Assert.Equal((1, 1f), (match.MatchActions.Count, GameTime.Scale));

        replay.ButtonClick_Play();
        // Checked without a step in between, so the button itself must start the second round.
        Assert.Equal(2, match.MatchActions.Count);
    }

    [Fact]
    public void A_step_back_in_the_middle_of_a_conquest_leaves_the_land_to_its_old_owner()
    {
        NationViewController?[] views = match.mapViewController.nationViewControllers;
        replay.ButtonClick_Play();
        // Stops while some territory still has the look of a conquest, which the step back then
        // has to undo.
        RunUntil(() => views.Any(view => LandOf(view!).Material.Look == Looks.CONQUEST));

        replay.ButtonClick_PreviousTurn();
        stage.Step(10, 0.1);

        // Same compares the texture object itself: each territory must wear that of the owner it
        // has in the game now.
        Assert.All(views, view => Assert.Same(view!.GetPlayerTexture(view.Nation!.Owner), LandOf(view).Values.Texture));

        static MeshRenderer LandOf(NationViewController view) => view.SceneObject.GetBelow<NationPartView>()!.meshRenderer;
    }

    [Fact]
    public void The_map_stays_in_place_between_the_rounds()
    {
        replay.ButtonClick_Play();
        stage.Step(30, 0.1);
        // Taken while the first round is already playing, so earlier moves of the camera don't
        // count.
        Vector3 place = match.cameraController.Transform.Position;

        RunUntil(() => replay.currentPosition == 1 && !match.IsSimulating);
        stage.Step(20, 0.1);
        Assert.Equal(place, match.cameraController.Transform.Position);

        replay.ButtonClick_NextTurn();
        stage.Step(20, 0.1);
        Assert.Equal(place, match.cameraController.Transform.Position);
    }

    [Fact]
    public void The_continents_keep_their_tags_while_one_steps_through_the_rounds()
    {
        match.ButtonClick_MapInfo();
        replay.ButtonClick_NextTurn();
        Assert.All(match.mapViewController.continentViewControllers, view => Assert.True(view.continentBonusInfoView!.IsActiveAndEnabled));
    }

    [Theory]
    [InlineData(0, 0.5f)]
    [InlineData(2, 2)]
    [InlineData(4, 1)]
    public void A_frozen_round_takes_a_new_speed_when_it_goes_on(int choice, float speed)
    {
        replay.ButtonClick_Play();
        replay.ButtonClick_Pause();
        replay.DropdownChange_ChangePlaySpeed(choice);
        // A new speed mustn't set a frozen round going; it waits until play is pressed.
        Assert.Equal(0, GameTime.Scale);

        replay.ButtonClick_Play();
        // The count of 1 shows that the round went on where it was and no second one was started.
        Assert.Equal((speed, 1), (GameTime.Scale, match.MatchActions.Count));
    }

    [Theory]
    [InlineData("quit")]
    [InlineData("reset")]
    [InlineData("unload")]
    public void Time_runs_again_however_a_frozen_replay_is_left(string way)
    {
        replay.ButtonClick_Play();
        replay.ButtonClick_Pause();

        (way switch { "quit" => match.Exit.Quit, "reset" => match.Exit.HandleGameReset, _ => (Action)match.SceneObject.Destroy })();
        // A step in which no time passes, so the scale must come back without waiting for anything
        // to run out.
        stage.Step(1, 0);

        Assert.Equal(1, GameTime.Scale);
    }

    /// <summary>
    /// Position 0 is the state before the first round, and position n the state after n rounds. The
    /// rounds are played just as they are stored, without a merge.
    /// </summary>
    private string StateAt(int position)
    {
        Game game = Game.Read(Data.Instance.gameJson!, match.mapViewController.MapData, GameContext.REPLAY);
        foreach (string round in Data.Instance.matchActions!.Take(position))
            RoundPlay.Play(game, RulesJson.Read<List<PlayerAction>>(round));
        return game.Write();
    }

    private void RunUntil(Func<bool> condition)
    {
        // The condition is checked before the first step, so nothing moves if it already holds.
        // 10,000 steps are 1,000 seconds of stage time.
        for (int steps = 0; !condition(); steps++)
        {
            Assert.True(steps < 10_000, "the replay doesn't get on");
            stage.Step(1, 0.1);
        }
    }
}
