namespace EmberAndOath.Client;

/// <summary>Finds players by name, or by "#" and their code, and shares a link that invites new ones.</summary>
public sealed class AddFriendViewController() : UIViewController<AddFriendView>(AddFriendView.Build)
{
    private ListSearch search = null!;

    private static int Reward => InformationController.Instance.GameData.referralHardReward;

    // The search is hidden then, so that players can't find their opponents and make deals with them.
    private static bool IsInFreeForAll => Data.Instance.gameContext == GameContext.ONLINE
        && ChatChannels.Match?.Game?.gameSettings is { teamGame: false } settings && settings.GetOccupiedSlots() > 2;

    public override void Open()
    {
        base.Open();
        view.aliasInput.Active = !IsInFreeForAll;
        view.rewardLabel.Text = Formats.Write($"x{Reward}");
        FindUsers();
        if (view.aliasInput.CanBeUsed)
            Pointers.Focus(view.aliasInput);
    }

    /// <summary>Searches for the text. Editing also ends when the tab or the window closes, which needs no search.</summary>
    public void EndEdit(string text)
    {
        if (IsOpen() && view.aliasInput.CanBeUsed && !search.IsFor(text))
            FindUsers();
    }

    public void FindUsers()
    {
        string text = view.aliasInput.Text;
        if (text.Length == 0)
        {
            search.Stop();
            view.results.Empty = "";
            view.results.Show([]);
            return;
        }

        long[]? userIds = text.StartsWith('#') && Constants.userIdHash.DecodeLong(text[1..]) is [_, ..] decoded ? decoded : null;
        search.Start(text, isFound => UserModule.GetBatchedUserInfo(userIds, null, text, (result, users) =>
        {
            if (!isFound(result))
                return;

            view.results.Empty = Localization.Say(LocKey.NO_PLAYERS_FOUND);
            view.results.Show(users!.Where(user => user.accountInfo.userId != InformationController.LocalUserId));
        }));
    }

    public void ButtonClick_SendLink() => Sharing.ShareLink(this, LinkType.REFERRAL,
        Localization.Fill(LocKey.INVITE_FRIEND_LINK_DESCRIPTION, Reward),
        whenShared: () => AnalyticsController.Instance.LogEvent(AnalyticsController.SEND_INVITE_LINK),
        ("referrerId", InformationController.LocalUserId), ("timestamp", TimeUtils.GetTimestamp(withOffset: true)));

    protected override void ShowRecords() => view.results.Items.ForEach(item => item.UpdateUI());

    protected override void Connect()
    {
        search = new ListSearch(this, view.results);
        view.aliasInput.onEndEdit += EndEdit;
        view.sendLinkButton.onClick += ButtonClick_SendLink;
    }
}
