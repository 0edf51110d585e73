/*
 * Shows the season's battle counts from the player's records and the leaderboard position from the
 * server. Enabling the view runs UpdateUI, which fills in the counts and then shows the cached
 * position or requests it. UpdateResults can be called often, since it asks the server only when
 * the season changes. The reply to a request arrives later and is dropped if another season is
 * shown by then.
 */
namespace EmberAndOath.Client;

/// <summary>The current season: the player's position in the leaderboard, and the results of the player's battles.</summary>
public sealed class SeasonView : Panel
{
    private readonly Caption seasonLabel = new() { Format = TextStyle.PANEL_TITLE.Centred, Place = Place.Top(90, 60, 34, 60) };
    private readonly Label positionLabel = new() { Format = TextStyle.Display(116).Centred, Place = Place.Top(150, 200, 150, 200) };
    private readonly BusyFlames positionSpinner = new() { Place = Place.At(Spot.TOP, 0, 166), Active = false };
    private readonly Label battleRank1Label = Count(), battleRank2Label = Count(), battleRank3Label = Count(), battleRank4Label = Count();
    private readonly Label teamBattleWinLabel = Count(), teamBattleLossLabel = Count(), teamBattleDrawLabel = Count();
    private readonly Label soloBattleWinLabel = Count(), soloBattleLossLabel = Count();
    /// <summary>
    /// Counts from 0; -1 means that no position is known, which makes UpdateUI request it.
    /// </summary>
    private long cachedPosition = -1;
    /// <summary>
    /// Null until UpdateResults has found a current season. Replies from the server are checked
    /// against it.
    /// </summary>
    private int? shownSeason;

    public SeasonView() => Children =
    [
        seasonLabel,
        new SymbolImage { Symbol = "Laurels", Color = Palette.BRASS.Bright.Fade(0.22f), Place = Place.At(Spot.TOP, 0, 112, 250, 250) },
        positionLabel, positionSpinner,
        new Caption
        {
            Text = Localization.Say(LocKey.POSITION), Format = TextStyle.SMALL.In(Palette.TEXT_QUIET).Centred, Place = Place.Top(60, 200, 284, 200),
        },
        new Column
        {
            Place = Place.Bottom(480, 40, 40, 40), Spacing = ListRow.GAP, Across = Align.STRETCH,
            Children =
            [
                Line(LocKey.BATTLE, Rank(1, battleRank1Label), Rank(2, battleRank2Label), Rank(3, battleRank3Label), Rank(4, battleRank4Label)),
                Line(LocKey.TEAM_BATTLE, Outcome("Trophy", teamBattleWinLabel), Outcome("Fallen", teamBattleLossLabel),
                    Outcome("Scales", teamBattleDrawLabel)),
                Line(LocKey.SEASON_DUELS, Outcome("Trophy", soloBattleWinLabel), Outcome("Fallen", soloBattleLossLabel)),
            ],
        },
    ];

    private static UserInfo User => InformationController.Instance.UserInfo;

    public void Show() => Active = true;

    public void Hide() => Active = false;

    /// <summary>Updates the results of the battles. Only requests the position from the server if the next season has begun.</summary>
    public void UpdateResults()
    {
        // Between seasons the view keeps what it last showed.
        if (InformationController.Instance.GameData.GetCurrentSeason() is not { } current)
            return;

        seasonLabel.Text = BattlePass.GetSeasonName(current.season);
        // A player without a record for this season gets zeros in every count.
        Set(User.GetCurrentUserSeason() ?? new UserSeason());
        // False the first time, when no season has been shown yet: going from null to 7 requests
        // nothing here, but going from 7 to 8 does.
        bool isNext = shownSeason is not null && shownSeason != current.season;
        shownSeason = current.season;
        if (isNext)
            LoadStatsPosition(User.accountInfo.userId, current.season);
    }

