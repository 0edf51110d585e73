namespace EmberAndOath.Client.Tests;

/// <summary>What a pupil finds who looks around before he does what the lesson asks for.</summary>
public sealed class CuriousPupilTests : IDisposable
{
    private readonly TestStage stage = new(1920, 1080);

    public void Dispose()
    {
        using (stage)
            Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Orders_that_the_lesson_needs_have_grey_buttons()
    {
        SamplePupil pupil = SamplePupil.BeginTutorial(stage);
        pupil.FollowUntil(_ => pupil.Step is TutorialAttackNode);
        pupil.Match.turnActionListViewController.Show();
        stage.StepSeconds(1);
        PlayerActionListItem order = Eyes.All<PlayerActionListItem>().Single();
        order.ButtonClick_SelectAction();
        stage.StepSeconds(1);
        Assert.Equal([false, false, false, false], Eyes.All<EmberButton>(order).Select(button => button.CanBeUsed));

        pupil.FollowUntil(_ => pupil.OpenWheel != null);
        Assert.False(pupil.OpenWheel!.cancelButton.CanBeUsed);
    }
}
