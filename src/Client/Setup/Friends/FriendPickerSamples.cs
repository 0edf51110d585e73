/*
 * Shows the picker of friends and the search for players with recorded users, which are put
 * straight into the views.
 */
namespace EmberAndOath.Client;

internal static class FriendPickerSamples
{
    [Sample]
    public static void OneFriend(TestStage stage) => Open(stage, count: 1, Users());

    [Sample]
    public static void TeamWithLongestName(TestStage stage)
    {
        List<UserInfo> users = Users();
        users[0].accountInfo.alias.Value = "<b>WWWWWWWWWWWW";
        FriendPickerView view = Open(stage, count: 2, []);
        // The second user is listed as selected, so both kinds of button are visible. This list
        // isn't the picker's own, so taps don't change it.
        view.list.Show(users.Select(user => new FriendPickerItemData(user, [users[1].accountInfo.userId])));
    }

    [Sample]
    public static void NoFriends(TestStage stage) => Open(stage, count: 1, []);

    [Sample]
    public static void Search(TestStage stage)
    {
        stage.OpenMenu().Present<UserPickerViewController>();
        UserPickerView view = Screens.Get<UserPickerViewController>().view;
        view.aliasInput.SetSilently("a");
        view.Show(Users());
    }

    [Sample]
    public static void SearchOfLongestNames(TestStage stage)
    {
        Search(stage);
        List<UserInfo> users = Users();
        users.ForEach(user => user.accountInfo.alias.Value = "<b>WWWWWWWWWWWW");
        Screens.Get<UserPickerViewController>().view.Show(users);
    }

    private static List<UserInfo> Users() => Recording.Read<List<UserInfo>>("users", "users");

    private static FriendPickerView Open(TestStage stage, int count, List<UserInfo> friends)
    {
        // Without friendships the picker's own request has no ids to ask for, and the rows come
        // from the list passed in.
        MenuViewController menu = stage.OpenMenu(arrange: user => user.userFriendships.Clear());
        FriendPickerViewController picker = Screens.Get<FriendPickerViewController>();
        // The count must be set before the picker is presented, because Open derives the title and
        // the visibility of the button from it.
        picker.Count = count;
        menu.Present(picker);
        picker.view.list.Show(friends.Select(user => new FriendPickerItemData(user, [])));
        return picker.view;
    }
}
