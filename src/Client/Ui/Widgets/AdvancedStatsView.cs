namespace EmberAndOath.Client;

/// <summary>A player's results mode by mode, on a sheet that unrolls in the column it stands in.</summary>
public sealed class AdvancedStatsView : Widget
{
    public const float HEIGHT = 760;
    private const string SHOW = "show", HIDE = "hide";

    private readonly Label battleRank1Label = Count(), battleRank2Label = Count(), battleRank3Label = Count(), battleRank4Label = Count();
    private readonly Label battleWinRateLabel = Rate(), battleCurrentWinStreakLabel = Count(), battleLongestWinStreakLabel = Count();
    private readonly Label teamBattleWinLabel = Count(), teamBattleLossLabel = Count(), teamBattleDrawLabel = Count();
    private readonly Label teamBattleWinRateLabel = Rate(), teamCurrentWinStreakLabel = Count(), teamLongestWinStreakLabel = Count();
    private readonly Label soloBattleWinLabel = Count(), soloBattleLossLabel = Count();
    private readonly Label soloBattleWinRateLabel = Rate(), soloCurrentWinStreakLabel = Count(), soloLongestWinStreakLabel = Count();
    private readonly AnimController animController;

    public AdvancedStatsView()
    {
        Column[] modes =
        [
            Mode(LocKey.BATTLE, "Attack", battleWinRateLabel, battleCurrentWinStreakLabel, battleLongestWinStreakLabel,
                Rank(1, battleRank1Label), Rank(2, battleRank2Label), Rank(3, battleRank3Label), Rank(4, battleRank4Label)),
            Mode(LocKey.TEAM_BATTLE, "Team", teamBattleWinRateLabel, teamCurrentWinStreakLabel, teamLongestWinStreakLabel,
                Line(LocKey.WINS, teamBattleWinLabel), Line(LocKey.LOSSES, teamBattleLossLabel), Line(LocKey.GAME_OVER_DRAW, teamBattleDrawLabel)),
            Mode(LocKey.SEASON_DUELS, "User", soloBattleWinRateLabel, soloCurrentWinStreakLabel, soloLongestWinStreakLabel,
                Line(LocKey.WINS, soloBattleWinLabel), Line(LocKey.LOSSES, soloBattleLossLabel)),
        ];
        AddChild(new Paper
        {
            Bite = 30, Place = Place.Top(HEIGHT),
            Children = [new Row { Place = Place.Fill(56, 44, 56, 40), Spacing = 48, Across = Align.STRETCH,
                Children = [modes[0], Parting(), modes[1], Parting(), modes[2]] }],
        });
        SceneObject.Add(new Mask { Margin = new Edges(20, 4) });
        animController = SceneObject.Add(new AnimController { animations = { Roll(SHOW, 0, HEIGHT), Roll(HIDE, HEIGHT, 0) } });
        HideImmediate();
    }

    public bool IsShown => animController.LastAnimation == SHOW;

    /// <summary>Takes all time, or one season.</summary>
    public void Set(RankedResults results)
    {
        Fill(results.battlePositions, battleRank1Label, battleRank2Label, battleRank3Label, battleRank4Label);
        Fill([results.battleWinStreak, results.battleLongestWinStreak], battleCurrentWinStreakLabel, battleLongestWinStreakLabel);
        Fill(results.teamBattlePositions, teamBattleWinLabel, teamBattleLossLabel);
        Fill([results.teamBattleDraws, results.teamBattleWinStreak, results.teamBattleLongestWinStreak],
            teamBattleDrawLabel, teamCurrentWinStreakLabel, teamLongestWinStreakLabel);
        Fill(results.soloBattlePositions, soloBattleWinLabel, soloBattleLossLabel);
        Fill([results.soloBattleWinStreak, results.soloBattleLongestWinStreak], soloCurrentWinStreakLabel, soloLongestWinStreakLabel);
        battleWinRateLabel.Text = Percent(results.BattleWinRate);
        teamBattleWinRateLabel.Text = Percent(results.TeamBattleWinRate);
        soloBattleWinRateLabel.Text = Percent(results.SoloBattleWinRate);
    }

    public void SetEmpty()
    {
        foreach (Value label in SceneObject.GetAllBelow<Value>(includeInactive: true))
            label.Text = "--";
    }

    public void Toggle() => animController.PlayAnimation(IsShown ? HIDE : SHOW, null, animationFromCurrentState: true, disableOnFinish: IsShown);

    public void HideImmediate()
    {
        animController.PlayAnimationImmediate(HIDE);
        Active = false;
    }

    private Anim Roll(string key, float from, float to) =>
        new(key) { new ShareAnim(share => Height = float.Lerp(from, to, 1 - (1 - share) * (1 - share))) { duration = Motion.NORMAL } };

    // Cut off, not rounded: nobody reads 100% who has lost once.
    private static string Percent(float rate) => $"{Formats.Decimal((int)(rate * 1000) / 10.0)}%";

    private static void Fill(int[] counts, params Label[] labels)
    {
        for (int i = 0; i < labels.Length; i++)
            labels[i].Text = $"{counts.ElementAtOrDefault(i)}";
    }

    private static Column Mode(LocKey name, string symbol, Label rate, Label streak, Label longest, params Widget[] results) => new()
    {
        Width = 0, Grow = 1, Across = Align.STRETCH,
        Children =
        [
            new Row
            {
                Height = 88, Spacing = 20,
                Children =
                [
                    new SymbolImage { Symbol = symbol, Color = Palette.WAX.Base, Size = 72 },
                    new Caption { Text = Localization.Say(name), Format = TextStyle.PANEL_TITLE.In(Palette.PAPER_INK) },
                ],
            },
            new Row { Height = 150, Children = [rate, Words(LocKey.WIN_RATE, TextAlignment.Right)] },
            new Column { Grow = 1, Across = Align.STRETCH, Children = results },
            new Divider(),
            Line(LocKey.PROFILE_CURRENT_WIN_STREAK, streak),
            Line(LocKey.PROFILE_LONGEST_WIN_STREAK, longest),
        ],
    };

    private static Row Rank(int place, Label count) => new()
    {
        Height = 68, Children = [new PlaceMark { Rank = place, TextColor = Palette.PAPER_QUIET, Width = 68, Height = 58 }, new Box { Grow = 1 }, count],
    };

    private static Row Line(LocKey name, Label count) => new() { Height = 68, Spacing = 16, Children = [Words(name, TextAlignment.Left), count] };

    private static Caption Words(LocKey text, TextAlignment alignment) => new()
    {
        Text = Localization.Say(text), Format = TextStyle.SMALL.In(Palette.PAPER_QUIET) with { Alignment = alignment, MinSize = 30 },
        Width = 0, Grow = 1,
    };

    private static Divider Parting() => new() { Width = 3 };

    private static Value Count() => new() { Format = TextStyle.Body(50, 800).In(Palette.PAPER_INK).AtRight };

    private static Value Rate() => new() { Format = TextStyle.Display(108).In(Palette.VERDIGRIS.Dark) };

    private sealed class Value : Label;
}
