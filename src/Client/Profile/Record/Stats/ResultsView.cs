/*
 * Shows a player's ranked results as a heading row, a strip of five figures and details that
 * unfold below. The totals and the position are filled separately: Show sets four figures and the
 * details, while the position goes through ShowPositionLoading and then ShowPosition. ShowEmpty
 * covers both parts, so nothing needs to be called after it.
 */
namespace EmberAndOath.Client;

/// <summary>A player's results, either of all time or of one season: five figures, and details that can be unfolded.</summary>
public sealed class ResultsView
{
    public readonly Figure positionLabel = new(LocKey.POSITION) { TextColor = Palette.BRASS.Bright }, pointsLabel = new(LocKey.TROPHIES);
    public readonly Figure winsLabel = StatFigures.Wins(), lossesLabel = StatFigures.Losses(), longestWinStreakLabel = StatFigures.Streak();
    public readonly AdvancedStatsView advancedStatsView = new();
    public readonly RoundButton detailsButton = new() { Symbol = "Down", Radius = 46 };

    /// <summary>Contains all widgets. It gets higher when the details are unfolded.</summary>
    public readonly Column column;

    private readonly BusyFlames positionSpinner = new() { Place = Place.At(Spot.TOP, 0, 20), Active = false };

    /// <param name="selector">Stands beside the heading, to choose one of several seasons.</param>
    public ResultsView(LocKey title, Selector? selector = null)
    {
        var heading = new Heading { Text = Localization.Say(title), Width = 0, Grow = 1 };
        // With a selector, the heading and the divider share the remaining width as 1 to 0.85,
        // with the selector between them. Without one, the heading takes all of it.
        Widget[] head = selector is null ? [heading] : [heading, selector, new Divider { Width = 0, Grow = 0.85f }];
        positionLabel.AddChild(positionSpinner);
        column = new Column
        {
            Spacing = 28, Across = Align.STRETCH,
            Children =
            [
                new Row { Height = 112, Spacing = 36, Padding = new Edges(0, 0, 8, 0), Children = [.. head, detailsButton] },
                new FigureStrip(positionLabel, pointsLabel, winsLabel, lossesLabel, longestWinStreakLabel),
                advancedStatsView,
            ],
        };
        detailsButton.onClick += ButtonClick_ToggleAdvancedStats;
    }

    /// <summary>
    /// Leaves the position figure alone, because RankedResults isn't asked for it here.
    /// </summary>
    public void Show(RankedResults results)
    {
        // Wins are added up over the three kinds of battle: 10, 4 and 6 give 20.
        winsLabel.Number = results.BattleWins + results.TeamBattleWins + results.SoloBattleWins;
        lossesLabel.Number = results.BattleLosses + results.TeamBattleLosses + results.SoloBattleLosses;
        // Streaks can't be added up like wins, since each belongs to one kind of battle. The
        // longest counts: 5, 8 and 3 give 8.
        longestWinStreakLabel.Number =
            Math.Max(results.battleLongestWinStreak, Math.Max(results.teamBattleLongestWinStreak, results.soloBattleLongestWinStreak));
        pointsLabel.Value = StatFigures.Trophies(results.points);
        advancedStatsView.Set(results);
    }

    public void ShowEmpty()
    {
        foreach (Figure figure in (Figure[])[winsLabel, lossesLabel, longestWinStreakLabel, pointsLabel])
            figure.Value = StatFigures.NOTHING;
        advancedStatsView.SetEmpty();
        ShowNoPosition();
    }

    /// <summary>
    /// Blanks the number while the spinner turns. ShowPosition or ShowNoPosition must follow, as
    /// only they stop the spinner.
    /// </summary>
    public void ShowPositionLoading()
    {
        positionLabel.Value = "";
        positionSpinner.Active = true;
    }

    /// <param name="position">Counted from 0; negative if the player isn't ranked.</param>
    public void ShowPosition(long position)
    {
        // Position 0 is shown as 1, and -1 as "--".
        positionLabel.Value = position < 0 ? StatFigures.NOTHING : Formats.Number(position + 1);
        positionSpinner.Active = false;
    }

    public void ShowNoPosition() => ShowPosition(-1);

    public void HideDetails()
    {
        advancedStatsView.HideImmediate();
        detailsButton.Symbol = "Down";
    }

    public void ButtonClick_ToggleAdvancedStats()
    {
        advancedStatsView.Toggle();
        // Read after the toggle, so the arrow matches the new state.
        detailsButton.Symbol = advancedStatsView.IsShown ? "Up" : "Down";
    }
}
