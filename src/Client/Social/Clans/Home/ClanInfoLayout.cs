/*
 * Builds the page of the player's own clan: the banner with the chat and settings buttons, and
 * beside it a panel that scrolls through facts, join requests and invitations. Build stores the
 * widgets and pools in the view, whose UpdateUI fills them and hides empty sections. Clicks in the
 * pooled rows reach the controller through the view's signals.
 */
namespace EmberAndOath.Client;

public static class ClanInfoLayout
{
    /// <summary>
    /// BUTTONS is the height of the button row and also part of the banner's last inset, 180 + 100
    /// = 280, so the banner makes room if the buttons grow.
    /// </summary>
    private const float BANNER_ROOM = 1210, BUTTONS = 180;

    public static Page Build(ClanInfoView view) => new(view)
    {
        Children =
        [
            view.banner = new ClanBanner { Place = Place.Left(ClanBanner.WIDTH, 70, -160, BUTTONS + 100) },
            new Row
            {
                Place = Place.At(Spot.BOTTOM_LEFT, 70, 24, ClanBanner.WIDTH, BUTTONS), Along = Align.CENTRE, Spacing = 36,
                Children =
                [
                    view.chatButton = new EmberButton
                    {
                        Text = Localization.Say(LocKey.CLAN_CHAT), Symbol = "Chat", Glow = 80, Width = 760, Height = BUTTONS,
                        Children = [view.chatBadge = new ChatBadge { alertKey = "" }],
                    },
                    view.settingsButton = new RoundButton { Symbol = "Settings", Radius = 76 },
                ],
            },
            new Panel
            {
                Bite = 54, Place = Place.Fill(BANNER_ROOM, 0, 0, 0),
                Children =
                [
                    view.watermark = new SymbolImage
                    {
                        Symbol = "Clan", Color = Palette.BRASS.Base.Fade(0.1f), Place = Place.Fill(200, 860, 200, 130),
                    },
                    view.scrollRect = BuildSheet(view),
                ],
            },
        ],
    };

    private static ScrollList BuildSheet(ClanInfoView view)
    {
        Column sheet = ScrollList.Rows(16);
        // The order of these calls is the order on the page. Requests stand above invitations
        // because they wait for an answer from this clan.
        sheet.AddChild(view.facts = new ClanFacts());
        // The pool calls the factory when it needs another row. The row gets the view's signals in
        // place of its own, so the controller subscribes once on the view and not on single rows.
        sheet.AddChild(view.joinRequests = Section(LocKey.JOIN_REQUESTS_HEADER, ScrollList.Rows().Pool(out view.joinRequestPool,
            () => new JoinRequestItem { OnAcceptJoinRequest = view.OnAcceptJoinRequest, OnRejectJoinRequest = view.OnRejectJoinRequest })));
        // The row's signal has another name than the view's: what an invitation row raises as
        // OnCancelJoinRequest arrives as OnCancelInvitation.
        sheet.AddChild(view.invitations = Section(LocKey.INVITATIONS_HEADER, ScrollList.Rows().Pool(out view.invitationPool,
            () => new InvitationItem { OnCancelJoinRequest = view.OnCancelInvitation })));
        // The third inset is smaller by the width of the scroll bar, so the bar takes its room
        // from the margin and not from the rows.
        return new ScrollList(sheet) { Place = Place.Fill(Panel.MARGIN, 48, Panel.MARGIN - ScrollList.BAR_WIDTH, 24) };
    }

    /// <summary>
    /// Returns the column around heading and rows, so that switching it off hides the heading
    /// together with the rows.
    /// </summary>
    private static Column Section(LocKey title, Column rows) =>
        new() { Across = Align.STRETCH, Children = [new Heading { Text = Localization.Say(title) }, rows] };
}
