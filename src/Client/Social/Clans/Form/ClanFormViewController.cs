/*
 * Runs the window that both creating and changing a clan share. Connect wires the buttons; the
 * pickers write their choice back into the view, and the submit button sends the view's current
 * Data through Submit. Submit checks the texts and passes good ones to Accept, where the derived
 * class deals with the price and the server call.
 */
namespace EmberAndOath.Client;

/// <summary>The window with the form that creates or changes a clan. It opens the pickers for shield and emblem, and checks the texts.</summary>
public abstract class ClanFormViewController(LocKey title) : UIModalViewController<ClanForm>(form => ClanFormLayout.Build(form, title))
{
    protected static InformationController Records => InformationController.Instance;

    public void ChangeShield()
    {
        ClanShieldPickerViewController picker = Screens.Get<ClanShieldPickerViewController>();
        picker.OnSelectClanShield.SetListener(option => view.SetShieldColor(option.color));
        // Read at each click, so the picker marks the colour as edited in the form and not the one
        // that the clan has stored.
        picker.ColorInUse = view.Data.shieldColor;
        Present(picker);
    }

    public void ChangeAvatar()
    {
        AvatarPickerViewController picker = Screens.Get<AvatarPickerViewController>();
        picker.OnSelectAvatar.SetListener(view.SetAvatar);
        picker.Show(bundleSelectionMode: false, selectableAvatars: null, showCountryAndFrames: false, view.Data.shieldAvatarType, this);
    }

    public void ButtonClick_Submit() => Submit(view.Data);

    /// <summary>
    /// Stops at the first error, so one balloon shows at a time and the name goes first. A name of
    /// blanks is refused even if its length is in range, while a blank description passes. It takes
    /// the data as a parameter so that CreateClanViewController can submit the same values again
    /// after a purchase.
    /// </summary>
    public void Submit(ClanFormData data)
    {
        const int LEAST = Constants.CLAN_NAME_LENGTH_MIN, MOST = Constants.CLAN_NAME_LENGTH_MAX;
        if (string.IsNullOrWhiteSpace(data.name) || data.name.Length is < LEAST or > MOST)
            view.ShowNameError(Localization.Say(LocKey.ERROR_TEXT_LENGTH, LEAST, MOST));
        else if (!string.IsNullOrWhiteSpace(data.description) && data.description.Length > Constants.CLAN_DESCRIPTION_LENGTH_MAX)
            view.ShowDescriptionError(Localization.Say(LocKey.ERROR_TEXT_LENGTH, 0, Constants.CLAN_DESCRIPTION_LENGTH_MAX));
        else
            Accept(data);
    }

    /// <summary>Called with valid texts.</summary>
    protected abstract void Accept(ClanFormData data);

    protected override void Connect()
    {
        view.changeShieldButton.onClick += ChangeShield;
        view.changeAvatarButton.onClick += ChangeAvatar;
        view.submitButton.onClick += ButtonClick_Submit;
    }
}
