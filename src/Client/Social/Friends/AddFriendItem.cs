namespace EmberAndOath.Client;

/// <summary>Somebody whom the search found. Friendship is offered from the menu.</summary>
public sealed class AddFriendItem : FriendRow
{
    public AddFriendItem() : base(buttonRoom: 180) => AddMenu();

    public override void UpdateUI()
    {
        base.UpdateUI();
        ShowFriendship();
    }
}
