/*
 * Marks what is unread for the badges, with one entry per conversation, friend request or support
 * reply. An entry is set to 1, not raised, so ten messages in a conversation weigh as much as one.
 * The methods that change entries call UpdateAlerts afterwards; CountRequest leaves that to its
 * callers, so that many requests cause one signal.
 */
namespace EmberAndOath.Client;

// What the badges count.
public sealed partial class ChatViewController
{
    /// <summary>What is unread, by the keys of <see cref="ChatAlerts"/>.</summary>
    public NewsCounts Alerts { get; } = new(ChatAlerts.CHATS, ChatAlerts.FRIENDS, ChatAlerts.FRIENDS_PENDING);

    public Signal OnAlertsChanged => Alerts.OnChanged;

    public void UpdateAlerts() => OnAlertsChanged.Invoke();

    public void ClearAlert(string key)
    {
        Alerts[key] = 0;
        UpdateAlerts();
    }

    private void CountWhatIsUnread()
    {
        foreach (UserConversation conversation in User.userConversations.Values.Where(conversation => conversation.HasNewMessages()))
        {
            string key = ChatSource.OfUser(conversation.otherUserId).GetAlertKey();
            // Muted chats are stored by the same key as the alerts.
            if (!User.userSetting.mutedChats.Contains(key))
                Alerts[key] = 1;
        }
        foreach (UserFriendship request in User.userFriendships.Values.Where(FriendRequests.IsIncoming).Where(FriendRequests.IsUnseen))
            CountRequest(request);
        // Without any reply the date is null, and the comparison is false.
        if (User.userFeedbacks.FindLast(feedback => feedback.reply)?.creationDate > LastReplySeen)
            Alerts[ChatAlerts.SUPPORT] = 1;

        UpdateAlerts();
    }

    // What was said in a clan that the player has left can't be read any more.
    private void ForgetFormerClan()
    {
        // Does nothing while no one is signed in, and signals only if Clear returns true.
        if (InformationController.SignedInUser is { } user
            && Alerts.Clear(ChatAlerts.CLANS, except: ChatSource.OfClan(user.userClan.clanId.Value).GetAlertKey()))
            UpdateAlerts();
    }

    private void OnFriendshipUpdated(long userId, UserFriendship? friendship)
    {
        if (friendship is null || !FriendRequests.IsIncoming(friendship))
            return;

        CountRequest(friendship);
        UpdateAlerts();
        if (!IsOpen())
            SoundController.Instance.PlayClip(SFX.MESSAGE_RECEIVED);
    }

    /// <summary>
    /// The inviter is part of the key, so a second update of his request sets the same entry again.
    /// </summary>
    private void CountRequest(UserFriendship request) => Alerts[$"{ChatAlerts.FRIENDS_PENDING}_{request.inviterUserId}"] = 1;
}
