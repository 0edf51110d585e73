namespace EmberAndOath.Client;

/// <summary>A friend's invitation to a voice chat, in the menu. In a match there is a <see cref="CallNotice"/> instead.</summary>
public sealed class VoiceChatRequestViewController() : UIModalViewController<InvitationView>(InvitationView.Under("Phone"))
{
    private readonly IncomingCalls calls = new(Refusals.IN_THE_MENU);
    private string caller = "";

    public void ShowRequest(VoiceChatRequest request, UIViewController parent) => calls.Receive(request, name =>
    {
        caller = name;
        parent.PresentOverAll(this);
    });

    public override void Open()
    {
        base.Open();
        view.label.Text = Localization.Say(LocKey.VOICE_CHAT_INVITE, PlayerText.Quote(caller));
        StartRoutine(calls.RingUntil(Close));
        WhileOpen.AtEnd(StopAllRoutines);
        WhileOpen.AtEnd(calls.End);
    }

    /// <summary>The player has to accept or reject.</summary>
    public override void HandleNavigationBack() { }

    public void ButtonClick_Accept()
    {
        calls.Accept();
        Close();
    }

    public void ButtonClick_Reject()
    {
        calls.Refuse();
        Close();
    }

    protected override void OnDestroy()
    {
        calls.PassOn();
        base.OnDestroy();
    }

    protected override void Connect()
    {
        view.acceptButton.onClick += ButtonClick_Accept;
        view.rejectButton.onClick += ButtonClick_Reject;
    }
}
