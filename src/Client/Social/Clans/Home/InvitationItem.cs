/*
 * Shows an invited player with a button that withdraws the invitation by raising a signal with the
 * player's id.
 */
namespace EmberAndOath.Client;

/// <summary>A player whom the clan has invited.</summary>
public sealed class InvitationItem : CandidateRow, IPoolObject<ClanRequestInfo>
{
    public Signal<long> OnCancelJoinRequest = new();

    public InvitationItem()
    {
        var cancelButton = new EmberButton { Kind = ButtonKind.IRON, Text = Localization.Say(LocKey.CLAN_WITHDRAW), Width = 400 };
        Arrange(cancelButton);
        // The id is read at the click, because a pooled row is built before it has a player and
        // may show another one later.
        cancelButton.onClick += () => OnCancelJoinRequest.Invoke(UserId);
    }

    public void Initialize(ClanRequestInfo clanRequestInfo) => Show(clanRequestInfo, clanRequestInfo.points);
}
