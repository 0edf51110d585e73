/*
 * Loads the history of the current channel, sends what is typed there and adds messages that
 * arrive while it is shown. Answers of the server come later, when the player may have changed the
 * channel or closed the window. So each request keeps the channel it was made for, and its answer
 * compares that with CurrentSource before it touches the view.
 */
using System.Numerics;
using static EmberAndOath.Client.ChatMessageSourceType;

namespace EmberAndOath.Client;

// The messages of the current channel, and writing there.
public sealed partial class ChatViewController
{
    /// <summary>Seconds.</summary>
    private const float RELOAD_PAUSE = 3;

    public bool CanChatInSection() => ChatChannels.CanChatIn(CurrentSource);

    public void UpdateMessages() => FetchMessages(isReload: false);

    /// <param name="chats">Oldest first.</param>
    public void SetMessages(List<ChatInfo> chats)
    {
        long readUntil = Inbox.ReadHistory(CurrentSource, chats);
        // The mark goes to the first message after readUntil: with dates 10, 20, 30 and readUntil
        // 20, that is index 2. If readUntil is 0 or nothing is newer, the index is -1 and there is
        // no mark.
        view.messages.SetItems(chats, readUntil > 0 ? chats.FindIndex(chat => chat.creationDate > readUntil) : -1);
        if (chats.Count > 0)
            view.ShowNotice(NeedsNonFriendNotice(chats));

        Inbox.ClearAlert(CurrentSource.GetAlertKey());
    }

    public void ButtonClick_Send()
    {
        if (!CanChatInSection())
        {
            PointerDown_Input();
        }
        else if (view.input.TakeText() is { } text)
        {
            // TakeText has emptied the field by now, so this callback holds the only copy of the
            // text. After a failure it goes back to the channel it was written for: into the field
            // if that channel is still shown, otherwise into its draft. Neither replaces something
            // the player has begun since.
            ChatSource to = CurrentSource;
            ChatModule.SendChat(text, to.userId, to.matchId, to.teamId, to.type == MATCH_SPECTATORS, to.clanId, result =>
            {
                if (Succeeded(result) || !IsOpen())
                    return;
                if (CurrentSource == to)
                    view.input.GiveBack(text);
                else if (drafts.GetValueOrDefault(to, "") == "")
                    drafts[to] = text;
            });
            view.messages.idxOfFirstUnread = -1;
        }
    }

    public void PointerDown_Input()
    {
        if (CanChatInSection())
            return;

        LockHint.Show(
            Localization.Say(LocKey.CANNOT_CHAT_WITH_PLAYERS_IN_MATCH), view.input.textField, TooltipSide.TOP, new Vector2(0, 100));
    }

    public void ButtonClick_CloseNotice()
    {
        view.ShowNotice(false);
        PersistentData.SetBool(Variables.NON_FRIEND_MESSAGE_NOTICE_SEEN, true);
        PersistentData.Save();
    }

    private void ReloadMessages()
    {
        // Checked anew on each call, because the window may have been closed during the pause
        // before a retry.
        if (IsOpen() && HasChannel)
            FetchMessages(isReload: true);
    }

    /// <param name="isReload">
    /// Whether the game asks by itself, after a lost connection. Then it doesn't tell of a failure: the seat in a lobby may be gone, and the
    /// channel with it.
    /// </param>
    private void FetchMessages(bool isReload)
    {
        ChatSource asked = CurrentSource;
        ChatModule.GetChat(asked.userId, asked.matchId, asked.teamId, asked.type == MATCH_SPECTATORS, asked.clanId, (result, chats) =>
        {
            // Compares the object, not its values: an answer is dropped once another ChatSource
            // has been set, even an equal one.
            bool isWanted = ReferenceEquals(asked, CurrentSource);
            bool isOnline = WebSocketManager.Instance.IsLinkOpen;   // otherwise the next connection brings the messages
            if (result == ChatModuleResult.SUCCESS)
            {
                // Messages of blocked players are left out, except in a private conversation,
                // which is shown whole.
                if (isWanted)
                    SetMessages(asked.type == USER ? chats! : chats!.FindAll(chat => !User.policyInfo.blockedUserIds.Contains(chat.userId)));
            }
            else if (!isReload && isOnline)
            {
                AlertViewController.Instance.Tell(result.GetLocKey());
            }
            else if (isOnline && isWanted && result == ChatModuleResult.CONNECTION_FAILED)
            {
                // ReloadMessages fetches again with isReload, so failed connections repeat this
                // every RELOAD_PAUSE until an answer comes, the window closes or the link is lost.
                StartRoutine(Routines.AfterReal(RELOAD_PAUSE, ReloadMessages));   // at once, a busy server would be asked without end
            }
        });
    }

    private void OnMessage(ChatInfo chat)
    {
        if (IsOpen() && chat.GetSource() == CurrentSource && !IsListed(chat))
            view.messages.AddItemAtEnd(chat);
    }

    private void OnMessagesCounted()
    {
        if (IsOpen())
            UpdateSections(scrollToTop: false);
    }

    // A history may contain messages that the server pushes afterwards.
    private bool IsListed(ChatInfo chat) => view.messages.Data.Any(
        known => (known.creationDate, known.userId, known.text) == (chat.creationDate, chat.userId, chat.text));

    /// <summary>
    /// One message of the player's own is enough to make this false. TrueForAll also holds for an
    /// empty list, so SetMessages asks only if there are messages.
    /// </summary>
    private bool NeedsNonFriendNotice(List<ChatInfo> chats) => CurrentSource is { type: USER, userId: var other }
        && User.userFriendships.GetValueOrDefault(other) is not { state: FriendshipState.ACCEPTED }
        && chats.TrueForAll(chat => chat.userId == other)
        && !PersistentData.GetBool(Variables.NON_FRIEND_MESSAGE_NOTICE_SEEN, false);

    /// <summary>
    /// Also tells the player of a failure, so it should be called once per result.
    /// </summary>
    private static bool Succeeded(ChatModuleResult result)
    {
        if (result != ChatModuleResult.SUCCESS)
            AlertViewController.Instance.Tell(result.GetLocKey());
        return result == ChatModuleResult.SUCCESS;
    }
}
