namespace EmberAndOath.Client;

/// <summary>Leagues count from 0. A player who isn't in one yet is in training, which is -1.</summary>
public static class LeagueUtils
{
    public static string GetLeagueName(int league) =>
        league < 0 ? Localization.LocalizeKey(LocKey.TRAINING) : $"{Localization.LocalizeKey(LocKey.LEAGUE)} {league + 1}";

    public static Sprite? GetLeagueIcon(int league) => Artwork.Medal(league < 0 ? null : league);
}
