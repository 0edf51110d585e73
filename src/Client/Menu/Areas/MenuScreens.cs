namespace EmberAndOath.Client;

/// <summary>Where the buttons of header, tab bar and home page lead.</summary>
public enum MenuScreen
{
    SHOP, BUY_COINS, BUY_DIAMONDS, BUY_TOKEN_DOUBLERS, SETTINGS, LEAGUE_ROAD,
    GAME_MODES, MISSIONS, BATTLE_PASS, DAILY_REWARDS, WHEEL, LEADERBOARDS,
}

/// <summary>The screens of other areas that the menu leads to.</summary>
public sealed class MenuScreens
{
    private readonly Dictionary<MenuScreen, Action<UIViewController>> openers = [];

    public void Add<T>(MenuScreen screen) where T : UIModalViewController, new() => Add(screen, parent => parent.Present<T>());

    /// <param name="open">Gets the screen to open over.</param>
    public void Add(MenuScreen screen, Action<UIViewController> open) => openers[screen] = open;

    public void Open(MenuScreen screen, UIViewController parent) => openers[screen](parent);
}
