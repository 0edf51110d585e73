/*
 * Lists the suggested players with their standing in the clan. ShowEntries derives that from the
 * clan's records for the whole list; UpdateItem later changes one row in place, without fetching
 * the suggestions again.
 */
namespace EmberAndOath.Client;

public sealed class RecommendedUsersView : View
{
    public readonly PooledList<RecommendedUserItem, RecommendedUserItemData> list = new()
    {
        Empty = Localization.Say(LocKey.NO_DATA), EmptySymbol = "User",
    };
    public readonly EmberButton refreshButton = ClanLayout.RefreshButton();

    public static Page Build(RecommendedUsersView view) =>
        ClanLayout.ListPage(view, view.list, ClanLayout.Title(LocKey.RECOMMENDED_PLAYERS), view.refreshButton);

    public void ShowEntries(IEnumerable<RecommendedUser> users, ClanInfo clanInfo)
    {
        list.Show(users.Select(user => new RecommendedUserItemData(user,
            clanInfo.requests.Find(request => request.userId == user.userId)?.type,
            clanInfo.members.Exists(member => member.accountInfo.userId == user.userId))));
        list.ScrollToStart();
    }

    public void UpdateItem(long userId, ClanRequestType? clanRequestType, bool member)
    {
        // The player may have left the list after a refresh; then nothing happens. Copying Data
        // keeps the player's other values.
        if (list.Items.Find(item => item.UserId == userId) is { } row)
            row.Initialize(row.Data with { clanRequestType = clanRequestType, member = member });
    }
}
