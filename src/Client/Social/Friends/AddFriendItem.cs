namespace EmberAndOath.Client;

/// <summary>A player that the search has found. The row's menu offers friendship.</summary>
public sealed class AddFriendItem : FriendRow
{
    public AddFriendItem() : base(buttonRoom: 180) => AddMenu();

    public override void UpdateUI()
    {
        base.UpdateUI();
        ShowFriendship();
    }
}
