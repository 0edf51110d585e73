namespace EmberAndOath.Client;

/// <summary>The screens that open from buttons in the header, the tab bar and the home page.</summary>
public enum MenuScreen
{
    SHOP, BUY_COINS, BUY_DIAMONDS, BUY_TOKEN_DOUBLERS, SETTINGS, LEAGUE_ROAD,
    GAME_MODES, MISSIONS, BATTLE_PASS, DAILY_REWARDS, WHEEL, LEADERBOARDS,
}

/// <summary>Opens screens of other areas from the menu.</summary>
public sealed class MenuScreens
{
    private readonly Dictionary<MenuScreen, Action<UIViewController>> openers = [];

    public void Add<T>(MenuScreen screen) where T : UIModalViewController, new() => Add(screen, parent => parent.Present<T>());

    /// <param name="open">Opens the screen over the given one.</param>
    public void Add(MenuScreen screen, Action<UIViewController> open) => openers[screen] = open;

    public void Open(MenuScreen screen, UIViewController parent) => openers[screen](parent);
}
