/*
 * Builds the modal for finding a team and fills the widget fields of the view on the way. The
 * view's methods and the controller's Connect use those fields, so Build has to run before them.
 */
namespace EmberAndOath.Client;

public static class GameEventInvitationLayout
{
    private const float WIDTH = 2300;

    public static Modal Build(GameEventInvitationView view)
    {
        // The list is made first because both offers are added to its content. They scroll with
        // the invitations, and the view later moves them to the two ends.
        view.invitationsPool = new(ScrollList.Rows(28)) { Width = WIDTH - 2 * Panel.MARGIN, Height = 1440 };
        view.sendInvitationGo = view.invitationsPool.Content.AddChild(Offer(StageTone.EMBER, "Friends", LocKey.NO_SENT_INVITATION,
            view.sendInvitationButton = Answer(LocKey.INVITE, ButtonKind.EMBER)));
        view.autoMatchGo = view.invitationsPool.Content.AddChild(Offer(StageTone.TEAL, "Dice", LocKey.GAME_EVENT_AUTO_MATCH_DESCRIPTION,
            view.autoMatchSpinner = new BusyFlames(),
            view.autoMatchJoinButtonGo = Answer(LocKey.JOIN, ButtonKind.VERDIGRIS),
            view.autoMatchCancelButtonGo = Answer(LocKey.CANCEL, ButtonKind.IRON)));

        return new Modal(view) { Title = Localization.Say(LocKey.YOUR_TEAM), PanelWidth = WIDTH, Content = [view.invitationsPool] };
    }

    /// <summary>
    /// Uses the poster only as a coloured background: tone and room are set directly instead of
    /// through ShowEvent. As CupRoom is above 0, the shade runs sideways, from 294 (420 * 0.7) to
    /// 894, behind the text.
    /// </summary>
    private static EventPoster Offer(StageTone tone, string symbol, LocKey text, params Widget[] buttons) => new()
    {
        Tone = tone, Height = 380, Bite = 36, CupRoom = 420,
        Children =
        [
            new Row
            {
                Place = Place.Fill(90, 0, 70, 0), Spacing = 50,
                Children =
                [
                    new Seal { Kind = SealKind.SWORN, Symbol = symbol, Radius = 120, Touchable = false },
                    new Caption
                    {
                        Text = Localization.Say(text), Format = TextStyle.Display(70).Outlined(5) with { Wrap = true },
                        LocalizesAlignment = true, Width = 0, Grow = 1, Height = 300,
                    },
                    .. buttons,
                ],
            },
        ],
    };

    private static EmberButton Answer(LocKey text, ButtonKind kind) =>
        new() { Text = Localization.Say(text), Kind = kind, Width = 560, Height = 168 };
}
