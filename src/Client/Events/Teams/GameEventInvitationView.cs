/*
 * Holds the widgets of the team search and switches them to match the records that the controller
 * passes in.
 */
namespace EmberAndOath.Client;

public sealed class GameEventInvitationView : View
{
    public PooledList<GameEventInvitationItem, UserGameEventInvitation> invitationsPool = null!;
    public Widget sendInvitationGo = null!, autoMatchGo = null!;
    public EmberButton sendInvitationButton = null!, autoMatchJoinButtonGo = null!, autoMatchCancelButtonGo = null!;
    public BusyFlames autoMatchSpinner = null!;

    public void ShowInvitations(UserGameEventInvitation? sent, List<UserGameEventInvitation> received)
    {
        // The player's own invitation goes on top and replaces the offer to send one. The offers
        // share their parent with the pooled items, so their places at the start and the end are
        // set again after the pool has changed.
        invitationsPool.pool.Set(sent is null ? received : [sent, .. received]);
        sendInvitationGo.Active = sent is null;
        sendInvitationGo.SceneObject.SetAsFirstSibling();
        autoMatchGo.SceneObject.SetAsLastSibling();
    }

    public void ShowAutoMatch(bool isOffered, bool isWaiting)
    {
        autoMatchGo.Active = isOffered;
        autoMatchJoinButtonGo.Active = !isWaiting;
        autoMatchCancelButtonGo.Active = isWaiting;
        autoMatchSpinner.Active = isWaiting;
    }
}
