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
            OfferMatch(invitation);
        else if (message is VoiceChatRequestMessage { voiceChatRequest: { } call } && startFlowDone)
            Screens.Get<VoiceChatRequestViewController>().ShowRequest(call, this);
    }

    protected override void Update() => WebSocketManager.ProcessMessages(this);

    private void OfferMatch(MatchRequest invitation)
    {
        if (invitation.HasEnded || Screens.Get<InQueueViewController>().IsOpen() || Screens.Get<DraftViewController>().IsOpen())
            return;

        if (startFlowDone)
            Screens.Get<MatchRequestViewController>().ShowRequest(invitation, this);
        else
            User.matchRequests.Add(invitation);
    }
}
