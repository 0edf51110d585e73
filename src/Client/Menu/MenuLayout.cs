namespace EmberAndOath.Client;

public static class MenuLayout
{
    /// <summary>The width that the header covers in the upper right corner of every page.</summary>
    public const float HEADER_WIDTH = 1140;

    /// <summary>The area between the header and the tab bar.</summary>
    public static readonly Place Sheet = Place.Fill(48, 236, 48, TabBar.HEIGHT + 60);

    public static Page Build(MenuView view)
    {
        var tabs = new TabBar
        {
            Tabs =
            [
                view.battleTab = new BarTab { Text = Localization.Say(LocKey.TAB_BATTLE), Symbol = "Attack" },
                view.deckTab = new BarTab { Text = Localization.Say(LocKey.TAB_DECK), Symbol = "Cards" },
                view.clanTab = new BarTab { Symbol = "Clan" },
                view.eventsTab = new BarTab { Text = Localization.Say(LocKey.TAB_EVENTS), Symbol = "Events" },
                view.shopButton = new BarTab { Text = Localization.Say(LocKey.TAB_SHOP), Symbol = "Shop" },
            ],
        };
        view.shopButton.Group = null;   // it isn't a page, but opens over the current one
        view.header = new MenuHeaderView();
        view.informationAnimController = Slide(view.header, Spot.TOP);
        view.tabsAnimController = Slide(tabs, Spot.BOTTOM);
        return new Page(view) { Children = [view.pages = new Box { Place = Place.Fill() }, view.header, tabs] };
    }

    private static AnimController Slide(Widget bar, Spot edge)
    {
        bar.Active = false;
        AnimController slide = bar.SceneObject.Add(Motion.SlideFrom(edge, bar.SceneObject.Add(new Group()), bar.Rect));
        slide.PlayAnimationImmediate(AnimConstants.CloseKey);
        return slide;
    }
}
