/*
 * Presents a season's name above a row of pooled rewards, which Show fills and then sizes so that
 * they fit side by side.
 */
namespace EmberAndOath.Client;

public sealed class SeasonStartView : View
{
    private const float WIDTH = 3000, INNER = WIDTH - 2 * Panel.MARGIN, LARGEST = 470, GAP = 40;

    public Caption seasonLabel = null!;
    public ObjectPool<SeasonStartItem, BattlePassReward> rewardsPool = null!;
    public EmberButton continueButton = null!;

    public static Modal Build(SeasonStartView view) => new(view)
    {
        Title = Localization.Say(LocKey.BATTLE_PASS),
        PanelWidth = WIDTH,
        Content =
        [
            new Stage
            {
                Tone = StageTone.PLUM, Width = INNER, Height = 1040,
                Children =
                [
                    view.seasonLabel = new Caption { Format = TextStyle.Display(190).Centred.Outlined(10), Place = Place.Top(270, 80, 70, 80) },
                    new Row { Place = Place.Fill(80, 380, 80, 90), Along = Align.CENTRE, Spacing = GAP }
                        .Pool(out view.rewardsPool, () => new SeasonStartItem()),
                ],
            },
            new Caption { Text = Localization.Say(LocKey.SEASON_START_DESCRIPTION), Format = TextStyle.Body(62, 500).Centred with { Wrap = true } },
            view.continueButton = new EmberButton { Text = Localization.Say(LocKey.CONTINUE), Glow = 60, Width = 720, Height = 168 },
        ],
    };

    public void Show(int season, IReadOnlyList<BattlePassReward> rewards)
    {
        seasonLabel.Text = BattlePass.GetSeasonName(season);
        rewardsPool.Set(rewards);
        // Solves count * size + (count - 1) * GAP = row width for the size; 160 is the row's inset
        // of 80 on both sides. In a row 2760 wide, six items get 2800 / 6 - 40, about 427, while
        // five would get 520 and are held at 470.
        foreach (SeasonStartItem item in rewardsPool.GetActiveItems())
            item.Size = MathF.Min(LARGEST, (INNER - 160 + GAP) / rewards.Count - GAP);
    }
}