    public void UpdateUI()
    {
        // Must come before the request below, since it sets shownSeason, and a reply for any other
        // season is thrown away.
        UpdateResults();
        if (InformationController.Instance.GameData.GetCurrentSeason() is not { } current)
            return;

        if (cachedPosition < 0)
            LoadStatsPosition(User.accountInfo.userId, current.season);
        else
            ShowPosition(cachedPosition);
    }

    public void Set(UserSeason userSeason)
    {
        // The index in each array is the finishing place, counted from 0. For teams and duels,
        // index 0 therefore holds the wins and index 1 the losses; the draws are a single number,
        // wrapped in an array to suit Fill.
        Fill(userSeason.battlePositions, battleRank1Label, battleRank2Label, battleRank3Label, battleRank4Label);
        Fill(userSeason.teamBattlePositions, teamBattleWinLabel, teamBattleLossLabel);
        Fill([userSeason.teamBattleDraws], teamBattleDrawLabel);
        Fill(userSeason.soloBattlePositions, soloBattleWinLabel, soloBattleLossLabel);
    }

    /// <param name="position">0 for the first place.</param>
    public void ShowPosition(long position)
    {
        cachedPosition = position;
        positionSpinner.Active = false;
        // Players count from 1, so position 0 is shown as 1.
        positionLabel.Text = Formats.Number(position + 1);
    }

    public void ShowPositionLoading()
    {
        positionSpinner.Active = true;
        positionLabel.Text = "";
    }

    /// <summary>
    /// Leaves cachedPosition at -1 after a failed request, so the next UpdateUI tries again.
    /// </summary>
    public void ShowNoPosition()
    {
        positionSpinner.Active = false;
        positionLabel.Text = "--";
    }

    public void LoadStatsPosition(long userId, int season)
    {
        // Forgets the old position first, so that it can't be shown for the new season while the
        // request is under way or if it fails.
        cachedPosition = -1;
        ShowPositionLoading();
        // A player without a record for the season is looked up in group 0.
        string board = LeaderboardService.GetUserSeasonLeaderboardName(season, User.userSeasons.GetValueOrDefault(season)?.group ?? 0);
        LeaderboardService.GetRank(board, $"{userId}", (result, position, _) =>
        {
            if (season != shownSeason)
                return;   // the next one has begun meanwhile

            // A successful reply can still carry a negative position, which is shown as "--"
            // rather than as a place.
            if (result == LeaderboardServiceResult.SUCCESS && position >= 0)
                ShowPosition(position);
            else
                ShowNoPosition();
        }, SceneObject);
    }

    protected override void OnEnable() => UpdateUI();

    /// <summary>
    /// The labels decide how many counts are shown: missing ones become 0 and surplus ones are
    /// ignored. Counts of 4 and 2 in four labels give 4, 2, 0, 0.
    /// </summary>
    private static void Fill(int[] counts, params Label[] labels)
    {
        for (int i = 0; i < labels.Length; i++)
            labels[i].Text = Formats.Number(counts.ElementAtOrDefault(i));
    }

    private static Label Count() => new() { Format = TextStyle.Display(52).Centred, Place = Place.Bottom(76, 10, 4, 10) };

    private static Box Rank(int place, Label count) => Cell(new PlaceMark { Rank = place, Place = Place.At(Spot.TOP, 0, 14, 68, 60) }, count);

    private static Box Outcome(string symbol, Label count) =>
        Cell(new SymbolImage { Symbol = symbol, Place = Place.At(Spot.TOP, 0, 16, 58, 58) }, count);

    private static Box Cell(Widget sign, Label count) => new() { Width = 120, Children = [sign, count] };

    private static ListRow Line(LocKey mode, params Widget[] cells) => new()
    {
        Touchable = false, Grow = 1,
        Children =
        [
            new Row
            {
                Place = Place.Fill(24, 0, 8, 0), Across = Align.STRETCH,
                Children =
                [
                    new Caption { Text = Localization.Say(mode), Format = TextStyle.Body(46).In(Palette.TEXT_QUIET), Width = 0, Grow = 1 },
                    .. cells,
                ],
            },
        ],
    };
}
