/*
 * Asks the server for up to 20 clans that match the view's filter. Opening the page searches
 * through LoadClans, while a signal from the view goes through SearchAnew, which skips a filter
 * that the search already has.
 */
namespace EmberAndOath.Client;

/// <summary>Searches all clans, again after each change of the filter.</summary>
public sealed class ClanListViewController() : ClanListPage<ClanListView>(ClanListView.Build)
{
    private const int PAGE_SIZE = 20;

    private ListSearch search = null!;

    public override void Open()
    {
        base.Open();
        WhileOpen.Listen(view.OnClanSearch, SearchAnew);
    }

    public override void LoadClans() => ClanSearch(view.CreateClanSearchParams());

    public void ClanSearch(ClanSearchParams filter) => search.Start(filter, isFound => ClanService.GetClans(
        requests: false, invitations: false, filter.name, filter.language, filter.joinType, filter.hideFull, PAGE_SIZE, skip: 0,
        (result, clans, requests) =>
        {
            // The lists can be null, so they are read only once isFound has accepted the result.
            if (isFound(result))
                view.ShowEntries(clans!, requests!);
        }));

    protected override void Connect()
    {
        base.Connect();
        // Must exist before Open runs, because LoadClans uses it there.
        search = new ListSearch(this, view.clanListPool);
    }

    private void SearchAnew(ClanSearchParams filter)
    {
        if (!search.IsFor(filter))
            ClanSearch(filter);
    }
}
