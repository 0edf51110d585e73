namespace EmberAndOath.Client;

/// <summary>The frame of the menu, with the header, the tab bar and the current page.</summary>
public sealed class MenuView : View
{
    /// <summary>Covers the whole screen. Pages must leave space for the right part of the header and for the tab bar.</summary>
    public Box pages = null!;

    public MenuHeaderView header = null!;
    public AnimController informationAnimController = null!, tabsAnimController = null!;
    public BarTab battleTab = null!, deckTab = null!, clanTab = null!, eventsTab = null!, shopButton = null!;
}
