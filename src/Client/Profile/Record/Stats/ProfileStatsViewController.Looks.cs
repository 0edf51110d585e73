/*
 * Opens the editor for each look and saves what the player picks. The Change methods are run by
 * the view's signals and go through Edit, which lets in the profile's owner alone. Choices of
 * portrait, colour and skin then go through Save, which sends the request and afterwards writes
 * the value into the signed-in user's record. The alias editor just reports that a change was
 * made, and the emote picker is opened without a listener. ShowRecords, in the other half of the
 * class, redraws the view.
 */
namespace EmberAndOath.Client;

// What a player can change in his own profile. The record is changed only after the server has saved the change.
public sealed partial class ProfileStatsViewController
{
    /// <summary>
    /// Looked up at each use, so a listener that runs later reads the values of that moment.
    /// </summary>
    private AccountInfo Account => User.accountInfo;

    public void ChangeAvatar() => Edit<AvatarPickerViewController>(picker =>
    {
        // The server takes avatar, country and frame in one request, so each listener passes its
        // new value with the two current ones. A new country, for example, goes out with the
        // avatar and frame that the account has when it is picked, which keeps an earlier choice
        // from the same picker.
        picker.OnSelectAvatar.SetListener(avatar => SavePortrait(avatar, Account.displayCountry.Value, Account.frameType.Value));
        picker.OnSelectCountry.SetListener(country => SavePortrait(Account.avatarType.Value, country, Account.frameType.Value, confirms: true));
        picker.OnSelectFrame.SetListener(frame => SavePortrait(Account.avatarType.Value, Account.displayCountry.Value, frame));
        picker.Show(bundleSelectionMode: false, null, showCountryAndFrames: true, Account.avatarType.Value, this);
    });

    public void ChangeAlias() => Edit<ChangeAliasViewController>(editor =>
    {
        // The new alias is ignored here. This code doesn't write it to the record and just stores
        // the user's data again.
        editor.OnChangeAlias.SetListener(_ => OnLooksChanged());
        Present(editor);
    });

    public void ChangeColor() => PickColor(primary: true);

    public void ChangeSecondaryColor() => PickColor(primary: false);

    public void ChangeSkin() => Edit<SkinPickerViewController>(picker =>
    {
        picker.OnSelectSkin.SetListener((skin, variant) => Save(
            done => UserModule.ChangeSkin(skin, variant, done),
            account =>
            {
                account.skinTypeVariant.Value = variant;
                account.skinType.Value = skin;
            }));
        picker.Show(bundleSelectionMode: false, null, Account.skinType.Value, Account.skinTypeVariant.Value, this);
    });

    public void ChangeEmote() => Edit<EmotePickerViewController>(picker => picker.Show(null, this));

    /// <summary>
    /// The flag has to choose the same colour in three places: the request, the field that is
    /// written and the colour the picker starts with.
    /// </summary>
    private void PickColor(bool primary) => Edit<ColorPickerViewController>(picker =>
    {
        picker.OnSelectColor.SetListener(color => Save(
            done => UserModule.ChangeColor(color, primary, done),
            account => (primary ? account.colorType : account.secondaryColorType).Value = color));
        picker.Show(bundleSelectionMode: false, null, (primary ? Account.colorType : Account.secondaryColorType).Value, this);
    });

    private void Edit<TEditor>(Action<TEditor> open) where TEditor : UIModalViewController, new()
    {
        // Does nothing in another player's profile, where Account would be that player's.
        if (localUser)
            open(Screens.Get<TEditor>());
    }

    /// <param name="confirms">Whether a message says that the change is saved, because the picker stays open and covers the profile.</param>
    private void SavePortrait(AvatarType avatar, Country country, FrameType frame, bool confirms = false) => Save(
        done => UserModule.ChangeAvatar(avatar, country, frame, done),
        account =>
        {
            account.avatarType.Value = avatar;
            account.displayCountry.Value = country;
            account.frameType.Value = frame;
            if (confirms)
                ToastViewController.Instance.Show(LocKey.CHANGES_SAVED);
        });

    /// <summary>
    /// Takes the request as a function that needs a callback, and the change to the record as
    /// another. The request starts inside CallServer, which supplies the object that judges the
    /// result.
    /// </summary>
    private void Save(Action<Action<UserModuleResult>> request, Action<AccountInfo> apply) => CallServer(call => request(result =>
    {
        // A failed request leaves the record as it was. The user may also have signed out before
        // the answer came, and then there is no record to change.
        if (!call.Succeeded(result) || InformationController.SignedInUser is not { } user)
            return;

        // Writes to the signed-in user and not to User, because the profile may show another
        // player by now. While the own profile is open, both are the same object.
        apply(user.accountInfo);
        OnLooksChanged();
    }));

    private void OnLooksChanged()
    {
        // Comes after the record has been changed, so the stored data includes the new look.
        InformationController.Instance.StoreUserDataForPractice();
    }
}
