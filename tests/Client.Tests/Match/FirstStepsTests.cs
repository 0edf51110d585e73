/*
 * Plays a first round by hand and checks that a balloon explains each step: placing troops,
 * attacking, ending the turn. A second match on the same stage must then stay silent.
 */
namespace EmberAndOath.Client.Tests;

public class FirstStepsTests
{
    [Fact]
    public void Only_somebodys_first_round_explains_itself()
    {
        using var stage = new MatchStage();
        GameSettings settings = GameSettings.CreateMockGameSettings();
        settings.objectives = false;
        stage.Begin(settings);
        stage.StepUntil(() => IsSaid(LocKey.LOADING_TIP_1));

        stage.Hand.WaitForTurn();
        // The nation needs a neighbour that can be attacked by land, or the second hint could not
        // be followed.
        Nation from = stage.Game.Map.Nations.First(nation => nation.Owner == stage.Hand.Player && nation.ConnectingNations.Exists(stage.Hand.Player.CanAttackNationFromGround));
        stage.Hand.Place(from, PlayerUtils.GetReinforcements(stage.Game, [], stage.Hand.Player.UserId));
        stage.StepUntil(() => IsSaid(LocKey.TUTORIAL_ATTACK));

        stage.Hand.Send(from, from.ConnectingNations.Find(stage.Hand.Player.CanAttackNationFromGround)!, from.Troops);
        stage.StepUntil(() => IsSaid(LocKey.TUTORIAL_END_TURN_1));
        stage.Leave();

        stage.Begin(settings);
        // Waits for the turn first, because the absence of balloons means nothing before the
        // player can act.
        stage.Hand.WaitForTurn();
        Assert.Empty(Said());
        Assert.Empty(stage.Errors);
    }

    private static bool IsSaid(LocKey text) => Said().Contains(Localization.Say(text));

    private static IEnumerable<string> Said() => Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<HelpBalloon>())
        .Where(balloon => balloon.SceneObject.ActiveInHierarchy).Select(balloon => balloon.Text);
}
