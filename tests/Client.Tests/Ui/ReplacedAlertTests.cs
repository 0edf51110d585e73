/*
 * Checks that a routine waiting for an alert's answer still gets it, and so can finish, when
 * another alert replaces the one it waits for.
 */
using System.Collections;

namespace EmberAndOath.Client.Tests;

public sealed class ReplacedAlertTests : IDisposable
{
    private readonly TestScreens screens = new();

    [Fact]
    public void Whoever_waits_for_an_answer_gets_it_even_if_another_alert_comes_between()
    {
        TestModal owner = screens.AddModal("Guide");
        int attempts = 0;
        bool isOver = false;
        owner.StartRoutine(Guide());
        screens.Stage.StepSeconds(1);
        Assert.True(AlertViewController.Instance.IsOpen());

        AlertViewController.Instance.Tell("Another message");
        // Clicks away whatever alert is open, at most three times, so a failure ends in the
        // assertion and not in an endless loop.
        for (int i = 0; i < 3 && AlertViewController.Instance.IsOpen(); i++)
        {
            screens.Stage.StepSeconds(1);
            screens.Stage.Click(UIManager.Instance.overlayUI.SceneObject.GetBelow<EmberButton>()!);
            screens.Stage.StepSeconds(1);
        }

        Assert.True(isOver, "The guide waits for ever");

        IEnumerator Guide()
        {
            // The first attempt reports an error, which opens the alert; the second passes null,
            // which means success.
            yield return MenuGuide.UntilItSucceeds(owner, done => done(attempts++ == 0 ? LocKey.ERROR_CONNECTION_FAILED : null));
            isOver = true;
        }
    }

    public void Dispose() => screens.Dispose();
}
