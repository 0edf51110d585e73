/*
 * Lets the player filter clans by name, language, join type and whether full clans are hidden. A
 * change to a control runs ClanSearch, which reads the controls into a new ClanSearchParams and
 * sends it through OnClanSearch. ClanListViewController listens there, and also calls
 * CreateClanSearchParams itself to load the page.
 */
namespace EmberAndOath.Client;

/// <param name="language">Null for any.</param>
/// <param name="joinType">Null for any.</param>
public sealed record ClanSearchParams(string name, ClanLanguage? language, ClanJoinType? joinType, bool hideFull);

public sealed class ClanListView : SimpleClanListView
{
    /// <summary>
    /// Position of the entry that Filter puts before the choices. It pushes each real choice up by
    /// one.
    /// </summary>
    private const int ANY = 0;
    private const float FILTER_HEIGHT = 116;

    public readonly TextField clanNameInputField = new()
    {
        Placeholder = Localization.Say(LocKey.CLAN_NAME), Symbol = "Search", Grow = 1, Width = 0, Height = FILTER_HEIGHT,
    };

    public readonly DropDown languageDropdown = Filter(LocKey.CLAN_LANGUAGE_ANY, ClanChoices.Languages, 620);
    public readonly DropDown joinTypeDropdown = Filter(LocKey.CLAN_JOIN_TYPE_ANY, ClanChoices.JoinTypes, 520);
    public readonly ToggleSwitch hideFullToggle = new();

    public Signal<ClanSearchParams> OnClanSearch = new();

    public static Page Build(ClanListView view) => view.BuildPage(LocKey.CLAN_NONE_FOUND,
        view.clanNameInputField,
        view.languageDropdown,
        view.joinTypeDropdown,
        new Caption { Text = Localization.Say(LocKey.HIDE_FULL_CLANS), Format = TextStyle.BODY.AtRight with { Wrap = true }, Width = 440 },
        view.hideFullToggle);

    /// <summary>
    /// A drop-down at 0 gives null, and one at 3 gives index 2 of its array. This needs
    /// ClanChoices.Languages to have the order of LANGUAGES, and JoinTypes that of JOIN_TYPES, or
    /// the search would use another value than the one shown.
    /// </summary>
    public ClanSearchParams CreateClanSearchParams() => new(
        clanNameInputField.Text,
        languageDropdown.Value == ANY ? null : ClanChoices.LANGUAGES[languageDropdown.Value - 1],
        joinTypeDropdown.Value == ANY ? null : ClanChoices.JOIN_TYPES[joinTypeDropdown.Value - 1],
        hideFullToggle.IsOn);

    public void ClanSearch() => OnClanSearch.Invoke(CreateClanSearchParams());

    protected override void Awake()
    {
        clanNameInputField.onEndEdit += _ => ClanSearch();
        languageDropdown.onValueChanged += _ => ClanSearch();
        joinTypeDropdown.onValueChanged += _ => ClanSearch();
        hideFullToggle.onValueChanged += _ => ClanSearch();
    }

    private static DropDown Filter(LocKey any, Choice[] choices, float width) =>
        new() { Choices = [new(Localization.Say(any)), .. choices], Value = ANY, Width = width, Height = FILTER_HEIGHT };
}
