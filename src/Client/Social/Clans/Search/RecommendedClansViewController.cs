namespace EmberAndOath.Client;

/// <summary>The clans that the server suggests to a player who has none.</summary>
public sealed class RecommendedClansViewController() : ClanListPage<RecommendedClansView>(RecommendedClansView.Build)
{
    public override void LoadClans() => CallServer(call => ClanService.GetRecommendedClans((result, clans, requests) =>
    {
        if (call.Succeeded(result) && call.IsWanted)
            view.ShowEntries(clans!, requests!);
    }));

    /// <summary>Does nothing: a request sent from the card is only shown when the recommendations are loaded again.</summary>
    protected override void UpdateRow(BasicClanInfoViewController card) { }

    protected override void Connect()
    {
        base.Connect();
        view.refreshButton.onClick += LoadClans;
    }
}
