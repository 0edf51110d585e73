namespace EmberAndOath.Playthrough;

/// <summary>Lines by which a game tells its <see cref="Performance"/> what is to happen next.</summary>
internal static class Cue
{
    /// <summary>With a player's number and a method: start another game.</summary>
    public const string JOIN = "#join";

    /// <summary>With a method: start this game again when it has ended.</summary>
    public const string RESTART = "#restart";

    /// <summary>With a method: kill this game, and start it again.</summary>
    public const string CUT_POWER = "#cut-power";

    /// <summary>This player has nothing more to do. The game stays until its input is closed.</summary>
    public const string DONE = "#done";

    public static void Give(string cue, string values = "") => Console.WriteLine($"{cue} {values}".Trim());
}
