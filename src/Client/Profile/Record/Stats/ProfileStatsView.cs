/*
 * Shows a player's looks and results and keeps track of the selected season. Show takes the record
 * and must come before UpdateUI, which redraws everything from that record and can be repeated
 * after a change. The arrows go through Select, which redraws and then raises OnChangeSeason, so
 * that the controller can supply the position. Clan and positions aren't in the record that is
 * drawn here; the controller passes them in separately.
 */
namespace EmberAndOath.Client;

public sealed class ProfileStatsView : View
{
    public SeatCloth colorView = null!;
    public AvatarHexagon avatarView = null!;
    public Ribbon usernameLabel = null!;
    public EmberButton clanNameLabel = null!;
    public Medal leagueIcon = null!;
    public ColorHexagon primaryColorView = null!, secondaryColorView = null!;
    public Image selectedSkin = null!, emotesPicture = null!;
    public DotsButton userTooltipButton = null!;
    public ScrollList scrollRect = null!;
    public ResultsView statsView = null!, seasonStatsView = null!;
    public Selector seasonSelector = null!;
    public LegacyStatsView legacyStatsView = null!;

    /// <summary>The widgets that are only active in the player's own profile.</summary>
    public List<Widget> localObjects = [];

    /// <summary>
    /// Created together with the view, because the layout binds its buttons to these objects while
    /// it builds the page.
    /// </summary>
    public Signal OnChangeAvatar = new(), OnChangeAlias = new(), OnChangePrimaryColor = new(), OnChangeSecondaryColor = new();
    public Signal OnChangeSkin = new(), OnChangeEmotes = new();
    public Signal<int> OnChangeSeason = new();

    private UserInfo? userInfo;
    private int currentSeason;
    private bool showsLevel;

    /// <summary>
    /// Stays between 0 and currentSeason: Show sets it to the current season, and Select refuses
    /// anything outside.
    /// </summary>
    public int SelectedSeason { get; private set; }

    /// <summary>
    /// Starts afresh at the top of the list, with details closed and the current season selected.
    /// It doesn't raise OnChangeSeason, so the caller has to ask for the season's position itself.
    /// </summary>
    public void Show(UserInfo userInfo, int currentSeason, bool showsLevel)
    {
        this.userInfo = userInfo;
        this.currentSeason = currentSeason;
        this.showsLevel = showsLevel;
        SelectedSeason = currentSeason;
        scrollRect.ScrollToStart();
        statsView.HideDetails();
        seasonStatsView.HideDetails();
        UpdateUI();
    }

    public void ShowLocalObjects(bool isLocal) => localObjects.ForEach(widget => widget.Active = isLocal);

    public void ShowClan(string? name)
    {
        // Null hides the button, both for a player without a clan and while the clan is still
        // being loaded.
        clanNameLabel.Active = name is not null;
        clanNameLabel.Text = PlayerText.Line(name);
    }

    public void UpdateUI()
    {
        ShowLooks(userInfo!.accountInfo);
        leagueIcon.Sprite = LeagueUtils.GetLeagueIcon(userInfo.statsInfo.league);
        statsView.Show(userInfo.statsInfo);
        // With current season 5, season 5 has just the previous arrow and season 0 just the next
        // one. If the current season is 0, both are off.
        seasonSelector.Show(BattlePass.GetSeasonName(SelectedSeason), SelectedSeason > 0, SelectedSeason < currentSeason);
        // A player has no entry for a season without results, and then the figures are emptied so
        // that those of the season before don't stay.
        if (userInfo.userSeasons.TryGetValue(SelectedSeason, out UserSeason? season))
            seasonStatsView.Show(season);
        else
            seasonStatsView.ShowEmpty();
        legacyStatsView.Show(userInfo.statsInfo, showsLevel);
    }

    public void ButtonClick_PrevSeason() => Select(SelectedSeason - 1);

    public void ButtonClick_NextSeason() => Select(SelectedSeason + 1);

    private void Select(int season)
    {
        if (season < 0 || season > currentSeason)
            return;

        SelectedSeason = season;
        // The redraw comes before the signal, so the handler puts the position, or its loading
        // state, on figures that already belong to the new season.
        UpdateUI();
        OnChangeSeason.Invoke(season);
    }

    private void ShowLooks(AccountInfo account)
    {
        // The primary colour is painted on the cloth, its own hexagon and the avatar; the
        // secondary colour appears on its hexagon alone.
        colorView.PlayerColor = primaryColorView.PlayerColor = avatarView.PlayerColor = account.colorType.Value;
        secondaryColorView.PlayerColor = account.secondaryColorType.Value;
        avatarView.Avatar = account.avatarType.Value;
        avatarView.Country = account.displayCountry.Value;
        avatarView.Frame = account.frameType.Value;
        usernameLabel.Text = PlayerText.Line(account.alias.Value);
        // Values up to and including UNSUPPORTED are drawn as the default skin. The record keeps
        // its own value.
        selectedSkin.Sprite = (account.skinType.Value > SkinType.UNSUPPORTED ? account.skinType.Value : SkinType.DEFAULT).GetSkinSquaredImage();
    }
}
