/*
 * Shows a player who wants to join, with a yes and a no button that raise separate signals with
 * the player's id.
 */
namespace EmberAndOath.Client;

/// <summary>A player who has asked to join.</summary>
public sealed class JoinRequestItem : CandidateRow, IPoolObject<ClanRequestInfo>
{
    public readonly YesNo answer = new();
    public Signal<long> OnAcceptJoinRequest = new(), OnRejectJoinRequest = new();

    public JoinRequestItem()
    {
        Arrange(new Row { Width = 400, Along = Align.END, Children = [answer] });
        // Both handlers read the id and the signal at the click, so they follow the row when the
        // pool reuses it and use the signals set after construction.
        answer.yesButton.onClick += () => OnAcceptJoinRequest.Invoke(UserId);
        answer.noButton.onClick += () => OnRejectJoinRequest.Invoke(UserId);
    }

    public void Initialize(ClanRequestInfo clanRequestInfo) => Show(clanRequestInfo, clanRequestInfo.points);
}
