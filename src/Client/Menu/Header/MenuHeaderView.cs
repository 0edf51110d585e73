/*
 * Builds the header row and keeps it in line with the user's records. While the header is enabled,
 * changes to the avatar, colour, clan and currencies reach the matching Update method, and
 * UpdateUI sets all of them when it is enabled. Clicks take the other direction: a button calls
 * its ButtonClick method, which invokes a signal whose listener was set by BindController. The
 * header itself neither opens a screen nor changes a record.
 */
namespace EmberAndOath.Client;

/// <summary>The top of the menu, with the player's league and currencies, and the buttons for chat and settings.</summary>
public sealed class MenuHeaderView : Widget
{
    public readonly CurrencyCounter coinsButton = new() { Picture = "softcurrency", Width = 370, HasPlus = true };
    public readonly CurrencyCounter diamondsButton = new() { Picture = "hardcurrency", Width = 320, HasPlus = true };
    public readonly CurrencyCounter tokenDoublersButton = new() { Picture = "TokenX2", Width = 300, HasPlus = true };
    public readonly RoundButton settingsButton = new() { Symbol = "Settings" };
    public readonly ChatButton chatButton = new();

    /// <summary>
    /// BindController sets the listeners of these signals, so it has to run before a click can have
    /// an effect.
    /// </summary>
    public Signal OnBuyCoins = new(), OnBuyDiamonds = new(), OnBuyTokenDoublers = new(), OnShowSettings = new();

    private readonly AvatarHexagon avatarView = new() { Size = 128 };
    private readonly Caption clanNameLabel = new() { Format = TextStyle.LABEL.Outlined(4) with { Ellipsis = true } };
    /// <summary>
    /// They are made in the constructor, because each one comes from its counter button. The Update
    /// methods for currencies go through them instead of writing to a label.
    /// </summary>
    private readonly NumericLabelAnimator coinsLabelAnimator, diamondsLabelAnimator, tokenDoublersLabelAnimator;
    private readonly Row identity;

    public MenuHeaderView()
    {
        coinsLabelAnimator = coinsButton.AddCounting();
        diamondsLabelAnimator = diamondsButton.AddCounting();
        tokenDoublersLabelAnimator = tokenDoublersButton.AddCounting();
        // The row is wider than it may need to be and aligned to its end, so a short clan name
        // stays next to the avatar.
        identity = new Row
        {
            Spacing = 20, Padding = new Edges(0, 0, 20, 0), Width = 720, Along = Align.END, Children = [clanNameLabel, avatarView],
        };
        // This has to be set before the next line adds it as a child.
        LeagueView = new LeagueView { Place = Place.At(Spot.TOP_LEFT, 48, 36) };
        AddChild(LeagueView);
        AddChild(new Row
        {
            Place = Place.Top(132, 0, 38, 48), Along = Align.END, Spacing = 26,
            Children = [identity, tokenDoublersButton, coinsButton, diamondsButton, chatButton, settingsButton],
        });
        Place = Place.Top(TitleBar.HEIGHT);

        coinsButton.onClick += ButtonClick_BuyCoins;
        diamondsButton.onClick += ButtonClick_BuyGems;
        tokenDoublersButton.onClick += ButtonClick_BuyTokenDoublers;
        settingsButton.onClick += ButtonClick_ShowSettings;
    }

    public LeagueView LeagueView { get; }

    private static UserInfo User => InformationController.Instance.UserInfo;

    public void BindController(Action showLeagueRoad, Action buyCoins, Action buyDiamonds, Action buyTokenDoublers, Action showSettings)
    {
        // The league view has its own signal, so its callback is passed on instead of being kept
        // here.
        LeagueView.BindController(showLeagueRoad);
        OnBuyCoins.SetListener(buyCoins);
        OnBuyDiamonds.SetListener(buyDiamonds);
        OnBuyTokenDoublers.SetListener(buyTokenDoublers);
        OnShowSettings.SetListener(showSettings);
    }

    /// <summary>Hides what the page doesn't need, since some pages use this space themselves.</summary>
    public void ShowFor(MenuTab tab)
    {
        // Only these three parts depend on the tab. On the clan page, for example, the avatar and
        // clan name appear and the league and token doublers go, while coins, diamonds, chat and
        // settings are left as they are.
        LeagueView.Active = tab is MenuTab.BATTLE or MenuTab.EVENTS;
        tokenDoublersButton.Active = tab == MenuTab.BATTLE;
        identity.Active = tab == MenuTab.CLAN;
    }

    public void ButtonClick_BuyCoins() => OnBuyCoins.Invoke();

    /// <summary>
    /// Gems, diamonds and hardCurrency all mean the same currency here.
    /// </summary>
    public void ButtonClick_BuyGems() => OnBuyDiamonds.Invoke();

    public void ButtonClick_BuyTokenDoublers() => OnBuyTokenDoublers.Invoke();

    public void ButtonClick_ShowSettings() => OnShowSettings.Invoke();

    /// <summary>
    /// Sets the currencies with immediate true, so opening the menu shows the current amounts
    /// without counting up to them. The listeners in OnEnable pass false for changes that happen
    /// while the player is watching.
    /// </summary>
    public void UpdateUI()
    {
        UpdateAvatar(User.accountInfo.avatarType.Value);
        UpdateColor(User.accountInfo.colorType.Value);
        UpdateClan(InformationController.Instance.ClanInfo);
        UpdateCoins(User.economyInfo.softCurrency.Value, immediate: true);
        UpdateDiamonds(User.economyInfo.hardCurrency.Value, immediate: true);
        UpdateTokenDoublers(User.economyInfo.tokenBoostAmount.Value, immediate: true);
    }

    public void UpdateAvatar(AvatarType avatarType) => avatarView.Avatar = avatarType;

    public void UpdateColor(ColorType colorType) => avatarView.PlayerColor = colorType;

    /// <summary>
    /// Without a clan, a localized text in italics takes the place of the name. The label reads
    /// markup, so a clan name goes through PlayerText.Line first.
    /// </summary>
    public void UpdateClan(ClanInfo? clanInfo) =>
        clanNameLabel.Text = clanInfo is null ? $"<i>{Localization.Say(LocKey.NO_CLAN)}</i>" : PlayerText.Line(clanInfo.clan.name);

    public void UpdateCoins(int coins, bool immediate) => coinsLabelAnimator.Follow(coins, immediate);

    public void UpdateDiamonds(int diamonds, bool immediate) => diamondsLabelAnimator.Follow(diamonds, immediate);

    public void UpdateTokenDoublers(int tokenDoublers, bool immediate) => tokenDoublersLabelAnimator.Follow(tokenDoublers, immediate);

    protected override void OnEnable()
    {
        WhileEnabled.Watch(User.accountInfo.avatarType, UpdateAvatar);
        WhileEnabled.Watch(User.accountInfo.colorType, UpdateColor);
        WhileEnabled.Listen(InformationController.Instance.OnClanInfoUpdated, UpdateClan);
        WhileEnabled.Listen(User.economyInfo.softCurrency.OnValueChanged, (coins, _) => UpdateCoins(coins, immediate: false));
        WhileEnabled.Listen(User.economyInfo.hardCurrency.OnValueChanged, (diamonds, _) => UpdateDiamonds(diamonds, immediate: false));
        WhileEnabled.Listen(User.economyInfo.tokenBoostAmount.OnValueChanged, (doublers, _) => UpdateTokenDoublers(doublers, immediate: false));
        // The listeners work only while the header is enabled, so this catches up with what
        // changed before.
        UpdateUI();
    }
}
