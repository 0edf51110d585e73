namespace EmberAndOath.Client;

/// <summary>The chances of attacks for the screens, from the same table that the rules use.</summary>
public sealed class AttackStatsManager : Singleton<AttackStatsManager>
{
    public WinRates WinRates => RulesHost.WinRates;

    // Loads the table now, so that the first attack doesn't have to wait for it.
    protected override void Start() => _ = WinRates;
}
