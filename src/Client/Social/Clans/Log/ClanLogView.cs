/*
 * Shows the clan's history as a pooled list, with a text and symbol of its own for a clan without
 * entries.
 */
namespace EmberAndOath.Client;

public sealed class ClanLogView : View
{
    public readonly PooledList<ClanLogItem, ClanLog> clanLogPool = new() { Empty = Localization.Say(LocKey.NO_DATA), EmptySymbol = "Book" };

    public static Page Build(ClanLogView view) => ClanLayout.ListPage(view, view.clanLogPool);

    public void ShowEntries(IEnumerable<ClanLog> clanLogs)
    {
        clanLogPool.Show(clanLogs);
        // Needed because the list is reused, and would otherwise keep the position of an earlier
        // look.
        clanLogPool.ScrollToStart();
    }
}
