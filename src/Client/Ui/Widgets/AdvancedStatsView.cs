/*
 * Builds a paper sheet with three columns of a player's results, one for each mode, and rolls it
 * open or closed by animating its own height. The constructor creates the rows, which also
 * registers a bar for each compared number in a dictionary that later updates use. Set then writes
 * new numbers into the same labels and scales the bars of a mode against each other, while
 * SetEmpty puts dashes in their place. The view starts closed, and Toggle picks the direction from
 * the animation played last.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A player's results in each mode. It can be opened and closed in its column.</summary>
public sealed class AdvancedStatsView : Widget
{
    public const float HEIGHT = 760;
    private const float NAME_WIDTH = 200, COUNT_WIDTH = 130;
    private const string SHOW = "show", HIDE = "hide";

    private readonly Label battleRank1Label = Count(), battleRank2Label = Count(), battleRank3Label = Count(), battleRank4Label = Count();
    private readonly Label battleWinRateLabel = Rate(), battleCurrentWinStreakLabel = Count(), battleLongestWinStreakLabel = Count();
    private readonly Label teamBattleWinLabel = Count(), teamBattleLossLabel = Count(), teamBattleDrawLabel = Count();
    private readonly Label teamBattleWinRateLabel = Rate(), teamCurrentWinStreakLabel = Count(), teamLongestWinStreakLabel = Count();
    private readonly Label soloBattleWinLabel = Count(), soloBattleLossLabel = Count();
    private readonly Label soloBattleWinRateLabel = Rate(), soloCurrentWinStreakLabel = Count(), soloLongestWinStreakLabel = Count();
    /// <summary>
    /// Keyed by the label of the number beside the bar. Only labels that go through Compared get an
    /// entry, so passing a rate or streak label to Compare would throw a KeyNotFoundException.
    /// </summary>
    private readonly Dictionary<Label, ShareBar> bars = [];
    private readonly AnimController animController;

    public AdvancedStatsView()
    {
        Column[] modes =
        [
            Mode(LocKey.BATTLE, "Attack", battleWinRateLabel, battleCurrentWinStreakLabel, battleLongestWinStreakLabel,
                Rank(1, battleRank1Label), Rank(2, battleRank2Label), Rank(3, battleRank3Label), Rank(4, battleRank4Label)),
            Mode(LocKey.TEAM_BATTLE, "Team", teamBattleWinRateLabel, teamCurrentWinStreakLabel, teamLongestWinStreakLabel,
                Result(LocKey.WINS, teamBattleWinLabel, Palette.VERDIGRIS), Result(LocKey.LOSSES, teamBattleLossLabel, Palette.WAX),
                Result(LocKey.GAME_OVER_DRAW, teamBattleDrawLabel, Palette.IRON)),
            Mode(LocKey.SEASON_DUELS, "User", soloBattleWinRateLabel, soloCurrentWinStreakLabel, soloLongestWinStreakLabel,
                Result(LocKey.WINS, soloBattleWinLabel, Palette.VERDIGRIS), Result(LocKey.LOSSES, soloBattleLossLabel, Palette.WAX)),
        ];
        // The sheet keeps its full height while the view's own Height rolls between 0 and HEIGHT,
        // so the rows aren't squeezed. The mask cuts off what sticks out.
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

    /// <summary>Shows the results of one season or of all.</summary>
    public void Set(RankedResults results)
    {
        Compare(results.battlePositions, battleRank1Label, battleRank2Label, battleRank3Label, battleRank4Label);
        Fill([results.battleWinStreak, results.battleLongestWinStreak], battleCurrentWinStreakLabel, battleLongestWinStreakLabel);
        // Wins, losses and draws go in together so that their bars share one scale. A position
        // missing from the array counts as 0.
        Compare([results.teamBattlePositions.ElementAtOrDefault(0), results.teamBattlePositions.ElementAtOrDefault(1), results.teamBattleDraws],
            teamBattleWinLabel, teamBattleLossLabel, teamBattleDrawLabel);
        Fill([results.teamBattleWinStreak, results.teamBattleLongestWinStreak], teamCurrentWinStreakLabel, teamLongestWinStreakLabel);
        Compare(results.soloBattlePositions, soloBattleWinLabel, soloBattleLossLabel);
        Fill([results.soloBattleWinStreak, results.soloBattleLongestWinStreak], soloCurrentWinStreakLabel, soloLongestWinStreakLabel);
        battleWinRateLabel.Text = Percent(results.BattleWinRate);
        teamBattleWinRateLabel.Text = Percent(results.TeamBattleWinRate);
        soloBattleWinRateLabel.Text = Percent(results.SoloBattleWinRate);
    }

    public void SetEmpty()
    {
        // Inactive labels are included because the view may be closed when its numbers are
        // cleared.
        foreach (Value label in SceneObject.GetAllBelow<Value>(includeInactive: true))
            label.Text = "--";
        foreach (ShareBar bar in bars.Values)
            bar.Share = 0;
    }

    /// <summary>
    /// Both uses of IsShown are evaluated before the call starts, so they agree: closing plays HIDE
    /// and disables at the end, opening plays SHOW and doesn't.
    /// </summary>
    public void Toggle() => animController.PlayAnimation(IsShown ? HIDE : SHOW, null, animationFromCurrentState: true, disableOnFinish: IsShown);

    public void HideImmediate()
    {
        // Playing HIDE, rather than only switching the view off, keeps IsShown in step, so the
        // next Toggle opens it.
        animController.PlayAnimationImmediate(HIDE);
        Active = false;
    }

    /// <summary>
    /// The height changes fast at first and slows towards the end. When opening, a share of 0.5
    /// gives 1 - 0.5 * 0.5 = 0.75, thus 570 of 760.
    /// </summary>
    private Anim Roll(string key, float from, float to) =>
        new(key) { new StepAnim(Motion.NORMAL, share => Height = float.Lerp(from, to, 1 - (1 - share) * (1 - share))) };

    // Rounded down, so that 100% means that no match was lost.
    private static string Percent(float rate) => $"{Formats.Decimal((int)(rate * 1000) / 10.0)}%";

    /// <summary>
    /// The labels decide how many numbers are shown: surplus counts are ignored, and a label
    /// without a count shows 0.
    /// </summary>
    private static void Fill(int[] counts, params Label[] labels)
    {
        for (int i = 0; i < labels.Length; i++)
            labels[i].Text = Formats.Number(counts.ElementAtOrDefault(i));
    }

    // Shows each number with a bar. The bar of the largest number is full.
    private void Compare(int[] counts, params Label[] labels)
    {
        Fill(counts, labels);
        // The minimum of 1 avoids a division by zero when all counts are 0, and DefaultIfEmpty
        // keeps Max from throwing on an empty array. As a float it also makes the division below
        // fractional: 10, 5, 0 and 20 give 0.5, 0.25, 0 and 1.
        float most = Math.Max(1, counts.DefaultIfEmpty().Max());
        for (int i = 0; i < labels.Length; i++)
            bars[labels[i]].Share = counts.ElementAtOrDefault(i) / most;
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

    /// <summary>
    /// First place gets the colour that wins have in the other modes, and the lower places that of
    /// losses.
    /// </summary>
    private Row Rank(int place, Label count) => Compared(
        new PlaceMark { Rank = place, TextColor = Palette.PAPER_QUIET, Width = 68, Height = 58 },
        count, place == 1 ? Palette.VERDIGRIS : Palette.WAX);

    private Row Result(LocKey name, Label count, Accent accent)
    {
        Caption words = Words(name, TextAlignment.Left);
        // Words makes captions that grow. A fixed width instead lets the bars of a column begin at
        // the same place.
        words.Width = NAME_WIDTH;
        words.Grow = 0;
        return Compared(words, count, accent);
    }

    private Row Compared(Widget name, Label count, Accent accent)
    {
        count.Width = COUNT_WIDTH;
        // The style of the counts stops shrinking at 36. A limit of 30 lets longer numbers fit
        // into COUNT_WIDTH before they are cut off.
        count.Format = count.Format with { MinSize = 30 };
        bars[count] = new ShareBar(accent) { Touchable = false, Width = 0, Height = 34, Grow = 1 };
        return new Row { Height = 68, Spacing = 16, Children = [name, bars[count], count] };
    }

    private static Row Line(LocKey name, Label count) => new() { Height = 68, Spacing = 16, Children = [Words(name, TextAlignment.Left), count] };

    private static Caption Words(LocKey text, TextAlignment alignment) => new()
    {
        Text = Localization.Say(text), Format = TextStyle.SMALL.In(Palette.PAPER_QUIET) with { Alignment = alignment, MinSize = 30 },
        Width = 0, Grow = 1,
    };

    private static Divider Parting() => new() { Width = 3 };

    private static Value Count() => new() { Format = TextStyle.Body(50, 800).In(Palette.PAPER_INK).AtRight };

    private static Value Rate() => new() { Format = TextStyle.Display(108).In(Palette.VERDIGRIS.Dark) };

    /// <summary>
    /// Adds nothing to Label but its type, by which SetEmpty tells the numbers from the captions.
    /// </summary>
    private sealed class Value : Label;

    private sealed class ShareBar(Accent accent) : Widget
    {
        private readonly Gradient face = new(accent.Bright, accent.Base, accent.Dark);

        public float Share { get; set => ChangeLook(ref field, value); }

        protected override void Draw(SKCanvas canvas)
        {
            if (Share <= 0)
                return;

            // At least as wide as it is high, so that the pill keeps its round ends. With a Width
            // of 300 and a Height of 34, a share of 0.05 would be 15 wide and becomes 34.
            Shape bar = Shapes.Pill(SKRect.Create(MathF.Max(Height, MathF.Round(Width * Share)), Height));
            canvas.Fill(bar, face);
            canvas.Outline(bar, Palette.INK, 4);
        }
    }
}
