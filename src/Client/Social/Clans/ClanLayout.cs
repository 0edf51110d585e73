/*
 * Builds the frame of the clan screen: title, side tabs, the room where the tabs' pages open, a
 * spinner and a poster for players without a clan. The widgets are stored in ClanView, and
 * ClanViewController.Connect joins tabs and room to the tab bar controller. ListPage, Title and
 * RefreshButton are building blocks for pages with a list.
 */
namespace EmberAndOath.Client;

public static class ClanLayout
{
    /// <summary>
    /// TABS_OF_A_GUEST has to equal the length of ClanViewController.GUEST_TABS, because the poster
    /// is placed below that many tabs.
    /// </summary>
    private const float TOP = 236, BOTTOM = TabBar.HEIGHT + 60, TAB_HEIGHT = 188, TABS_OF_A_GUEST = 4;

    public static Page Build(ClanView view) => new(view)
    {
        Children =
        [
            new Caption
            {
                Text = Localization.Say(LocKey.CLAN), Format = TextStyle.SCREEN_TITLE, Place = Place.At(Spot.TOP_LEFT, 70, 40, 620, 144),
            },
            view.tabs = BuildTabs(),
            view.createClanButtonGo = BuildPoster(view),
            view.room = new Box { Place = Place.Fill(SideTabs.ROOM, TOP, 48, BOTTOM) },
            view.spinner = new Spinner(),
        ],
    };

    /// <summary>A page with one list, and with a row of controls above it if there are any.</summary>
    public static Page ListPage(View view, ScrollList list, params Widget[] controls)
    {
        const float ROW = 150;
        // With controls the list starts at 150 + 70 = 220, below the row that ends at 52 + 150 =
        // 202; without them it starts at 48. The right inset is smaller by the scroll bar's width,
        // so the bar stands in the margin.
        list.Place = Place.Fill(Panel.MARGIN, controls.Length > 0 ? ROW + 70 : 48, Panel.MARGIN - ScrollList.BAR_WIDTH, 24);
        var row = new Row { Place = Place.Top(ROW, Panel.MARGIN, 52, Panel.MARGIN), Spacing = 28, Children = controls };
        return new Page(view) { Children = [new Panel { Bite = 54, Place = Place.Fill(), Children = [list, row] }] };
    }

    /// <summary>
    /// Starts at width 0 and grows, so it takes the space that the other controls in a row leave.
    /// </summary>
    public static Caption Title(LocKey text) => new() { Text = Localization.Say(text), Format = TextStyle.MODAL_TITLE, Grow = 1, Width = 0 };

    public static EmberButton RefreshButton() =>
        new() { Kind = ButtonKind.IRON, Symbol = "Repeat", Text = Localization.Say(LocKey.REFRESH), Width = 504 };

    private static SideTabs BuildTabs()
    {
        // The order must match the numbers of ClanTab, since tabs are found by index; CLAN_LIST
        // stands at 3, the value of ClanTab.LIST.
        var tabs = new SideTabs(TAB_HEIGHT,
            (LocKey.RECOMMENDED_CLANS, "Star"), (LocKey.MY_REQUESTS, "Orders"), (LocKey.INVITATIONS_HEADER, "Message"),
            (LocKey.CLAN_LIST, "Search"), (LocKey.MY_CLAN, "Clan"), (LocKey.RECOMMENDED_PLAYERS, "User"), (LocKey.TRADES, "Cards"),
            (LocKey.MEMBERS, "Players"), (LocKey.STATS, "Statistics"), (LocKey.SEASON, "Calendar"), (LocKey.CLAN_LOG, "Book"));

        // The tabs that members need least stand at the bottom.
        foreach (ClanTab tab in new[] { ClanTab.RECOMMENDED_PLAYERS, ClanTab.LOG, ClanTab.LIST })
            tabs.Tabs[(int)tab].SceneObject.SetAsLastSibling();
        // Only the scene objects were moved, so indexes into Tabs still follow ClanTab.
        return tabs;
    }

    /// <summary>
    /// The upper edge is 236 + 4 * (188 + SideTab.GAP) + 20, just below a guest's tabs. Members
    /// have more tabs, which would overlap the poster, so the controller hides it for them.
    /// </summary>
    private static Stage BuildPoster(ClanView view) => new()
    {
        Tone = StageTone.OCHRE, Bite = 40, LightAt = new(0.5f, 0.4f),
        Place = Place.Left(634, 48, TOP + TABS_OF_A_GUEST * (TAB_HEIGHT + SideTab.GAP) + 20, BOTTOM),
        Children =
        [
            new SymbolImage { Symbol = "Laurels", Color = Palette.BRASS.Light.Fade(0.45f), Place = Place.At(Spot.CENTRE, 0, -70, 560, 560) },
            new ClanShieldView { shieldColor = 1, avatarType = AvatarType.CROWN, Size = 390, Place = Place.At(Spot.CENTRE, 0, -90) },
            view.createClanButton = new EmberButton
            {
                Text = Localization.Say(LocKey.CREATE_CLAN_HEADER), Glow = 60, Place = Place.Bottom(150, 52, 60, 52),
            },
        ],
    };
}
