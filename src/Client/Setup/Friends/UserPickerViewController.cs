namespace EmberAndOath.Client;

/// <summary>Finds any player by name, or by the short code that begins with "#", for whoever opened it.</summary>
public sealed class UserPickerViewController() : UIModalViewController<UserPickerView>(UserPickerView.Build)
{
    /// <summary>Raised once the picker has closed.</summary>
    public Signal<UserInfo> OnSelectUser = new();

    private string? listedFor;

    public override void Open()
    {
        base.Open();
        FindUsers(view.aliasInput.Text);
    }

    // A click on a result also ends the editing, and must not be lost under the spinner of the same search.
    public void EndEdit(string text)
    {
        if (text != listedFor && IsOpen() && !view.IsLeaving)
            FindUsers(text);
    }

    public void FindUsers(string text)
    {
        if (text == "")
        {
            listedFor = null;
            view.Show(null);
            return;
        }

        long[]? userIds = text.StartsWith('#') ? Constants.userIdHash.DecodeLong(text[1..]) : null;
        CallServer(call => UserModule.GetBatchedUserInfo(userIds, null, text, (result, users) =>
        {
            if (!call.Succeeded(result) || !call.IsWanted)
                return;

            listedFor = text;
            view.Show(users!.Where(user => user.accountInfo.userId != InformationController.LocalUserId));
        }));
    }

    public void SelectUser(UserInfo user) => Close(() => OnSelectUser.Invoke(user));

    protected override void Connect()
    {
        view.aliasInput.onEndEdit += EndEdit;
        view.list.OnNewItem += item => item.OnSelectUser += SelectUser;
    }
}
