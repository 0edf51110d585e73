/*
 * Show stores the request and presents the picker, then Open clears the last choice and loads a
 * section. Both sections end in the private Show, which filters the user ids, fetches the users
 * and fills the list. The rows report taps to SelectFriend and UnselectFriend, which change
 * selectedUserIds and refresh the row. A complete choice goes through Finish.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The player chooses a given number of friends or members of his clan.</summary>
public sealed class FriendPickerViewController() : UIModalViewController<FriendPickerView>(FriendPickerView.Build)
{
    private const float HINT_OFFSET = 80;

    /// <summary>Raised when the picker has closed after a choice, with the user ids in the order in which they were chosen.</summary>
    public Signal<List<long>> OnSelectFriends = new();

    /// <summary>
    /// The rows hold a reference to this very list, so it must be changed in place and never
    /// replaced.
    /// </summary>
    private readonly List<long> selectedUserIds = [];
    private bool friendsSection = true;
    private Func<long, bool>? isOffered;

    public int Count { get; set; } = 1;

    private static UserInfo User => InformationController.Instance.UserInfo;

    private static bool IsInClan => User.userClan.clanId.Value is not null;

    /// <param name="selected">Called with the user ids when the picker has closed. Not called if the player cancels.</param>
    /// <param name="isOffered">Tells by the user id who can be chosen. By default, everybody can.</param>
    public void Show(int count, UIViewController parent, Action<List<long>> selected, Func<long, bool>? isOffered = null)
    {
        Count = count;
        this.isOffered = isOffered;
        OnSelectFriends.SetListener(selected);
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        selectedUserIds.Clear();
        // Rows left from the last time would look selected until the new users arrive.
        view.list.Items.ForEach(item => item.UpdateUI());
        view.frame.Title = Count == 1 ? Localization.Say(LocKey.CHOOSE_FRIEND) : Localization.Say(LocKey.CHOOSE_X_FRIENDS, Count);
        // When one player is wanted, the tap on a row already finishes, so there is nothing to
        // confirm.
        view.selectButton.Active = Count > 1;
        ShowRecords();
    }

    public void ShowFriends()
    {
        friendsSection = true;
        view.tabs.Selected = FriendPickerView.FRIENDS;
        Show(User.userFriendships.Where(friend => friend.Value.state == FriendshipState.ACCEPTED).Select(friend => friend.Key));
    }

    public void ShowClan()
    {
        if (!IsInClan)
        {
            // The tap may have moved the selection to the clan's tab, so it is put back before the
            // balloon explains why.
            view.tabs.Selected = FriendPickerView.FRIENDS;
            LockHint.Show(Localization.Say(LocKey.NEED_CLAN_TO_PLAY_WITH_CLAN_TEAMMATE), view.tabs.Tabs[FriendPickerView.CLAN],
                TooltipSide.BOTTOM, new Vector2(0, -HINT_OFFSET));
            return;
        }

        friendsSection = false;
        view.tabs.Selected = FriendPickerView.CLAN;
        // The player himself is left out. Until the clan's data is there, the list is empty.
        if (InformationController.Instance.ClanInfo is { } clan)
            Show(clan.members.Select(member => member.accountInfo.userId).Where(userId => userId != User.accountInfo.userId));
        else
            view.list.Show([]);
    }

    public void SelectFriend(long userId)
    {
        if (Count == 1)
        {
            Finish([userId]);
        }
        else if (!selectedUserIds.Contains(userId))
        {
            selectedUserIds.Add(userId);
            Refresh(userId);
        }
    }

    public void UnselectFriend(long userId)
    {
        if (selectedUserIds.Remove(userId))
            Refresh(userId);
    }

    public void ButtonClick_Select()
    {
        // The number must match exactly: if 3 are wanted, 2 and 4 both bring up the balloon. The
        // caller gets a copy, because the next Open clears this list.
        if (selectedUserIds.Count == Count)
            Finish([.. selectedUserIds]);
        else
            LockHint.Show(Localization.Say(LocKey.CHOOSE_X_FRIENDS, Count), view.selectButton, TooltipSide.TOP, new Vector2(0, HINT_OFFSET));
    }

    protected override void ShowRecords()
    {
        // A player who has left his clan gets his friends here, as ShowClan would show a balloon
        // that he didn't ask for.
        if (friendsSection || !IsInClan)
            ShowFriends();
        else
            ShowClan();
    }

    protected override void Connect()
    {
        view.tabs.OnSelected += tab => (tab == FriendPickerView.FRIENDS ? (Action)ShowFriends : ShowClan)();
        view.selectButton.onClick += ButtonClick_Select;
        view.list.OnNewItem += item =>
        {
            item.OnSelectFriend += SelectFriend;
            item.OnUnselectFriend += UnselectFriend;
        };
    }

    private void Show(IEnumerable<long> userIds)
    {
        // Remembered for the answer, which may come after a change of tab. If friends were asked
        // for and the clan is now shown, true differs from false and the answer is dropped.
        bool askedForFriends = friendsSection;
        // Without a filter the call gives null, which isn't false, so everybody stays.
        CacheManager.Instance.GetUserInfos([.. userIds.Where(userId => isOffered?.Invoke(userId) != false)], (success, users) =>
        {
            if (!success || IsDestroyed || askedForFriends != friendsSection)
                return;

            view.list.Show(FriendListViewController.OnlineFirst(users!).Select(user => new FriendPickerItemData(user, selectedUserIds)));
        });
    }

    /// <summary>
    /// The selection survives a change of tab, so a chosen player may have no row at the moment.
    /// </summary>
    private void Refresh(long userId) => view.list.Items.Find(item => item.UserId == userId)?.UpdateUI();

    private void Finish(List<long> userIds) => Close(() => OnSelectFriends.Invoke(userIds));
}
