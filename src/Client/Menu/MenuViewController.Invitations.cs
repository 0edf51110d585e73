namespace EmberAndOath.Client;

// Receives invitations to matches and calls.
public sealed partial class MenuViewController : IMessageConsumer
{
    public bool CanHandleMessage(GameMessageType type) => type is GameMessageType.MATCH_REQUEST or GameMessageType.VOICE_CHAT_REQUEST;

    public void HandleMessage(Message message)
    {
        if (InformationController.SignedInUser is not { } user || user.policyInfo.HasOnlineBan())
            return;

        long ownId = user.accountInfo.userId;
        if (message is MatchRequestMessage { matchRequest: { } invitation } && invitation.userId != ownId)
        {
            user.matchRequests.RemoveAll(earlier => earlier.userId == invitation.userId);
            user.matchRequests.Add(invitation);
        }
        else if (message is VoiceChatRequestMessage { voiceChatRequest: { } call } && startFlowDone)
            Screens.Get<VoiceChatRequestViewController>().ShowRequest(call, this);
    }

    protected override void Update()
    {
        WebSocketManager.ProcessMessages(this);
        if (startFlowDone && InformationController.SignedInUser is { matchRequests.Count: > 0 })
            OfferMatch();
    }

    // An invitation waits until the one before it has been answered. Otherwise they would change places under the player's mouse.
    private void OfferMatch()
    {
        MatchRequestViewController question = Screens.Get<MatchRequestViewController>();
        if (Screens.Get<InQueueViewController>().IsOpen() || Screens.Get<DraftViewController>().IsOpen())
            User.matchRequests.Clear();
        else if (!question.IsOpen() && question.ShouldShow())
            question.ShowNextRequest(this);
    }
}
