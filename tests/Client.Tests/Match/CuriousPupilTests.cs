/*
 * Follows the tutorial or a training lesson up to a chosen point, then does something the lesson
 * did not ask for. SamplePupil.FollowUntil obeys the lesson until its condition holds; after that
 * the test presses keys or buttons itself and lets time pass on the shared stage. Dispose also
 * checks that the stage has recorded no errors, so this holds for each test here.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

/// <summary>What a pupil finds who looks around before he does what the lesson asks for.</summary>
public sealed class CuriousPupilTests : IDisposable
{
    private readonly TestStage stage = new(1920, 1080);

    public void Dispose()
    {
        // The using statement disposes the stage even when the check for errors fails.
        using (stage)
            Assert.Empty(stage.Errors);
    }

    [Fact]
    public void The_objective_stays_until_it_has_been_read()
    {
        SamplePupil pupil = SamplePupil.BeginTutorial(stage);
        pupil.FollowUntil(_ => pupil.Match.ObjectiveInfoMode);
        // Time passes without any input: the objective must not close by itself, nor may the
        // general talk over it. He comes back only after Escape.
        stage.Step(100, seconds: 0.2);
        Assert.True(pupil.Match.ObjectiveInfoMode && !GeneralViewController.Instance.IsVisible());

        stage.Press(Key.ESCAPE);
        Assert.False(pupil.Match.ObjectiveInfoMode);
        stage.StepUntil(GeneralViewController.Instance.IsVisible);
    }

    [Fact]
    public void The_back_key_closes_what_he_has_opened_to_read()
    {
        SamplePupil pupil = SamplePupil.BeginTutorial(stage);
        pupil.FollowUntil(_ => pupil.Match.ActiveTool is PlaceTroopTutorialTool { Step: not null });
        // The tutorial's tool is also a PlaceTroopTool, so the plate can be reached through that
        // type.
        ReinforcementPlate plate = ((PlaceTroopTool)pupil.Match.ActiveTool!).breakdown;
        stage.Press(plate.breakdownButton);
        Assert.True(plate.IsShown);
        stage.Press(Key.ESCAPE);
        Assert.False(plate.IsShown);

        pupil.Match.ButtonClick_MapInfo();
        stage.Press(Key.ESCAPE);
        Assert.False(pupil.Match.MapInfoMode);

        // Nothing is left to close, and during the guided lesson this must not open the menu
        // instead.
        stage.Press(Key.ESCAPE);
        Assert.False(pupil.Match.IsPresentingModal());

        // Switched on only now, so the panel is not in the way earlier; the pupil then goes on to
        // the third round to meet it.
        SettingsController.StartTurnAnimation = true;
        StartTurnViewController panel = pupil.Match.startTurnViewController;
        pupil.FollowUntil(_ => panel.IsOpen && pupil.Match.Game.RoundNumber == 3);
        stage.Press(Key.ESCAPE);
        stage.StepUntil(() => !panel.IsOpen);
    }

    [Fact]
    public void He_sees_the_seal_while_the_general_speaks_of_it_but_cant_press_it_yet()
    {
        SamplePupil pupil = SamplePupil.BeginTutorial(stage);
        pupil.FollowUntil(_ => pupil.Step is TutorialExplanationNode { explanationKey: LocKey.TUTORIAL_11_CONFIRM_ACTIONS });
        // Both must hold at once: the general is speaking and the button is on the screen.
        stage.StepUntil(() => GeneralViewController.Instance.IsVisible() && pupil.Match.endTurnButton.SceneObject.ActiveInHierarchy);

        // The press must have no effect, which the unchanged round and the absence of a simulation
        // show a second later.
        pupil.Match.endTurnButton.Submit();
        stage.StepSeconds(1);
        Assert.Equal(1, pupil.Match.Game.RoundNumber);
        Assert.False(pupil.Match.IsSimulating);
    }

    [Fact]
    public void The_hand_points_the_way_to_a_territory_that_he_has_dragged_out_of_sight()
    {
        SamplePupil pupil = SamplePupil.BeginTutorial(stage);
        pupil.FollowUntil(_ => pupil.Step is TutorialAttackNode && HandIndicatorViewController.Instance.IsOpen());
        CameraController camera = pupil.Match.cameraController;
        // Magnified and dragged 1900 pixels to the left, the land ends up beyond the left edge.
        // The hand can't point at it there, so its tip must stay within 50 pixels of that edge.
        camera.Magnify(Vector2.Zero, 3);
        camera.Drag(new Vector2(1900, 500), new Vector2(0, 500));
        stage.StepSeconds(1);
        Assert.True(pupil.FindLand(((TutorialAttackNode)pupil.Step!).attackFrom).Right < 0);
        Assert.InRange(HandIndicatorViewController.Instance.Tip.X, 0, 50);
    }

    [Fact]
    public void The_hand_on_the_panel_of_a_round_goes_while_he_looks_into_the_menu()
    {
        SamplePupil pupil = SamplePupil.BeginTutorial(stage);
        SettingsController.StartTurnAnimation = true;
        pupil.FollowUntil(_ => pupil.Match.startTurnViewController.IsOpen);
        stage.StepSeconds(2);
        // The general is sent away first, and the hand then has three seconds to appear. Only when
        // it is surely there do its disappearance and return say something about the menu.
        GeneralViewController.Instance.Hide();
        stage.StepSeconds(3);
        Assert.True(HandIndicatorViewController.Instance.IsOpen());
        pupil.Match.ButtonClick_Settings();
        stage.StepSeconds(1);
        Assert.False(HandIndicatorViewController.Instance.IsOpen());
        pupil.Match.gameMenuViewController.Close();
        stage.StepSeconds(1);
        Assert.True(HandIndicatorViewController.Instance.IsOpen());
    }

    [Fact]
    public void Where_he_plays_freely_the_back_key_does_the_same_as_in_other_matches()
    {
        SamplePupil pupil = SamplePupil.BeginTraining(stage, 0, TutorialViewController.VARIANT_12);
        pupil.Match.Game.GetLocalPlayer()!.Energy = 0;
        // In a step that leaves the player free, Escape opens the menu, which it doesn't do in the
        // guided part.
        pupil.FollowUntil(_ => pupil.Step is TutorialSelectCardNode { LeavesPlayerFree: true });
        stage.StepSeconds(1);
        stage.Press(Key.ESCAPE);
        Assert.True(pupil.Match.gameMenuViewController.IsOpen());
    }

    [Fact]
    public void Orders_that_the_lesson_needs_have_grey_buttons()
    {
        SamplePupil pupil = SamplePupil.BeginTutorial(stage);
        pupil.FollowUntil(_ => pupil.Step is TutorialAttackNode);
        pupil.Match.turnActionListViewController.Show();
        stage.StepSeconds(1);
        // Single also checks that the list holds exactly one order.
        PlayerActionListItem order = Eyes.All<PlayerActionListItem>().Single();
        order.ButtonClick_SelectAction();
        stage.StepSeconds(1);
        // Comparing with four values checks the number of buttons as well: none may be missing,
        // and none may be usable.
        Assert.Equal([false, false, false, false], Eyes.All<EmberButton>(order).Select(button => button.CanBeUsed));

        pupil.FollowUntil(_ => pupil.OpenWheel != null);
        Assert.False(pupil.OpenWheel!.cancelButton.CanBeUsed);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_card_can_be_read_before_it_is_picked(bool isHexagonal)
    {
        // Set before the tutorial begins, so that the match starts with the chosen look.
        SettingsController.NewInGameUI = isHexagonal;
        SamplePupil pupil = SamplePupil.BeginTutorial(stage);
        pupil.FollowUntil(_ => pupil.Step is TutorialSelectCardNode && HandIndicatorViewController.Instance.IsOpen());
        CardDeckItem card = pupil.Match.CardDeckView.GetCardDeckItemFor(CardType.AIR_RAID)!;
        stage.Press(card.infoButton);
        var page = Screens.Get<InGameCardInfoViewController>();
        Assert.True(page.IsOpen());

        stage.StepSeconds(1);
        stage.Press(Key.ESCAPE);
        // Once the page is closed, the hand must point again. Having read the card must not count
        // as picking it, so no CardTool, nor a type derived from it, may be active.
        stage.StepUntil(HandIndicatorViewController.Instance.IsOpen);
        Assert.IsNotType<CardTool>(pupil.Match.ActiveTool, exactMatch: false);

        stage.Press(card.UseCardButton);
        stage.StepUntil(() => pupil.Match.ActiveTool is AirStrikeTutorialTool { Step: not null });
        // Once the card is picked, the lesson needs it, so it can be put back neither with the
        // tool's cancel button nor with the one on the card.
        Assert.False(((MapCardTool)pupil.Match.ActiveTool!).toolView.cancelButton.CanBeUsed);
        Assert.DoesNotContain(Eyes.All<RoundButton>(card), button => button.Symbol == "Close" && button.CanBeUsed);
    }
}
