namespace EmberAndOath.Client;

/// <summary>The chances of attacks that screens show: the very table by which the rules judge, which is read once for all.</summary>
public sealed class AttackStatsManager : Singleton<AttackStatsManager>
{
    public WinRates WinRates => RulesHost.WinRates;
}
