/*
 * Draws one season as a league medal on a wreath, with a strip of four figures below. The widgets
 * are made once in the constructor, and Show fills them again for each season that
 * LegacySeasonsView selects.
 */
namespace EmberAndOath.Client;

/// <summary>A player's results in one season of the former ranking.</summary>
public sealed class LegacySeasonView : Widget
{
    private readonly Medal leagueIcon = new() { Place = Place.Centre(520, 520) };
    private readonly Figure pointsLabel = new(LocKey.TROPHIES), winsLabel = StatFigures.Wins(), lossesLabel = StatFigures.Losses();
    private readonly Figure longestWinStreakLabel = StatFigures.Streak();

    public LegacySeasonView() => Children =
    [
        new Stage
        {
            // Leaves 340 free for the strip of figures, which takes 210 and an offset of 50.
            Tone = StageTone.PLUM, LightAt = new(0.5f, 0.5f), Place = Place.Fill(0, 0, 0, 340),
            Children =
            [
                new WoodcutImage { Outline = LargeShapes.WREATH, Tones = WoodcutImage.GOLD, Place = Place.Centre(940, 940) },
                leagueIcon,
            ],
        },
        new FigureStrip(pointsLabel, winsLabel, lossesLabel, longestWinStreakLabel) { Place = Place.Bottom(210, 0, 50) },
    ];

    /// <summary>
    /// Overwrites the medal and all four figures, so nothing of the season shown before remains.
    /// </summary>
    public void Show(LegacyUserSeason season)
    {
        leagueIcon.Sprite = LeagueUtils.GetLeagueIcon(season.league);
        pointsLabel.Value = StatFigures.Trophies(season.points);
        winsLabel.Number = season.wins;
        lossesLabel.Number = season.losses;
        longestWinStreakLabel.Number = season.longestWinStreak;
    }
}
