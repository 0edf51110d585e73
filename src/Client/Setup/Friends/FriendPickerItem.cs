/*
 * A row of the picker, with a button to select the player or one to undo that. It never changes
 * the selection itself: it raises a signal with the user id, the controller changes the shared
 * list, and UpdateUI then reads that list again.
 */
namespace EmberAndOath.Client;

/// <param name="selectedUserIds">The picker's list itself, so that the item always knows whether it is selected.</param>
public sealed record FriendPickerItemData(UserInfo userInfo, IReadOnlyList<long> selectedUserIds);

public sealed class FriendPickerItem : PickerRow, IPoolObject<FriendPickerItemData>
{
    public Signal<long> OnSelectFriend = new(), OnUnselectFriend = new();

    private readonly PresenceView presenceView = new();

    private readonly EmberButton unselectButton = new()
    {
        Text = Localization.Say(LocKey.SELECTED), Symbol = "Accept", Kind = ButtonKind.VERDIGRIS, Width = 420,
    };

    public FriendPickerItem()
    {
        Cells = [avatarView, usernameLabel, presenceView, selectButton, unselectButton];
        selectButton.onClick += ButtonClick_Select;
        unselectButton.onClick += ButtonClick_Unselect;
        // A tap anywhere on the row acts as its visible button. Which one that is gets decided at
        // the tap, as the buttons swap with each selection.
        onClick += () => (selectButton.Active ? selectButton : unselectButton).onClick.Invoke();
    }

    /// <summary>
    /// Null until Initialize has run, so UserId can't be read before.
    /// </summary>
    public FriendPickerItemData Data { get; private set; } = null!;

    public long UserId => Data.userInfo.accountInfo.userId;

    public void Initialize(FriendPickerItemData data)
    {
        Data = data;
        UpdateUI();
    }

    public void UpdateUI()
    {
        Show(Data.userInfo.accountInfo);
        presenceView.Init(UserId, hideIfMissing: false);
        IsSelected = unselectButton.Active = Data.selectedUserIds.Contains(UserId);
        selectButton.Active = !IsSelected;
    }

    public void ButtonClick_Select() => OnSelectFriend.Invoke(UserId);

    public void ButtonClick_Unselect() => OnUnselectFriend.Invoke(UserId);
}
