/*
 * Shows a heading and a strip with the level and the former wins, losses and longest streak. The
 * widget hides itself through its own Active flag, so its owner can call Show for any player.
 */
namespace EmberAndOath.Client;

/// <summary>The results that an old account has from the former ranking.</summary>
public sealed class LegacyStatsView : Widget
{
    private readonly Figure winsLabel = StatFigures.Wins(), lossesLabel = StatFigures.Losses(), longestWinStreakLabel = StatFigures.Streak();
    private readonly Figure levelLabel = new(LocKey.LEVEL);

    public LegacyStatsView()
    {
        Height = 350;
        Children =
        [
            new Heading { Text = Localization.Say(LocKey.LEGACY_STATS), Place = Place.Top(112) },
            new FigureStrip(levelLabel, winsLabel, lossesLabel, longestWinStreakLabel) { Place = Place.Bottom(210) },
        ];
    }

    /// <summary>Hides if there are no such results.</summary>
    public void Show(StatsInfo stats, bool showsLevel)
    {
        // One result above zero is enough: 0 wins and 3 losses show the block. The level doesn't
        // count, so a level alone leaves it hidden.
        Active = stats.legacyWins > 0 || stats.legacyLosses > 0 || stats.legacyLongestWinStreak > 0;
        winsLabel.Number = stats.legacyWins;
        lossesLabel.Number = stats.legacyLosses;
        longestWinStreakLabel.Number = stats.legacyLongestWinStreak;
        // Hides just the level. The other three figures stay in the strip.
        levelLabel.Active = showsLevel;
        levelLabel.Number = stats.level.Value;
    }
}
