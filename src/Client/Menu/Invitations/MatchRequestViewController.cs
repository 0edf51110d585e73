using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Another player's invitation to join a lobby, or to queue as a team.</summary>
public sealed class MatchRequestViewController() : UIModalViewController<InvitationView>(InvitationView.Under("Attack"))
{
    private readonly Refusals refusals = new(Refusals.IN_THE_MENU);
    private MatchRequest matchRequest = null!;

    // Who asks again before the answer may wait in another lobby by now.
    private MatchRequest Latest => User.matchRequests.Find(request => request.userId == matchRequest.userId) ?? matchRequest;

    private static UserInfo User => InformationController.Instance.UserInfo;

    public bool ShouldShow()
    {
        User.matchRequests.RemoveAll(request => request.HasEnded);
        return !User.policyInfo.HasOnlineBan() && User.matchRequests.Exists(CanAsk);
    }

    /// <summary>Shows the first of the pending invitations and drops the others, except those that still have to wait.</summary>
    public void ShowNextRequest(UIViewController parent)
    {
        ShowRequest(User.matchRequests.Find(CanAsk)!, parent);
        User.matchRequests.RemoveAll(CanAsk);
    }

    /// <summary>Shows the first of the pending invitations, unless the player still has to answer another one or a call. The others wait.</summary>
    public void OfferNextRequest(UIViewController parent)
    {
        if (!IsOpen() && Screens.Find<VoiceChatRequestViewController>()?.IsOpen() != true && ShouldShow())
            ShowRequest(User.matchRequests.Find(CanAsk)!, parent);
    }

    public void ShowRequest(MatchRequest request, UIViewController parent)
    {
        User.matchRequests.Remove(request);
        matchRequest = request;
        parent.PresentOverAll(this);
    }

    public override void Open()
    {
        base.Open();
        view.label.Text = Localization.Say(LocKey.MATCH_INVITE_2V2, PlayerText.Quote(matchRequest.alias));
        StartRoutine(CloseOnceItHasEnded());
        WhileOpen.AtEnd(StopAllRoutines);
    }

    /// <summary>The player has to accept or reject.</summary>
    public override void HandleNavigationBack() { }

    public void ButtonClick_Accept()
    {
        matchRequest = Latest;
        User.matchRequests.Clear();
        Close();
        MenuViewController.Current?.ButtonClick_Battle();
        if (matchRequest.matchId == 0)
            JoinTeam();
        else
            JoinLobby(matchRequest.matchId);
    }

    public void ButtonClick_Reject()
    {
        refusals.Add(matchRequest.userId);
        User.matchRequests.RemoveAll(request => request.userId == matchRequest.userId);   // he asked again before the answer
        Close();
    }

    protected override void Connect()
    {
        view.acceptButton.onClick += ButtonClick_Accept;
        view.rejectButton.onClick += ButtonClick_Reject;
    }

    private bool CanAsk(MatchRequest request) => !refusals.Contains(request.userId);

    private IEnumerator CloseOnceItHasEnded()
    {
        yield return Wait.Until(() => Latest.HasEnded);
        ToastViewController.Instance.Show(LocKey.INVITATION_REMOVED);
        Close();
    }

    private void JoinTeam() => MenuViewController.Current?.JoinQueue(new JoinQueueParams
    {
        queueType = QueueType.EMBER_AND_OATH_2V2, clan = matchRequest.clan, teammateUserIds = matchRequest.clan ? [] : [matchRequest.userId],
        inviter = matchRequest.alias,
    });

    private static void JoinLobby(long matchId)
    {
        if (MenuViewController.Current is { } menu)
            OnlineLobbyViewController.Join(matchId, menu, lobby => Screens.Get<PlayViewController>().Show(lobby, menu.Home));
    }
}
