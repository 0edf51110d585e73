/*
 * Builds the frame of the settings and the parts that its pages share. Build creates the modal
 * with the tabs at the left, an empty room for the pages and a row of buttons at the foot, and
 * assigns them to the view, where SettingsViewController connects them. ShortPage, Heading, Break
 * and Remark serve the layouts of the single pages. Texts are looked up once, while building, so a
 * new language needs new widgets.
 */
namespace EmberAndOath.Client;

public static class SettingsLayout
{
    /// <summary>
    /// FOOT is 120 + 48 = 168: the height of the buttons and the gap above them, where the divider
    /// lies. The room for the pages ends another 48 higher, at 216. On a short page the rows leave
    /// 760 + 64 = 824 free for the picture and its gap.
    /// </summary>
    private const float WIDTH = 3340, HEIGHT = 1320, TABS = 760, PAGES = 866, BUTTONS = 120, FOOT = BUTTONS + 48, PICTURE = 760, GAP = 64;

    /// <summary>
    /// Makes a tab for each entry of SettingsPage.ALL, also for those not offered now, because the
    /// tab bar finds tabs by their index in that list.
    /// </summary>
    public static Modal Build(SettingsView view) => new(view)
    {
        Title = Localization.Say(LocKey.SETTINGS),
        PanelWidth = WIDTH,
        Content =
        [
            new Box
            {
                // The margin is taken off twice, once for each side of the panel.
                Width = WIDTH - 2 * Panel.MARGIN, Height = HEIGHT,
                Children =
                [
                    view.tabs = new SideTabs(SideTab.HEIGHT, [.. SettingsPage.ALL.Select(page => (page.Text, (string?)page.Symbol))])
                    {
                        Place = Place.Left(TABS, -44, 0, FOOT),
                    },
                    view.room = new Box { Place = Place.Fill(PAGES, 0, 0, FOOT + 48) },
                    new Divider { Place = Place.Bottom(3, 0, FOOT) },
                    BuildButtons(view),
                ],
            },
        ],
    };

    /// <summary>A page with only a few rows, beside a picture.</summary>
    public static Page ShortPage(View view, string picture, StageTone tone, params Widget[] rows) => new(view)
    {
        Children =
        [
            new Column { Place = Place.Fill(0, 0, PICTURE + GAP, 0), Spacing = SettingRow.GAP, Across = Align.STRETCH, Children = rows },
            new Stage
            {
                Tone = tone, Place = Place.Right(PICTURE),
                Children = [new Image { Sprite = Artwork.Picture(picture), KeepsAspect = true, Place = Place.At(Spot.CENTRE, 0, -40, 620, 620) }],
            },
        ],
    };

    public static Heading Heading(LocKey text) => new() { Text = Localization.Say(text), LocalizesAlignment = true, Height = 100 };

    /// <summary>The space between the last row of a section and the next heading.</summary>
    public static Box Break() => new() { Height = 36 };

    /// <summary>A short explanation below a control.</summary>
    public static Caption Remark(string text = "") => new()
    {
        Text = text, Format = TextStyle.Body(46, 500).In(Palette.TEXT_FAINT) with { Wrap = true }, LocalizesAlignment = true, Height = 120,
    };

    /// <summary>
    /// All five buttons are created here; SettingsViewController.Open decides whether those for
    /// patch notes and chat are visible.
    /// </summary>
    private static Row BuildButtons(SettingsView view) => new()
    {
        Place = Place.Bottom(BUTTONS), Spacing = 40, Across = Align.STRETCH,
        Children =
        [
            view.patchNotesButton = Button(LocKey.NEWS_TITLE_PATCH_NOTES, "Orders"),
            view.manualButton = Button(LocKey.MANUAL, "Book"),
            view.chatButton = Button(LocKey.USER_TOOLTIP_CHAT, "Chat"),
            view.creditsButton = Button(LocKey.SETTINGS_CREDITS, "Laurels"),
            view.quitButton = Button(LocKey.GRAPHICS_SETTINGS_QUIT, "Exit"),
        ],
    };

    /// <summary>
    /// No width of its own and the same Grow give the buttons equal widths, whatever the length of
    /// their texts.
    /// </summary>
    private static EmberButton Button(LocKey text, string symbol) =>
        new() { Text = Localization.Say(text), Symbol = symbol, Kind = ButtonKind.IRON, Width = 0, Grow = 1 };
}
