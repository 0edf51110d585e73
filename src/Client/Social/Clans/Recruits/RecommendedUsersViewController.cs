/*
 * Fetches the suggested players on opening and on refresh, and passes clicks in the rows to
 * Recruiting. After a successful step, Recruiting calls view.UpdateItem, so only that row changes.
 */
namespace EmberAndOath.Client;

/// <summary>Shows elders and admins the players whom the server suggests for the clan.</summary>
public sealed class RecommendedUsersViewController() : UIViewController<RecommendedUsersView>(RecommendedUsersView.Build)
{
    public override void Open()
    {
        base.Open();
        LoadUsers();
    }

    public void LoadUsers() => CallServer(call => ClanService.GetRecommendedUsers((result, users) =>
    {
        if (call.Succeeded(result) && call.IsWanted)
            view.ShowEntries(users!, OwnClan.Info);
    }));

    protected override void Connect()
    {
        var recruiting = new Recruiting(this, view.UpdateItem);
        view.refreshButton.onClick += LoadUsers;
        // Items are reused for other players. The handlers are attached once and read UserId at
        // the click; an id captured here would become outdated.
        view.list.OnNewItem += item =>
        {
            item.answer.yesButton.onClick += () => recruiting.AcceptJoinRequest(item.UserId);
            item.answer.noButton.onClick += () => recruiting.RejectJoinRequest(item.UserId);
            item.inviteButton.onClick += () => recruiting.Invite(item.UserId);
            item.cancelButton.onClick += () => recruiting.CancelInvitation(item.UserId);
        };
    }
}
