/*
 * Show stores what to offer and presents the picker, and Open fills the avatar tab from those
 * fields. Connect builds the country list and ties the view's signals to the handlers. A chosen
 * avatar or frame closes the picker before its signal is raised, while VIP frames and avatars that
 * must be obtained take a detour first.
 */
namespace EmberAndOath.Client;

/// <summary>The player chooses an avatar. For his own profile, he can also choose a country and a frame.</summary>
public sealed class AvatarPickerViewController() : PickerViewController<AvatarPickerView>(AvatarPickerLayout.Build)
{
    public Signal<AvatarType> OnSelectAvatar = new();
    public Signal<FrameType> OnSelectFrame = new();

    /// <summary>Raised while the picker stays open, unlike the others.</summary>
    public Signal<Country> OnSelectCountry = new();

    /// <summary>
    /// While this is null, the wardrobe is asked again each time the avatar tab is shown, so a new
    /// purchase appears.
    /// </summary>
    private List<AvatarType>? offeredAvatars;
    /// <summary>
    /// Has the same order as the drop-down's choices, because an index is all that passes between
    /// the two.
    /// </summary>
    private List<Country> countries = [];
    private bool showCountryAndFrames;
    private AvatarType inUse;

    /// <param name="selectableAvatars">Null for all that the player owns or can buy now.</param>
    /// <param name="inUse">Marked as the current choice.</param>
    public void Show(bool bundleSelectionMode, IEnumerable<AvatarType>? selectableAvatars, bool showCountryAndFrames, AvatarType inUse,
        UIViewController parent)
    {
        // The fields are set before Present, since Open builds the tiles from them.
        this.inUse = inUse;
        this.bundleSelectionMode = bundleSelectionMode;
        this.showCountryAndFrames = showCountryAndFrames;
        offeredAvatars = selectableAvatars?.ToList();
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        // Starts on the avatar tab, whichever tab was selected last.
        ButtonClick_Avatars();
        view.avatars.ScrollToStart();
        EventsManager.Instance.OnViewControllerOpened.Invoke(this);
    }

    /// <summary>
    /// IndexOf gives -1 for a country that isn't in the list; Max turns that into 0, the first
    /// entry, which is INTERNATIONAL. Null instead of an index hides the country and the tabs.
    /// </summary>
    public void ButtonClick_Avatars() => view.ShowAvatars(
        (offeredAvatars ?? Wardrobe.AVATARS.GetSelectable())
            .Select(avatar => new AvatarPickerItemData(avatar, bundleSelectionMode, avatar == inUse)),
        showCountryAndFrames ? Math.Max(0, countries.IndexOf(User.accountInfo.displayCountry.Value)) : null);

    /// <summary>
    /// VIP frames are listed for players without VIP too, and SelectFrame then makes the offer.
    /// Other frames appear only if they are free or owned.
    /// </summary>
    public void ButtonClick_Frames() => view.ShowFrames(Enum.GetValues<FrameType>()
        .Where(frame => frame > FrameType.UNSUPPORTED && (frame.IsFree() || frame.IsVip() || User.economyInfo.ownedFrames.Contains(frame))));

    protected override void ShowRecords() => ShowTab(view.tabs.Selected);

    protected override void Connect()
    {
        // False sorts before true, so INTERNATIONAL comes first and the rest follow by name.
        countries =
        [
            .. Enum.GetValues<Country>().Where(country => country > Country.UNSUPPORTED)
                .OrderBy(country => country != Country.INTERNATIONAL).ThenBy(country => country.GetName(), NameOrder.Current),
        ];
        view.countryDropDown.Choices = [.. countries.Select(country => new Choice(Localization.Prepare(country.GetName()), country.GetSprite()))];
        view.countryDropDown.onValueChanged += index => OnSelectCountry.Invoke(countries[index]);
        view.tabs.OnSelected += ShowTab;
        // Subscribes once for each tile that the list creates, not at each showing, so a reused
        // tile doesn't report a choice twice.
        view.avatars.OnNewItem += item => item.OnSelect += SelectAvatar;
        view.frames.OnNewItem += item => item.OnSelect += SelectFrame;
    }

    private void ShowTab(int tab)
    {
        if (tab == 0)
            ButtonClick_Avatars();
        else
            ButtonClick_Frames();
    }

    /// <summary>
    /// The closing is passed to Obtain as a callback, so the picker isn't closed here directly.
    /// </summary>
    private void SelectAvatar(AvatarType avatar) => Obtain(Wardrobe.AVATARS, avatar, () => Close(() => OnSelectAvatar.Invoke(avatar)));

    private void SelectFrame(FrameType frame)
    {
        // A VIP frame without VIP leads to the offer; the picker isn't closed here and no choice
        // is reported.
        if (frame.IsVip() && !IsVip)
            OfferVip();
        else
            Close(() => OnSelectFrame.Invoke(frame));
    }
}
