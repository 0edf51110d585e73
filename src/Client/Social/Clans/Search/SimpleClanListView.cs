/*
 * Shows clans in a pooled list, each with the player's request or invitation if there is one.
 * ShowEntries fills the list and returns to its start, while UpdateItem changes one row in place.
 */
namespace EmberAndOath.Client;

public class SimpleClanListView : View
{
    public readonly PooledList<ClanItem, ClanItemData> clanListPool = new();

    public Page BuildPage(LocKey empty, params Widget[] controls)
    {
        clanListPool.Empty = Localization.Say(empty);
        clanListPool.EmptySymbol = "Clan";
        return ClanLayout.ListPage(this, clanListPool, controls);
    }

    /// <param name="requests">The player's requests to join and invitations, by clan id.</param>
    public void ShowEntries(IEnumerable<Clan> clans, Dictionary<string, ClanRequestType> requests)
    {
        // A clan whose id is missing from requests gets null as its type.
        clanListPool.Show(clans.Select(clan =>
            new ClanItemData(clan, requests.TryGetValue(clan.id, out ClanRequestType type) ? type : null)));
        clanListPool.ScrollToStart();
    }

    /// <summary>
    /// Does nothing if no row shows the clan.
    /// </summary>
    public void UpdateItem(Clan clan, ClanRequestType? clanRequestType) =>
        clanListPool.Items.Find(item => item.Data.clan.id == clan.id)?.Initialize(new ClanItemData(clan, clanRequestType));
}
