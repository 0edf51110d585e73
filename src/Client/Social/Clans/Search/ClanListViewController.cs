namespace EmberAndOath.Client;

/// <summary>Searches all clans, anew at every change of the filter.</summary>
public sealed class ClanListViewController() : ClanListPage<ClanListView>(ClanListView.Build)
{
    private const int PAGE_SIZE = 20;

    // Answers can overtake each other; only the one to this search counts.
    private ServerCall? latestSearch;

    public override void Open()
    {
        base.Open();
        WhileOpen.Listen(view.OnClanSearch, ClanSearch);
    }

    public override void LoadClans() => ClanSearch(view.CreateClanSearchParams());

    public void ClanSearch(ClanSearchParams filter)
    {
        latestSearch?.End();
        CallServer(call =>
        {
            latestSearch = call;
            ClanService.GetClans(
                requests: false, invitations: false, filter.name, filter.language, filter.joinType, filter.hideFull, PAGE_SIZE, skip: 0,
                (result, clans, requests) =>
                {
                    if (call == latestSearch && call.Succeeded(result) && call.IsWanted)
                        view.ShowEntries(clans!, requests!);
                });
        });
    }
}
