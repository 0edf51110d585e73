/*
 * Builds the window of the clan form: the banner with its two change buttons on one side, the
 * fields and the submit button on the other. Build creates the widgets and stores those that the
 * form needs in its fields while the tree is put together. ClanForm.Awake and
 * ClanFormViewController.Connect then subscribe to them without null checks, so a widget dropped
 * here breaks them. The layout sets no clan values; ClanForm fills those in later.
 */
namespace EmberAndOath.Client;

public static class ClanFormLayout
{
    /// <summary>
    /// Inset shared by the column of fields and the row of the submit button, so that both keep
    /// clear of the banner and line up with each other.
    /// </summary>
    private const float BANNER_ROOM = 1280;

    /// <summary>
    /// The assignments inside the initializers do two jobs: they place the widget in the tree and
    /// hand it to the form. The submit button gets no text here, since its label depends on whether
    /// the form creates or updates.
    /// </summary>
    public static LargeModal Build(ClanForm form, LocKey title) => new(form)
    {
        Title = Localization.Say(title),
        PanelWidth = 3200, KeepsHeight = true,
        Content =
        [
            form.banner = new ClanBanner { Place = Place.Left(ClanBanner.WIDTH, 90, 0, 200) },
            new Row
            {
                Place = Place.At(Spot.BOTTOM_LEFT, 20, 24, ClanBanner.WIDTH + 140, 136), Spacing = 24,
                Children =
                [
                    form.changeShieldButton = ChangeButton(LocKey.CHANGE_SHIELD, "Defend"),
                    form.changeAvatarButton = ChangeButton(LocKey.CLAN_CHANGE_EMBLEM, "Avatar"),
                ],
            },
            new Column
            {
                Place = Place.Fill(BANNER_ROOM, 20, 20, 260), Spacing = 40, Across = Align.STRETCH,
                Children = [BuildName(form), BuildDescription(form), BuildChoices(form), BuildTrophies(form)],
            },
            new Row
            {
                Place = Place.Bottom(180, BANNER_ROOM, 10, 20), Along = Align.CENTRE,
                Children = [form.submitButton = new EmberButton { Glow = 60, Width = 860, Height = 180 }],
            },
        ],
    };

    /// <summary>
    /// Both buttons have the same zero width and the same Grow, so they have an equal claim on the
    /// row whatever the length of their translated texts.
    /// </summary>
    private static EmberButton ChangeButton(LocKey text, string symbol) =>
        new() { Kind = ButtonKind.IRON, Text = Localization.Say(text), Symbol = symbol, Grow = 1, Width = 0, Height = 136, TextSize = 48 };

    /// <summary>
    /// The button beside the name shows what a new name costs. ClanForm hides it when a clan is
    /// created and writes the price on it for an update. The field limits only the greatest length;
    /// the least length is checked when the form is submitted, so that the player can type freely
    /// until then.
    /// </summary>
    private static Row BuildName(ClanForm form) => new()
    {
        Spacing = 32,
        Children =
        [
            form.nameInputField = new TextField
            {
                Title = Localization.Say(LocKey.CLAN_NAME), Symbol = "Edit", Grow = 1, Width = 0, Height = TextField.TALL,
                MaxLength = Constants.CLAN_NAME_LENGTH_MAX, Filter = StringUtils.ValidateInput,
            },
            form.nameChangeCostLabel = new EmberButton { Kind = ButtonKind.IRON, Picture = "hardcurrency", Width = 320, Height = 136 },
        ],
    };

    /// <summary>
    /// The field uses the same maximum as the check in ClanFormViewController.Submit, so the two
    /// have to change together.
    /// </summary>
    private static Column BuildDescription(ClanForm form) => new()
    {
        Grow = 1, Spacing = 12, Across = Align.STRETCH,
        Children =
        [
            new Heading { Text = Localization.Say(LocKey.CLAN_DESCRIPTION), LocalizesAlignment = true },
            form.descriptionInputField = new TextField
            {
                HasLines = true, OwnFormat = TextStyle.PARAGRAPH.Flowing, Grow = 1, Height = 400,
                MaxLength = Constants.CLAN_DESCRIPTION_LENGTH_MAX, Filter = StringUtils.ValidateInput,
            },
        ],
    };

    /// <summary>
    /// ClanForm turns a dropdown's position into a value through ClanChoices.JOIN_TYPES and
    /// ClanChoices.LANGUAGES. The choices given here must therefore stand in the same order as
    /// those arrays, or the player would pick one entry and store another.
    /// </summary>
    private static Row BuildChoices(ClanForm form) => new()
    {
        Spacing = 32,
        Children =
        [
            form.joinTypeDropdown = TallDropDown(LocKey.JOIN_TYPE, ClanChoices.JoinTypes),
            form.languageDropdown = TallDropDown(LocKey.LANGUAGE, ClanChoices.Languages),
        ],
    };

    private static DropDown TallDropDown(LocKey title, Choice[] choices) =>
        new() { Title = Localization.Say(title), Choices = choices, Grow = 1, Width = 0, Height = DropDown.TALL };

    /// <summary>
    /// The row only frames the selector. ClanForm.Awake wires the selector's arrows, and ClanForm
    /// writes the number between them.
    /// </summary>
    private static ListRow BuildTrophies(ClanForm form) => new()
    {
        Height = DropDown.TALL, Touchable = false,
        Cells =
        [
            new Image { Sprite = Artwork.Picture("trophy"), KeepsAspect = true, Touchable = false, Width = 96, Height = 96 },
            new Caption { Text = Localization.Say(LocKey.REQUIRED_TROPHIES), Format = TextStyle.PANEL_TITLE, Grow = 1, Width = 0 },
            form.requiredTrophies = new Selector(),
        ],
    };
}
