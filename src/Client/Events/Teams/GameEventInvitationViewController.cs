/*
 * Runs the screen on which a player invites friends, answers invitations or waits for an automatic
 * match. Show stores the event and serie, and ShowRecords reads the matching records into the
 * view. Each button leads to a server call, and only its answer changes the local records, which
 * the whole screen relies on. The screen closes when an entry for the serie turns up, either
 * through an update event or after accepting.
 */
namespace EmberAndOath.Client;

/// <summary>Lets the player find a team for an event. It closes by itself when the server has entered his team.</summary>
public sealed class GameEventInvitationViewController() : UIModalViewController<GameEventInvitationView>(GameEventInvitationLayout.Build)
{
    /// <summary>
    /// Replaced at each Show, also by null, so a callback from an earlier use isn't called again.
    /// </summary>
    private Action? teamEntered;

    public GameEvent GameEvent { get; private set; } = null!;

    public int Serie { get; private set; }

    private static InformationController Records => InformationController.Instance;

    /// <param name="teamEntered">Called when the player completes a team by accepting an invitation. The server sends no message about that.</param>
    public void Show(GameEvent gameEvent, int serie, UIViewController parent, Action? teamEntered = null)
    {
        // Event and serie are set before presenting, because Open and ShowRecords read them.
        GameEvent = gameEvent;
        Serie = serie;
        this.teamEntered = teamEntered;
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        ShowRecords();
        view.invitationsPool.ScrollToStart();
        // The subscription belongs to WhileOpen, so that updates are heard only while the screen
        // is open.
        WhileOpen.Listen(Records.OnUserGameEventUpdated, OnUserGameEventUpdated);
    }

    /// <summary>
    /// The player takes one place himself: a team of three leaves two for friends.
    /// </summary>
    public void ButtonClick_Invite() => Screens.Get<FriendPickerViewController>().Show(GameEvent.TeamSize - 1, this, Invite);

    public void Invite(List<long> userIds) =>
        CallServer(call => GameEventModule.InviteToGameEvent(GameEvent.type, userIds, (result, id, json, _) =>
        {
            // This result doesn't end the method. The call is ended by hand, the player gets a
            // message, and the record that came with the answer is stored as after a success.
            // Other failures return without storing anything.
            if (result == GameEventModuleResult.ALREADY_HAS_INVITATION_FROM_USER)
            {
                call.End();
                ToastViewController.Instance.Show(LocKey.ALREADY_HAS_INVITATION_FROM_USER);
            }
            else if (!call.Succeeded(result))
            {
                return;
            }

            Records.SetUserGameEventInvitation(GameEvent.type, Serie, id!, json);
        }));

    public void ButtonClick_JoinAutoMatch() => CallServer(call => GameEventModule.JoinGameEventAutoMatch(GameEvent.type, (result, autoMatch) =>
    {
        if (call.Succeeded(result))
            Records.SetUserGameEventAutoMatch(autoMatch);
    }));

    public void ButtonClick_CancelAutoMatch() => CallServer(call => GameEventModule.CancelGameEventAutoMatch(GameEvent.type, result =>
    {
        // The inner collection is missing if nothing is recorded for this type; then there is
        // nothing to remove.
        if (call.Succeeded(result))
            Records.UserInfo.userGameEventAutoMatches.GetValueOrDefault(GameEvent.type)?.Remove(Serie);
    }));

    protected override void ShowRecords()
    {
        List<UserGameEventInvitation> all = Records.UserInfo.GetUserGameEventInvitations(GameEvent.type, Serie);
        view.ShowInvitations(
            all.Find(invitation => invitation.userId == InformationController.LocalUserId),
            all.FindAll(invitation => invitation.IsWaitingOrAccepted()));
        // Automatic matching is offered only for eliminations. A record for this serie means that
        // the player is already waiting.
        view.ShowAutoMatch(GameEvent.type.IsEliminationEvent(), Records.UserInfo.GetUserGameEventAutoMatch(GameEvent.type, Serie) is not null);
    }

