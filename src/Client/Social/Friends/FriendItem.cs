/*
 * Row of a friend with a menu. Presence takes the second line, as statusLabel stays hidden without
 * ShowFriendship.
 */
namespace EmberAndOath.Client;

public sealed class FriendItem : FriendRow
{
    private readonly PresenceView presenceView = new();

    public FriendItem() : base(buttonRoom: 200)
    {
        lines.AddChild(presenceView);
        AddMenu();
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        presenceView.Init(UserId, hideIfMissing: false);
    }
}
