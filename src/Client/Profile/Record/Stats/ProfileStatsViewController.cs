/*
 * Feeds the stats view from the player's record and from three answers of the server: the clan,
 * the overall position and the position in a season. Open draws the record at once, shows the
 * answers it already has and requests the rest. ClearCache forgets them and has to run before the
 * tab opens for another player. An arrow in the view raises OnChangeSeason, which leads back to
 * ChangeSeason. The position requests share LoadPosition, which turns results into a position,
 * NOT_RANKED or null.
 */
namespace EmberAndOath.Client;

/// <summary>
/// The first tab of the profile: the player's looks and results. The server is asked for his positions and his clan once each time the
/// profile opens.
/// </summary>
public sealed partial class ProfileStatsViewController(ProfileViewController profileViewController)
    : UIViewController<ProfileStatsView>(ProfileStatsLayout.Build)
{
    /// <summary>The wait before the server is asked for a season's position, so that it isn't asked for seasons that are only passed.</summary>
    private const float SEASON_DELAY = 1;

    private const long NOT_RANKED = -1;

    /// <summary>
    /// Positions by season number. NOT_RANKED is kept as a real answer, while a failed request adds
    /// no entry.
    /// </summary>
    private readonly Dictionary<int, long> seasonPositionCache = [];
    /// <summary>
    /// Null as long as no answer has come, so the next Open asks again. A player without a rank has
    /// NOT_RANKED here, which isn't asked for again.
    /// </summary>
    private long? statsPosition;
    private ClanInfo? clanInfo;

    public ProfileStatsView ProfileStatsView => view;

    private UserInfo User => profileViewController.UserInfo;
    private bool localUser => profileViewController.ShowsLocalUser;

    public override void Open()
    {
        base.Open();
        InformationController records = InformationController.Instance;
        // Without a current season, 0 is used and no arrow is active. Whether the level is shown
        // depends on the signed-in player's account and not on the one being viewed.
        view.Show(User, records.GameData.GetCurrentSeason()?.season ?? 0, !records.UserInfo.accountInfo.IsNewUserForXpRemoveAndDailyRewards);
        view.ShowLocalObjects(localUser);
        view.ShowClan(clanInfo?.clan.name);
        // A null or empty clan id means no clan: no request is sent, and the button stays hidden.
        if (clanInfo is null && User.userClan.clanId.Value is { Length: > 0 } clanId)
            LoadClan(clanId);

        if (statsPosition is { } position)
            view.statsView.ShowPosition(position);
        else
            LoadStatsPosition();
        // Show has selected the season without raising the signal, so its position is asked for by
        // hand.
        ChangeSeason(view.SelectedSeason);
        // Stops a waiting season request when the tab closes.
        WhileOpen.AtEnd(StopAllRoutines);
    }

    public void ClearCache()
    {
        clanInfo = null;
        statsPosition = null;
        seasonPositionCache.Clear();
    }

    /// <summary>
    /// A known position is shown at once. A season in the player's record is asked for after the
    /// delay, and a season without a record has no position to ask for.
    /// </summary>
    public void ChangeSeason(int season)
    {
        // Ends the wait for the season selected before. Going from 5 over 4 to 3 within a second
        // therefore asks for 3 alone. A request that has already been sent goes on.
        StopAllRoutines();
        if (seasonPositionCache.TryGetValue(season, out long position))
        {
            view.seasonStatsView.ShowPosition(position);
        }
        else if (User.userSeasons.ContainsKey(season))
        {
            view.seasonStatsView.ShowPositionLoading();
            StartRoutine(Routines.After(SEASON_DELAY, () => LoadSeasonPosition(season)));
        }
        else
        {
            view.seasonStatsView.ShowNoPosition();
        }
    }

    public void ViewClan()
    {
        if (clanInfo is not null)
            Screens.Get<BasicClanInfoViewController>().ShowClan(clanInfo, this);
    }

    public void ShareUser() => Sharing.ShareLink(this, LinkType.USER,
        Localization.Fill(LocKey.USER_LINK_DESCRIPTION, User.accountInfo.alias.Value), ("userId", User.accountInfo.userId));

    public void ButtonClick_UserTooltip() => TooltipManager.Instance.ShowUserTooltip(User.accountInfo.userId, view.userTooltipButton.Rect,
        policyOptions: false, [new TooltipOption(LocKey.SHARE_PROFILE, "Share", ShareUser)], showProfile: false);

    /// <summary>
    /// Redraws from the record and keeps the selected season.
    /// </summary>
    protected override void ShowRecords() => view.UpdateUI();

    protected override void Connect()
    {
        view.OnChangeAvatar += ChangeAvatar;
        view.OnChangeAlias += ChangeAlias;
        view.OnChangePrimaryColor += ChangeColor;
        view.OnChangeSecondaryColor += ChangeSecondaryColor;
        view.OnChangeSkin += ChangeSkin;
        view.OnChangeEmotes += ChangeEmote;
        view.OnChangeSeason += ChangeSeason;
        view.seasonSelector.prevArrow.onClick += view.ButtonClick_PrevSeason;
        view.seasonSelector.nextArrow.onClick += view.ButtonClick_NextSeason;
        view.clanNameLabel.onClick += ViewClan;
        view.userTooltipButton.onClick += ButtonClick_UserTooltip;
    }

    private void LoadClan(string clanId) => ClanService.GetClan(clanId, (result, clan) =>
    {
        // Ignores the answer if the profile now shows a player of another clan or this player has
        // changed clans. After a failure clanInfo stays null, so the button stays hidden and the
        // next Open tries again.
        if (result != ClanServiceResult.SUCCESS || IsDestroyed || User.userClan.clanId.Value != clanId)
            return;

        clanInfo = clan!;
        view.ShowClan(clanInfo.clan.name);
    });

    private void LoadStatsPosition()
    {
        view.statsView.ShowPositionLoading();
        LoadPosition(LeaderboardService.GetUserPointsLeaderboardName(), position =>
        {
            // Keeps null after a failure, although the view shows it as not ranked.
            statsPosition = position;
            view.statsView.ShowPosition(position ?? NOT_RANKED);
        });
    }

    private void LoadSeasonPosition(int season) => LoadPosition(
        LeaderboardService.GetUserSeasonLeaderboardName(season, User.userSeasons.GetValueOrDefault(season)?.group ?? 0), position =>
        {
            // A failure isn't kept, so selecting the season again repeats the request.
            if (position is { } known)
                seasonPositionCache[season] = known;
            // The player may have moved to another season while the request ran. The position is
            // kept in any case, but shown just for its own season.
            if (view.SelectedSeason == season)
                view.seasonStatsView.ShowPosition(position ?? NOT_RANKED);
        });

    /// <param name="answer">Called with null if the request has failed. Not called if another player's profile is open by then.</param>
    private void LoadPosition(string leaderboard, Action<long?> answer)
    {
        // Remembers the record the question is about, because User follows the profile and may be
        // another one when the answer comes.
        UserInfo asked = User;
        LeaderboardService.GetRank(leaderboard, FormattableString.Invariant($"{asked.accountInfo.userId}"), (result, position, _) =>
        {
            if (asked != User)
                return;

            // Having no rank is an answer, -1, that the callers may keep. Any other failure
            // becomes null, which they show in the same way but don't keep.
            answer(result switch
            {
                LeaderboardServiceResult.SUCCESS => position,
                LeaderboardServiceResult.RANK_NOT_FOUND => NOT_RANKED,
                _ => null,
            });
        }, viewGo);
    }
}
