/*
 * Holds the clan values being edited and keeps the controls in step with them. Edits to the
 * shield, emblem, join type, language, required trophies and name all end in Change, which stores
 * the record, redraws the banner and refreshes the trophy selector. The two texts live in their
 * input fields while the player types, and Data merges them into the record when it is read.
 * ClanFormLayout.Build must have assigned the widgets before Awake wires them, and ShowCreate or
 * ShowUpdate fills them at each opening.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// The form that creates or changes a clan. A clan may have values that the form doesn't offer, such as being closed. They are
/// kept until the player uses their control.
/// </summary>
public sealed class ClanForm : View
{
    private const float BALLOON_SECONDS = 2;

    public ClanBanner banner = null!;
    public EmberButton changeShieldButton = null!, changeAvatarButton = null!, nameChangeCostLabel = null!, submitButton = null!;
    public TextField nameInputField = null!, descriptionInputField = null!;
    public DropDown joinTypeDropdown = null!, languageDropdown = null!;
    public Selector requiredTrophies = null!;

    /// <summary>
    /// Replaced as a whole by Change. Its name and description are those of the last Fill and go
    /// stale as the player types, so code that needs the current texts must read Data.
    /// </summary>
    private ClanFormData data = new("", "", AvatarType.AVATAR_0, 1, ClanJoinType.OPEN, 0, ClanLanguage.NONE);
    private int renamePrice;

    public ClanFormData Data => data with { name = nameInputField.Text, description = descriptionInputField.Text };

    private static IReadOnlyList<int> Steps => Constants.REQUIRED_TROPHIES;

    /// <summary>
    /// The selected language is cast to an index, so ClanChoices.LANGUAGES must have an entry at
    /// the position of that number.
    /// </summary>
    public void ShowCreate(int price)
    {
        Fill(new("", "", AvatarType.AVATAR_0, 1, ClanJoinType.OPEN, 0, ClanChoices.LANGUAGES[(int)Localization.SelectedLanguage]));
        nameChangeCostLabel.Active = false;
        submitButton.Kind = ButtonKind.VERDIGRIS;
        submitButton.Picture = "softcurrency";
        submitButton.Text = Localization.Prepare(Formats.Number(price));
    }

    public void ShowUpdate(Clan clan, int renamePrice)
    {
        Fill(ClanFormData.Of(clan));
        // Kept because the cost button's balloon, which opens on a later click, quotes the price.
        this.renamePrice = renamePrice;
        nameChangeCostLabel.Text = Localization.Prepare(Formats.Number(renamePrice));
        submitButton.Text = Localization.Say(LocKey.UPDATE);
    }

    public void SetShieldColor(int color) => Change(data with { shieldColor = color });

    public void SetAvatar(AvatarType avatarType) => Change(data with { shieldAvatarType = avatarType });

    public void ShowNameError(string text) => ShowError(text, nameInputField);

    public void ShowDescriptionError(string text) => ShowError(text, descriptionInputField);

    public void ButtonClick_NameUpdateCost() =>
        ShowBalloon(Localization.Say(LocKey.UPDATE_CLAN_NAME_COST, renamePrice), nameChangeCostLabel, new Vector2(0, -120), widest: 750);

    protected override void Awake()
    {
        nameChangeCostLabel.onClick += ButtonClick_NameUpdateCost;
        nameInputField.onValueChanged += _ =>
        {
            nameInputField.IsWrong = false;
            // The record doesn't change here. The call redraws the banner, which reads the new
            // name from the input field.
            Change(data);
        };
        descriptionInputField.onValueChanged += _ => descriptionInputField.IsWrong = false;
        requiredTrophies.prevArrow.onClick += ButtonClick_PrevRequiredTrophies;
        requiredTrophies.nextArrow.onClick += ButtonClick_NextRequiredTrophies;
        joinTypeDropdown.onUsed += TakeJoinType;   // onValueChanged isn't raised for the choice that is shown already
        joinTypeDropdown.onValueChanged += _ => TakeJoinType();
        languageDropdown.onValueChanged += choice => Change(data with { language = ClanChoices.LANGUAGES[choice] });
    }

    /// <summary>
    /// The mark stays after the balloon has gone, until the player edits that field or the form is
    /// filled again.
    /// </summary>
    private static void ShowError(string text, TextField field)
    {
        field.IsWrong = true;
        ShowBalloon(text, field, Vector2.Zero, widest: 1500);
    }

    private static void ShowBalloon(string text, Widget below, Vector2 offset, float widest) =>
        UIBalloonHelpViewController.Instance.ShowHint(text, below, TooltipSide.BOTTOM, BALLOON_SECONDS, widest, offset);

    /// <summary>
    /// Sets the controls silently, so that their handlers don't write single values into the record
    /// that is about to be replaced. Change comes last because the banner takes the name from the
    /// input field, which must hold the new text by then.
    /// </summary>
    private void Fill(ClanFormData values)
    {
        nameInputField.SetSilently(values.name);
        descriptionInputField.SetSilently(values.description);
        nameInputField.IsWrong = descriptionInputField.IsWrong = false;
        // A type other than OPEN is shown as the second choice, but the record keeps the real one.
        // A closed clan thus stays closed until the player uses this control.
        joinTypeDropdown.SetSilently(values.joinType == ClanJoinType.OPEN ? 0 : 1);
        // The index is -1 for a language that isn't in the list. The record still keeps that
        // language until another is chosen.
        languageDropdown.SetSilently(Array.IndexOf(ClanChoices.LANGUAGES, values.language));
        Change(values);
    }

    private void TakeJoinType() => Change(data with { joinType = ClanChoices.JOIN_TYPES[joinTypeDropdown.Value] });

    /// <summary>
    /// Takes the nearest step below the current value, which relies on the steps being in ascending
    /// order. The value needn't be a step itself: with steps 0, 200 and 400, a clan at 300 goes to
    /// 200. With no lower step the value stays as it is.
    /// </summary>
    private void ButtonClick_PrevRequiredTrophies() =>
        Change(data with { requiredPoints = Steps.LastOrDefault(step => step < data.requiredPoints, data.requiredPoints) });

    /// <summary>
    /// The mirror of the previous arrow: with the same steps, 300 goes to 400, and 400 stays.
    /// </summary>
    private void ButtonClick_NextRequiredTrophies() =>
        Change(data with { requiredPoints = Steps.FirstOrDefault(step => step > data.requiredPoints, data.requiredPoints) });

    private void Change(ClanFormData values)
    {
        data = values;
        banner.Show(data.shieldColor, data.shieldAvatarType, nameInputField.Text);
        UpdateRequiredTrophiesUI();
    }

    /// <summary>
    /// Compares with the first and last step instead of looking up a position, so it also works for
    /// a value between steps. The list of steps must not be empty.
    /// </summary>
    private void UpdateRequiredTrophiesUI() => requiredTrophies.Show(Localization.Prepare(Formats.Number(data.requiredPoints)),
        hasPrevious: data.requiredPoints > Steps[0], hasNext: data.requiredPoints < Steps[^1]);
}
