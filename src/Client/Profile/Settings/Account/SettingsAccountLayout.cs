/*
 * Builds the widgets of the account tab and hands them to its view. Build assigns each widget that
 * is needed later to a field of the view in the same expression that places it in the tree. Rows
 * for the id, the subscription and Discord stand in a column, and three large buttons stand at the
 * bottom. The click handlers are added by the controller.
 */
namespace EmberAndOath.Client;

public static class SettingsAccountLayout
{
    /// <summary>
    /// A button of 120 in a row of 170 leaves 50 of the height free.
    /// </summary>
    private const float ROW = 170, BUTTON = 120, BUTTON_WIDTH = 520;

    /// <summary>
    /// A field that isn't assigned here stays null, and the view's Show or the controller's Connect
    /// would fail on it.
    /// </summary>
    public static Page Build(SettingsAccountView view) => new(view)
    {
        Children =
        [
            new Column
            {
                Place = Place.Fill(), Spacing = SettingRow.GAP, Across = Align.STRETCH,
                Children =
                [
                    new Heading { Text = Localization.Say(LocKey.ACCOUNT), Height = 100 },
                    Line("User", view.accountIdLabel = Words(), view.copyButton = Button(LocKey.COPY, "Copy")),
                    Line("Crown", view.subscriptionTypeLabel = Words(),
                        view.subscriptionStateLabel = new Caption { Format = TextStyle.BODY.In(Palette.TEXT_QUIET).AtRight, Width = 860 },
                        view.manageButton = Button(LocKey.MANAGE, "Sliders")),
                    BuildDiscord(view),
                ],
            },
            new Row
            {
                Place = Place.Bottom(168, 0, 120), Spacing = 48, Along = Align.CENTRE,
                Children =
                [
                    view.linkButton = Way(LocKey.ACCOUNT_LINK, "Link", ButtonKind.EMBER),
                    view.signOutButton = Way(LocKey.SIGN_OUT, "Exit", ButtonKind.IRON),
                    view.deleteButton = Way(LocKey.ACCOUNT_DELETE, "Delete", ButtonKind.WAX),
                ],
            },
        ],
    };

    /// <summary>
    /// Holds both the code field and the linked group, since the view's Show makes just one of them
    /// active.
    /// </summary>
    private static ListRow BuildDiscord(SettingsAccountView view) => Line("Chat", Words(Localization.Say(LocKey.ACCOUNT_DISCORD)),
        view.discordCodeField = new TextField { Placeholder = Localization.Say(LocKey.ACCOUNT_DISCORD_CODE), Width = 1000, Height = BUTTON },
        view.discordLinkedGroup = new Row
        {
            Spacing = 40,
            Children =
            [
                new Ribbon { IsGain = true, Text = Localization.Say(LocKey.ACCOUNT_LINKED_STAMP), Width = 420 },
                view.unlinkDiscordButton = Button(LocKey.ACCOUNT_UNLINK, "Cross"),
            ],
        });

    private static ListRow Line(string symbol, params Widget[] cells) => new()
    {
        Height = ROW, Touchable = false, Cells = [new SymbolImage { Symbol = symbol, Color = Palette.BRASS.Bright, Size = 84 }, .. cells],
    };

    /// <summary>
    /// Has no width of its own but grows, so the cells after it are pushed to the end of the row.
    /// </summary>
    private static Caption Words(string text = "") => new() { Text = text, Format = TextStyle.LEAD, Width = 0, Grow = 1 };

    private static EmberButton Button(LocKey text, string symbol) =>
        new() { Text = Localization.Say(text), Symbol = symbol, Kind = ButtonKind.IRON, Width = BUTTON_WIDTH, Height = BUTTON };

    /// <summary>
    /// Three of these with two gaps of 48 take 2316 of the width.
    /// </summary>
    private static EmberButton Way(LocKey text, string symbol, ButtonKind kind) =>
        new() { Text = Localization.Say(text), Symbol = symbol, Kind = kind, Width = 740, Height = 168, TextSize = 60 };
}
