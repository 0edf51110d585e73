namespace EmberAndOath.Client;

/// <summary>The frame of the menu: header, tab bar, and the room between them for one page.</summary>
public sealed class MenuView : View
{
    /// <summary>The whole screen. A page keeps clear of the header's right end and of the tab bar by itself.</summary>
    public Box pages = null!;

    public MenuHeaderView header = null!;
    public AnimController informationAnimController = null!, tabsAnimController = null!;
    public BarTab battleTab = null!, deckTab = null!, clanTab = null!, eventsTab = null!, shopButton = null!;
}
