/*
 * Shows the console after a few commands, and with more output than it keeps; Full continues from
 * InUse.
 */
namespace EmberAndOath.Client;

internal static class ConsoleSamples
{
    /// <summary>
    /// Includes a name that isn't among the built-in commands, and a line without a slash whose
    /// tags ConsoleOutput shows as plain text.
    /// </summary>
    private static readonly string[] LINES =
        ["/help timeOffset", "/echo \"Hold the line\"", "/resetTimeOffset", "/timeOffset 0h", "/march", "just a note with <b>tags</b>"];

    [Sample]
    public static void InUse(TestStage stage)
    {
        var console = new GameConsole { Enabled = true };
        Scenes.Add(new SceneObject("Console", console));
        stage.Step();
        console.Open();
        foreach (string line in LINES)
            console.Run(line);
        stage.Step(30);
        // Of the built-in names, only timeOffset begins like this.
        stage.Type("/time");
        stage.Press(Key.TAB);
    }

    [Sample]
    public static void Full(TestStage stage)
    {
        InUse(stage);
        // The 330 repeats of 25 characters make 8250, and tags and line breaks add 43 for each of
        // the 60 lines. That exceeds the 10000 characters of ConsoleOutput, so the oldest lines
        // drop out.
        for (int i = 0; i < 60; i++)
            GameConsole.Instance.Log($"{i}: {string.Concat(Enumerable.Repeat("a long line that goes on ", i % 12))}");
    }
}
