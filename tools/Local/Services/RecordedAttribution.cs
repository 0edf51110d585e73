namespace EmberAndOath.Local;

/// <summary>Reports that no player came through an advertisement, and records what the game sends. An event's token is its name.</summary>
public sealed class RecordedAttribution : IPretendService, IAttributionService
{
    public Attribution? Attribution { get; set; } = new("Organic", null, null, null, null);

    public List<AttributionReport> Reports { get; } = [];

    public void Install()
    {
        PlatformServices.Attribution = this;
        string[] events = ["tutorialStart", "setTutorialComplete", "userRegistered", "matchStart", "matchFinish", "purchase"];
        ServiceSettings.Current = ServiceSettings.Current with { ATTRIBUTION_EVENT_TOKENS = events.ToDictionary(name => name) };
    }

    void IAttributionService.Start(string appToken) { }

    void IAttributionService.SetPaused(bool isPaused) { }

    void IAttributionService.Track(AttributionReport report) => Reports.Add(report);
}
