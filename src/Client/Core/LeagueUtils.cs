namespace EmberAndOath.Client;

/// <summary>Leagues count from 0. Who isn't in one yet is in training, which is -1.</summary>
public static class LeagueUtils
{
    public static string GetLeagueName(int league) =>
        league < 0 ? Localization.LocalizeKey(LocKey.TRAINING) : $"{Localization.LocalizeKey(LocKey.LEAGUE)} {league + 1}";

    public static Sprite? GetLeagueIcon(int league) =>
        ResourcesController.Instance.GetSprite(ResourcesController.MEDAL_SPRITES, league < 0 ? "Medal_Training" : $"Medal_{league}");
}
