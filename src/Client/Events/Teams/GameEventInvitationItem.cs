/*
 * Shows one invitation as a head with title and buttons above a column of player rows. Initialize
 * is called for each invitation the pooled item displays, and sets everything that depends on it,
 * so nothing remains from the one before. The buttons have no handlers here; whoever connects them
 * reads Invitation to learn which one is meant.
 */
namespace EmberAndOath.Client;

/// <summary>An invitation to a team: all its players with their answers, and the buttons with which the player can react.</summary>
public sealed class GameEventInvitationItem : Widget, IPoolObject<UserGameEventInvitation>
{
    private const float HEAD = 150;

    public readonly EmberButton cancelButtonGo = Answer(LocKey.CANCEL, ButtonKind.IRON);
    public readonly EmberButton rejectButtonGo = Answer(LocKey.REJECT, ButtonKind.IRON);
    public readonly EmberButton acceptButtonGo = Answer(LocKey.ACCEPT, ButtonKind.VERDIGRIS);
    public readonly Heading titleLabel = new() { Width = 0, Grow = 1 };
    public readonly ObjectPool<GameEventInvitationUserItem, (long UserId, GameEventInvitationState? State)> usersPool;

    public GameEventInvitationItem() => Children =
    [
        new Row { Place = Place.Top(HEAD - 16), Spacing = 28, Children = [titleLabel, cancelButtonGo, rejectButtonGo, acceptButtonGo] },
        new Column { Place = Place.Fill(0, HEAD, 0, 0), Spacing = ListRow.GAP, Across = Align.STRETCH }
            .Pool(out usersPool, () => new GameEventInvitationUserItem()),
    ];

    public UserGameEventInvitation Invitation { get; private set; } = null!;

    public void Initialize(UserGameEventInvitation invitation)
    {
        Invitation = invitation;
        long player = InformationController.LocalUserId;
        bool isSent = invitation.userId == player;
        // The inviter comes first, with a null state. The invited players follow, paired with
        // their states by index; Zip stops at the shorter list.
        List<(long, GameEventInvitationState?)> people =
            [(invitation.userId, null), .. invitation.invitedUserIds.Zip(invitation.states.Cast<GameEventInvitationState?>())];

        titleLabel.Text = Localization.Say(isSent ? LocKey.SENT_INVITATION : LocKey.RECEIVED_INVITATION);
        cancelButtonGo.Active = isSent;
        rejectButtonGo.Active = !isSent;
        // Accepting is possible only while the player's own answer is still open. Rejecting stays
        // available after he has accepted.
        acceptButtonGo.Active = !isSent && people.Contains((player, GameEventInvitationState.INVITED));
        usersPool.Set(people);
        // The height is computed from the number of rows, so it must change along with the head or
        // the row height.
        Height = HEAD + people.Count * (GameEventInvitationUserItem.HEIGHT + ListRow.GAP);
    }

    private static EmberButton Answer(LocKey text, ButtonKind kind) => new() { Text = Localization.Say(text), Kind = kind, Width = 440 };
}