    protected override void Connect()
    {
        view.sendInvitationButton.onClick += ButtonClick_Invite;
        view.autoMatchJoinButtonGo.onClick += ButtonClick_JoinAutoMatch;
        view.autoMatchCancelButtonGo.onClick += ButtonClick_CancelAutoMatch;
        // Runs once for each item the pool creates. The handlers read item.Invitation at the click
        // and not here, because a reused item may show another invitation by then.
        view.invitationsPool.OnNewItem += item =>
        {
            item.cancelButtonGo.onClick += () => ButtonClick_Cancel(item.Invitation);
            item.acceptButtonGo.onClick += () => AskAboutInviter(LocKey.ACCEPT_INVITATION_CONFIRM, item.Invitation, Accept);
            item.rejectButtonGo.onClick += () => AskAboutInviter(LocKey.REJECT_INVITATION_CONFIRM, item.Invitation, Reject);
        };
    }

    // The record may have been read again since the player was asked, and then holds another object.
    private static void SetOwnState(UserGameEventInvitation answered, GameEventInvitationState state)
    {
        UserGameEventInvitation? invitation = Records.UserInfo.GetUserGameEventInvitations(answered.gameEventType, answered.serie)
            .Find(each => each.id == answered.id);
        // Ids and states belong together by index: if the player is second in the ids, own is 1
        // and the list of states needs at least two entries. A missing invitation gives null and a
        // player who isn't invited gives -1; neither matches, and nothing is written.
        if (invitation?.invitedUserIds.IndexOf(InformationController.LocalUserId) is >= 0 and var own && own < invitation.states.Count)
            invitation.states[own] = state;
    }

    private void OnUserGameEventUpdated()
    {
        if (GameEvent.EntryIn(Serie) is not null)
            Close();
    }

    private void ButtonClick_Cancel(UserGameEventInvitation invitation) =>
        AlertViewController.Instance.Ask(LocKey.CANCEL_INVITATION_CONFIRM, () => Cancel(invitation));

    /// <summary>
    /// The question names the inviter, so his data is fetched first. If the screen has been closed
    /// meanwhile, nothing is asked.
    /// </summary>
    private void AskAboutInviter(LocKey question, UserGameEventInvitation invitation, Action<UserGameEventInvitation> yes) =>
        CacheManager.Instance.GetUserInfo(invitation.userId, (_, inviter) =>
        {
            if (IsOpen())
                AlertViewController.Instance.Ask(Localization.Say(question, PlayerText.Quote(inviter?.accountInfo.alias.Value)),
                    () => yes(invitation));
        });

    private void Cancel(UserGameEventInvitation invitation) =>
        CallServer(call => GameEventModule.CancelGameEventInvitation(invitation.id, result =>
        {
            // Null takes the place of the JSON that Invite stores under the same kind of id. Type
            // and serie come from the invitation itself.
            if (call.Succeeded(result))
                Records.SetUserGameEventInvitation(invitation.gameEventType, invitation.serie, invitation.id, null);
        }));

    private void Accept(UserGameEventInvitation invitation) =>
        CallServer(call => GameEventModule.AcceptGameEventInvitation(invitation.id, (result, joined, userGameEventJson, phaseJson) =>
        {
            if (!call.Succeeded(result))
                return;

            // The own answer is recorded even if the team isn't complete yet.
            SetOwnState(invitation, GameEventInvitationState.ACCEPTED);
            if (joined)
                Records.SetUserGameEvent(invitation.gameEventType, invitation.serie, userGameEventJson);
            // The phase that comes with the answer is stored as phase 0, the first one.
            if (phaseJson is not null)
                Records.SetUserGameEventPhase(invitation.gameEventType, invitation.serie, 0, phaseJson);
            // Asks the records instead of the joined flag, so an entry that was already there
            // counts too.
            if (Records.UserInfo.GetUserGameEvent(invitation.gameEventType, invitation.serie) is null)
                return;   // others still have to accept

            // Closing depends on whether the call is still wanted, but the callback doesn't: the
            // team has been entered in either case.
            if (call.IsWanted)
                Close();
            teamEntered?.Invoke();
        }));

    private void Reject(UserGameEventInvitation invitation) =>
        CallServer(call => GameEventModule.RejectGameEventInvitation(invitation.id, result =>
        {
            // Only the state changes; the invitation stays in the records, and ShowRecords filters
            // by state when it lists them.
            if (call.Succeeded(result))
                SetOwnState(invitation, GameEventInvitationState.REJECTED);
        }));
}
