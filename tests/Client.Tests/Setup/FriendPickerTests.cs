/*
 * Tests the two pickers that find other players: one chooses a fixed number of friends, the other
 * searches by code. Each test signs in, opens a picker through the menu and waits for the list to
 * fill, because rows arrive some time after the page opens.
 */
namespace EmberAndOath.Client.Tests;

public class FriendPickerTests : MenuTest
{
    [Fact]
    public void Exactly_as_many_friends_as_asked_for_come_back_in_the_order_of_their_choice()
    {
        Arrive();
        FriendPickerViewController picker = Screens.Get<FriendPickerViewController>();
        List<long>? chosen = null;
        picker.Show(count: 2, Menu, userIds => chosen = userIds);
        WaitUntil(() => picker.view.list.Items.Count > 0);
        List<FriendPickerItem> rows = picker.view.list.Items;
        Assert.Equal(Me.userFriendships.Values.Count(friend => friend.state == FriendshipState.ACCEPTED), rows.Count);

        // Three rows are chosen where two are asked for, so the first Select is refused and the
        // page stays. Tapping row 0 again takes it back, which leaves 4 and 2 in the order of the
        // taps, not of the rows.
        foreach (int row in (int[])[4, 0, 2])
            rows[row].Submit();
        picker.ButtonClick_Select();
        Assert.False(picker.view.IsLeaving);
        rows[0].Submit();
        picker.ButtonClick_Select();
        WaitUntil(() => chosen != null);
        Assert.Equal([rows[4].UserId, rows[2].UserId], chosen);
    }

    [Fact]
    public void Without_a_clan_its_tab_stays_shut()
    {
        Arrive(Accounts.RECRUIT);
        Menu.Present<FriendPickerViewController>();
        FriendPickerView view = Screens.Get<FriendPickerViewController>().view;
        // The recruit has no clan, so the tap must leave the friends' tab selected.
        view.tabs.Tabs[FriendPickerView.CLAN].Submit();
        Assert.Equal(FriendPickerView.FRIENDS, view.tabs.Selected);
    }

    [Fact]
    public void A_player_is_found_by_code_and_the_searcher_is_left_out()
    {
        Arrive();
        Menu.Present<UserPickerViewController>();
        UserPickerViewController picker = Screens.Get<UserPickerViewController>();
        picker.EndEdit("#" + Constants.userIdHash.EncodeLong(Server.Read(Accounts.RECRUIT).accountInfo.userId));
        WaitUntil(() => picker.view.list.Items.Count == 1);
        Stage.Read("Rookie Robin", within: picker.view.list);

        // The code is valid but the searcher's own. The row found before must vanish, which shows
        // that this search was answered too.
        picker.EndEdit("#" + Constants.userIdHash.EncodeLong(Me.accountInfo.userId));
        WaitUntil(() => picker.view.list.Items.Count == 0);
    }
}
