namespace EmberAndOath.Client;

/// <summary>The time that is left, as every screen writes it.</summary>
public static class Countdown
{
    /// <summary>"2d 4h". Needs <see cref="Localization.Prepare"/> before it goes on a label.</summary>
    public static string Plain(int seconds) =>
        StringUtils.GetTimeString(TimeSpan.FromSeconds(seconds), showZeros: true, spaces: Localization.SelectedLanguageCursive);
}
