/*
 * Takes match and voice chat requests from the socket and shows them when the menu is ready.
 * HandleMessage stores match requests in the signed-in user's list, and Update offers them from
 * there, while calls are shown at once.
 */
namespace EmberAndOath.Client;

// Receives invitations to matches and calls.
public sealed partial class MenuViewController : IMessageConsumer
{
    private static bool IsFindingMatch => Screens.Get<InQueueViewController>().IsOpen() || Screens.Get<DraftViewController>().IsOpen();

    public bool CanHandleMessage(GameMessageType type) => type is GameMessageType.MATCH_REQUEST or GameMessageType.VOICE_CHAT_REQUEST;

    public void HandleMessage(Message message)
    {
        // Without a signed-in user, or during an online ban, requests are dropped and not kept for
        // later.
        if (InformationController.SignedInUser is not { } user || user.policyInfo.HasOnlineBan())
            return;

        long ownId = user.accountInfo.userId;
        if (message is MatchRequestMessage { matchRequest: { } invitation } && invitation.userId != ownId && !IsFindingMatch)
        {
            // Keeps one request per sender: a second one from the same player replaces the first
            // and moves to the end.
            user.matchRequests.RemoveAll(earlier => earlier.userId == invitation.userId);
            user.matchRequests.Add(invitation);
        }
        else if (message is VoiceChatRequestMessage { voiceChatRequest: { } call } && startFlowDone)
            Screens.Get<VoiceChatRequestViewController>().ShowRequest(call, this);
    }

    // An invitation waits until the question before it has been answered. Otherwise it would take its place under the player's mouse.
    protected override void Update()
    {
        WebSocketManager.ProcessMessages(this);
        if (startFlowDone && InformationController.SignedInUser is { matchRequests.Count: > 0 } && !IsFindingMatch)
            Screens.Get<MatchRequestViewController>().OfferNextRequest(this);
    }
}
