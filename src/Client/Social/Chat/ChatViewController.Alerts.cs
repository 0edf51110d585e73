namespace EmberAndOath.Client;

// What the badges count.
public sealed partial class ChatViewController
{
    public Signal OnAlertsChanged = new();

    public ChatAlerts Alerts { get; private set; } = new();

    public void UpdateAlerts()
    {
        Alerts.AddUp();
        OnAlertsChanged.Invoke();
    }

    public void ClearAlert(string key)
    {
        Alerts[key] = 0;
        UpdateAlerts();
    }

    private void CountWhatIsUnread()
    {
        if (Alerts.UserId != User.accountInfo.userId)
        {
            // Nothing of an account that has signed out goes on in the next one.
            Alerts = new ChatAlerts { UserId = User.accountInfo.userId };
            VoiceChatManager.Instance.Logout();
        }

        foreach (UserConversation conversation in User.userConversations.Values.Where(conversation => conversation.HasNewMessages()))
        {
            string key = ChatSource.OfUser(conversation.otherUserId).GetAlertKey();
            if (!User.userSetting.mutedChats.Contains(key))
                Alerts[key] = 1;
        }
        foreach (UserFriendship request in User.userFriendships.Values.Where(FriendRequests.IsIncoming).Where(FriendRequests.IsUnseen))
            Alerts[ChatAlerts.REQUEST_OF + request.inviterUserId] = 1;
        if (User.userFeedbacks.FindLast(feedback => feedback.reply)?.creationDate > LastReplySeen)
            Alerts[ChatAlerts.SUPPORT] = 1;

        UpdateAlerts();
    }

    // What was said in a clan that the player has left can't be read any more.
    private void ForgetFormerClan()
    {
        if (InformationController.SignedInUser is { } user
            && Alerts.ClearAll(ChatAlerts.CLANS, except: ChatSource.OfClan(user.userClan.clanId.Value).GetAlertKey()))
            UpdateAlerts();
    }

    private void OnFriendshipUpdated(long userId, UserFriendship? friendship)
    {
        if (friendship is null || !FriendRequests.IsIncoming(friendship))
            return;

        Alerts[ChatAlerts.REQUEST_OF + friendship.inviterUserId] = 1;
        UpdateAlerts();
        if (!IsOpen())
            SoundController.Instance.PlayClip(SFX.MESSAGE_RECEIVED);
    }
}
