namespace EmberAndOath.Client;

/// <summary>The chances of attacks that screens show: the very table by which the rules judge, which is read once for all.</summary>
public sealed class AttackStatsManager : Singleton<AttackStatsManager>
{
    public WinRates WinRates => RulesHost.WinRates;

    // Read now, so that the first attack doesn't wait for it.
    protected override void Start() => _ = WinRates;
}
