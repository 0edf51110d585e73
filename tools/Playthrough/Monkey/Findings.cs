using System.Text.RegularExpressions;

namespace EmberAndOath.Playthrough;

/// <summary>
/// Watches the monkey's game for errors, and for waits and screens that never end. Prints each finding once, with the steps before it.
/// </summary>
internal sealed partial class Findings
{
    private const float LONGEST_WAIT = 90;
    private const int STEPS_TOLD = 14, LINES_TOLD = 9, STEPS_ON_ONE_SCREEN = 500;

    private readonly LiveGame game;
    private readonly bool expectsTrouble;
    private readonly Queue<string> steps = [];
    private readonly HashSet<string> found = [];
    private float freeAt = GameTime.RealNow;
    private (string Shown, int Steps) screen = ("", 0);

    /// <param name="expectsTrouble">True if the server causes errors on purpose, which the game logs. Then only exceptions count.</param>
    public Findings(LiveGame game, bool expectsTrouble)
    {
        this.game = game;
        this.expectsTrouble = expectsTrouble;
        game.Log.OnError = Judge;
        game.Log.ExpectError("Failed to show ad");   // it was closed early
        game.Log.ExpectError("Fair Nations Give Out");   // some maps can't be dealt fairly among two; the last deal stands
        game.Log.ExpectError("ClanServiceResult enum has unlocalized keys");   // only the server knows that a clan is full, or a request too early
    }

    public int Count => found.Count;

    /// <summary>True if the game can't go on.</summary>
    public bool IsStuck { get; private set; }

    private static bool IsLocked =>
        SpinnerViewController.Instance.IsOpen || CustomInputModule.Instance.blockAllInput || Scenes.FindFirst<Doors>() != null;

    public void Remember(string step)
    {
        steps.Enqueue(step);
        if (steps.Count > STEPS_TOLD)
            steps.Dequeue();
    }

    /// <summary>To be called after each step.</summary>
    public void Look()
    {
        if (!IsLocked || AlertViewController.Instance.IsOpen())
            freeAt = GameTime.RealNow;
        string shown = string.Join(' ', Eyes.All<View>().Select(view => view.GetType().Name).Distinct());
        screen = (shown, shown == screen.Shown ? screen.Steps + 1 : 0);

        if (GameTime.RealNow - freeAt > LONGEST_WAIT)
            GiveUp($"A spinner, a lock or the doors stay over: {shown}");
        else if (screen.Steps > STEPS_ON_ONE_SCREEN)
            GiveUp($"No click or key leaves: {shown}");
    }

    private void GiveUp(string finding)
    {
        IsStuck = true;
        UIFocusController focus = UIFocusController.Instance;
        Tell($"{finding}\nthe back key goes to {(focus.BackEnabled ? focus.GetLastNavigatable()?.GetType().Name : null) ?? "nobody"}");
    }

    private void Judge(string error)
    {
        if (!expectsTrouble || error.Contains("\n   at "))
            Tell(error);
    }

    private void Tell(string finding)
    {
        string[] lines = [.. finding.Split('\n').Take(LINES_TOLD)];
        if (!found.Add(Digits().Replace(string.Concat(lines.Take(2)), "")))
            return;

        Console.WriteLine($"  FOUND {string.Join("\n    ", lines)}");
        Console.WriteLine($"    after {string.Join("; ", steps)}");
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
