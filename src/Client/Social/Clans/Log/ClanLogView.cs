namespace EmberAndOath.Client;

public sealed class ClanLogView : View
{
    public readonly PooledList<ClanLogItem, ClanLog> list = new() { Empty = Localization.Say(LocKey.NO_DATA) };

    public static Page Build(ClanLogView view) => ClanLayout.ListPage(view, view.list);

    public void ShowEntries(IEnumerable<ClanLog> clanLogs)
    {
        list.Show(clanLogs);
        list.ScrollToStart();
    }
}
