/*
 * Gives the chat's tests a way to open the window, build lines and hand them to the inbox as
 * incoming messages. Open ends with Settle, so its caller finds a window at rest. Receive takes a
 * single step instead, so a test that depends on answers or animations after it has to call Settle
 * itself.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>Base of the tests of the chat's window, which opens over the real menu.</summary>
public abstract class ChatTest : MenuTest
{
    protected const long RECRUIT = 102, ADMIN = 104;

    protected static ChatViewController Chat => ChatViewController.Instance;
    protected static ChatView View => Chat.view;
    protected static ChatSource Clan => new() { type = ChatMessageSourceType.CLAN, clanId = Me.userClan.clanId.Value };

    /// <summary>
    /// Without a source the line is addressed to the player himself. With one, its address fields
    /// come from that source.
    /// </summary>
    protected static ChatInfo Line(long from, ChatSource? to = null, string text = "Hello") => new()
    {
        userId = from, alias = "Somebody", text = text, creationDate = ServerClock.Now, recipientUserId = to?.userId ?? Me.accountInfo.userId,
        clanId = to?.clanId, matchId = to?.matchId ?? 0, teamId = to?.teamId ?? ChatSource.NO_TEAM,
        spectator = to?.type == ChatMessageSourceType.MATCH_SPECTATORS,
    };

    protected void Open(ChatSource? source = null)
    {
        // An existing conversation is kept, as TryAdd does not overwrite it.
        if (source is { type: ChatMessageSourceType.USER })
            Me.userConversations.TryAdd(source.userId, new UserConversation { otherUserId = source.userId });
        Chat.Show(source, Menu);
        Settle();
    }

    /// <summary>Waits until all answers have arrived and all animations have ended.</summary>
    protected void Settle()
    {
        // What arrives or ends in the first round can start another request, which the second
        // round waits for.
        for (int round = 0; round < 2; round++)
        {
            WaitUntil(() => !WebSocketManager.Instance.IsAwaitingAnswer && !SpinnerViewController.Instance.IsOpen);
            Stage.StepSeconds(0.4);
        }
    }

    protected void Receive(params IEnumerable<ChatInfo> lines)
    {
        foreach (ChatInfo line in lines)
            ChatInbox.Instance.HandleMessage(new ChatMessage(SharedJson.Write(line)));
        Stage.Step();
    }
}
