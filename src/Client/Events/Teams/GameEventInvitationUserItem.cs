/*
 * Shows one player of an invitation with presence and answer. The row is pooled and the player's
 * data arrives through a callback, so Initialize first empties the cell and fills it when the
 * answer comes.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A player in an invitation, with his answer. The state is null for the player who has sent the invitation.</summary>
public sealed class GameEventInvitationUserItem : ListRow, IPoolObject<(long UserId, GameEventInvitationState? State)>
{
    public new const float HEIGHT = 150;

    private static readonly SKColor INVITER = new(0, 153, 210);

    public readonly PlayerCell player = new(120, TextStyle.Display(62));
    public readonly PresenceView presenceView = new();
    public readonly Caption statusLabel = new() { Width = 420, Height = HEIGHT };

    private long userId;

    public GameEventInvitationUserItem()
    {
        Touchable = false;
        Height = HEIGHT;
        Cells = [player, presenceView, statusLabel];
    }

    public void Initialize((long UserId, GameEventInvitationState? State) userEntry)
    {
        userId = userEntry.UserId;
        player.Clear();
        CacheManager.Instance.GetUserInfo(userId, (_, user) =>
        {
            // By the time of the answer the row may show somebody else or be destroyed. Comparing
            // the field with the captured entry drops such a late answer, so the wrong name can't
            // appear.
            if (user is not null && userId == userEntry.UserId && !IsDestroyed)
                player.Show(user);
        });
        presenceView.Init(userId, hideIfMissing: false);

        statusLabel.Text = Localization.Say(userEntry.State?.GetLocKey() ?? LocKey.GAME_EVENT_INVITATION_REQUESTER);
        // A null state takes the inviter's colour, just as it takes his text above.
        statusLabel.Format = TextStyle.Body(52).Centred.In((userEntry.State?.GetColor() ?? INVITER).Mix(Palette.TEXT, 0.4f));
    }
}
