/*
 * Builds the modal for a clan's card and fills the view's fields on the way: the assignments
 * inside the initializers both store a widget and place it. The view can't be updated before Build
 * has run, because those fields start as null. The banner and the buttons stand on the left,
 * beside a scrolling sheet with the facts and the members.
 */
namespace EmberAndOath.Client;

public static class BasicClanInfoLayout
{
    private const float BANNER_ROOM = 1260, BUTTON_WIDTH = 800, BUTTON_HEIGHT = 168;

    public static LargeModal Build(BasicClanInfoView view) => new(view)
    {
        Title = Localization.Say(LocKey.CLAN),
        PanelWidth = 3400,
        Content =
        [
            view.banner = new ClanBanner { Place = Place.Left(ClanBanner.WIDTH, 80, 0, BUTTON_HEIGHT + 70) },
            new Row
            {
                Place = Place.At(Spot.BOTTOM_LEFT, 80, 16, ClanBanner.WIDTH, BUTTON_HEIGHT), Along = Align.CENTRE,
                Children =
                [
                    view.actions = new ClanActions(BUTTON_WIDTH, BUTTON_HEIGHT, Align.CENTRE),
                    view.chatButtonGo = new EmberButton
                    {
                        Text = Localization.Say(LocKey.CLAN_CHAT), Symbol = "Chat", Width = BUTTON_WIDTH, Height = BUTTON_HEIGHT,
                    },
                ],
            },
            view.sheet = BuildSheet(view),
        ],
    };

    /// <summary>
    /// Also sets facts and membersPool, while the caller stores the returned list as view.sheet.
    /// </summary>
    private static ScrollList BuildSheet(BasicClanInfoView view)
    {
        Column sheet = ScrollList.Rows();
        sheet.AddChild(view.facts = new ClanFacts());
        sheet.AddChild(new Heading { Text = Localization.Say(LocKey.MEMBERS) });
        sheet.AddChild(ScrollList.Rows().Pool(out view.membersPool, () => new ClanMemberInfoItem { basic = true }));
        return new ScrollList(sheet) { Place = Place.Fill(BANNER_ROOM, 0, -ScrollList.BAR_WIDTH / 2, -40) };
    }
}
