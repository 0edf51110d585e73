namespace EmberAndOath.Client;

/// <summary>Builds the figures that several tabs of the profile show, so that each has the same colour everywhere.</summary>
public static class StatFigures
{
    public const string NOTHING = "--";

    public static Figure Wins() => new(LocKey.WINS) { TextColor = Palette.VERDIGRIS.Light };

    public static Figure Losses() => new(LocKey.LOSSES) { TextColor = Palette.WAX.Light };

    public static Figure Streak() => new(LocKey.PROFILE_LONGEST_WIN_STREAK);

    public static string Trophies(int points) => $"<sprite name=\"trophy\"> {Formats.Number(points)}";
}
