namespace EmberAndOath.Client;

/// <summary>The player searches for any other player, by name or by the short id that begins with "#", and chooses him.</summary>
public sealed class UserPickerViewController() : UIModalViewController<UserPickerView>(UserPickerView.Build)
{
    /// <summary>Raised with the chosen player when the picker has closed.</summary>
    public Signal<UserInfo> OnSelectUser = new();

    private ListSearch search = null!;

    public override void Open()
    {
        base.Open();
        FindUsers(view.aliasInput.Text);
    }

    public void EndEdit(string text)
    {
        if (!search.IsFor(text) && IsOpen() && !view.IsLeaving)
            FindUsers(text);
    }

    public void FindUsers(string text)
    {
        if (text == "")
        {
            search.Stop();
            view.Show(null);
            return;
        }

        long[]? userIds = text.StartsWith('#') ? Constants.userIdHash.DecodeLong(text[1..]) : null;
        search.Start(text, isFound => UserModule.GetBatchedUserInfo(userIds, null, text, (result, users) =>
        {
            if (isFound(result))
                view.Show(users!.Where(user => user.accountInfo.userId != InformationController.LocalUserId));
        }));
    }

    public void SelectUser(UserInfo user) => Close(() => OnSelectUser.Invoke(user));

    protected override void Connect()
    {
        search = new ListSearch(this, view.list);
        view.aliasInput.onEndEdit += EndEdit;
        view.list.OnNewItem += item => item.OnSelectUser += SelectUser;
    }
}
