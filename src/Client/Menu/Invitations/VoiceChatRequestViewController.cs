namespace EmberAndOath.Client;

/// <summary>A friend's invitation to a voice chat, in the menu or in a match.</summary>
public sealed class VoiceChatRequestViewController() : UIModalViewController<InvitationView>(InvitationView.Under("Phone"))
{
    private VoiceChatRequest voiceChatRequest = null!;

    public void ShowRequest(VoiceChatRequest request, UIViewController parent)
    {
        voiceChatRequest = request;
        parent.PresentOverAll(this);
    }

    public override void Open()
    {
        base.Open();
        view.label.Text = Localization.Say(LocKey.VOICE_CHAT_INVITE, PlayerText.Quote(voiceChatRequest.alias));
    }

    /// <summary>The player has to accept or reject.</summary>
    public override void HandleNavigationBack() { }

    public void ButtonClick_Accept()
    {
        ChatViewController.Instance.StartVoiceChatWithFriend(voiceChatRequest.userId, voiceChatRequest.alias);
        Close();
    }

    public void ButtonClick_Reject() => Close();

    protected override void Connect()
    {
        view.acceptButton.onClick += ButtonClick_Accept;
        view.rejectButton.onClick += ButtonClick_Reject;
    }
}
