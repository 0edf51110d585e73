namespace EmberAndOath.Client;

/// <summary>The figures by which a career is told, each in its own colour wherever it stands.</summary>
public static class StatFigures
{
    public const string NOTHING = "--";

    public static Figure Wins() => new(LocKey.WINS) { TextColor = Palette.VERDIGRIS.Light };

    public static Figure Losses() => new(LocKey.LOSSES) { TextColor = Palette.WAX.Light };

    public static Figure Streak() => new(LocKey.PROFILE_LONGEST_WIN_STREAK);

    public static string Trophies(int points) => $"<sprite name=\"trophy\"> {Formats.Number(points)}";
}
