namespace EmberAndOath.Client.Tests;

internal static class RealTime
{
    private const int MOST_STEPS = 4000;

    /// <summary>
    /// Like <see cref="Hands.StepUntil"/>, but with long frames, so that whole rounds pass quickly. If it fails, it says what is on the screen.
    /// </summary>
    public static void WaitUntil(this TestStage stage, Func<bool> condition)
    {
        for (int steps = MOST_STEPS; steps > 0; steps--)
        {
            if (condition())
                return;
            Thread.Sleep(1);
            stage.Step(seconds: 0.1);
        }

        IEnumerable<string> texts = Eyes.All<Label>().Select(label => label.Text);
        throw new TimeoutException($"On the screen: {string.Join(" | ", texts)}\nErrors: {string.Join('\n', stage.Errors)}");
    }
}
