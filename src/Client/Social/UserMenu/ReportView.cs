/*
 * Builds the dialog in which a player reports another: five reasons in a two-column grid, a text
 * field and a button to send. ReportViewController hands Build to its base class, and Build stores
 * each control in the view while it creates it, so the fields are null until Build has run. The
 * controller then resets the form each time it opens, and reads Reason and the text when the
 * player sends.
 */
namespace EmberAndOath.Client;

public sealed class ReportView : View
{
    /// <summary>
    /// INNER is what remains of WIDTH after a margin on both sides. Two cells of (INNER - 24) / 2
    /// and the spacing of 24 between them fill it exactly.
    /// </summary>
    private const float WIDTH = 1760, INNER = WIDTH - 2 * Panel.MARGIN;

    public Tab reasonAbusiveChatToggle = null!, reasonSpamToggle = null!, reasonCheatingToggle = null!;
    public Tab reasonInactivityToggle = null!, reasonInappropriateNameToggle = null!;
    public TextField inputField = null!;
    public EmberButton sendButton = null!;

    /// <summary>
    /// The first toggle that is on decides, in the order below. With none on, the answer is
    /// ABUSIVE_CHAT, which is also the reason that the controller selects on opening.
    /// </summary>
    public ReportReason Reason =>
        reasonAbusiveChatToggle.IsOn ? ReportReason.ABUSIVE_CHAT
        : reasonSpamToggle.IsOn ? ReportReason.SPAM
        : reasonCheatingToggle.IsOn ? ReportReason.CHEATING
        : reasonInactivityToggle.IsOn ? ReportReason.INACTIVITY
        : reasonInappropriateNameToggle.IsOn ? ReportReason.INAPPROPRIATE_NAME
        : ReportReason.ABUSIVE_CHAT;

    public static Modal Build(ReportView view)
    {
        // The local function at the end captures this group, so that all five tabs share it.
        var reasons = new ToggleGroup();
        return new Modal(view)
        {
            Title = Localization.Say(LocKey.REPORT_TITLE),
            PanelWidth = WIDTH,
            Content =
            [
                new Heading { Text = Localization.Say(LocKey.REPORT_REASON), Width = INNER },
                new Grid
                {
                    Width = INNER, Columns = 2, CellWidth = (INNER - 24) / 2, CellHeight = 130, Spacing = 24, Along = Align.CENTRE,
                    Children =
                    [
                        view.reasonAbusiveChatToggle = Reason(LocKey.REPORT_REASON_ABUSIVE_CHAT, "Chat"),
                        view.reasonSpamToggle = Reason(LocKey.REPORT_REASON_SPAM, "Repeat"),
                        view.reasonCheatingToggle = Reason(LocKey.REPORT_REASON_CHEATING, "Dice"),
                        view.reasonInactivityToggle = Reason(LocKey.REPORT_REASON_INACTIVITY, "Moon"),
                        view.reasonInappropriateNameToggle = Reason(LocKey.REPORT_REASON_INAPPROPRIATE_NAME, "User"),
                    ],
                },
                view.inputField = new TextField { Placeholder = Localization.Say(LocKey.REPORT_TEXT), Width = INNER, Height = 130 },
                view.sendButton = new EmberButton
                {
                    Kind = ButtonKind.WAX, Text = Localization.Say(LocKey.REPORT_SEND), Symbol = "Report", Width = 720, Height = 168,
                },
            ],
        };

        Tab Reason(LocKey text, string symbol) => new() { Text = Localization.Say(text), Symbol = symbol, Group = reasons };
    }
}
