using System.Diagnostics;
using System.Globalization;

namespace EmberAndOath.Rules;

/// <summary>
/// How often an attack succeeds, by the numbers of attackers and defenders, with the default kill rates and luck. It decides
/// which fights are repeated, so every client must have the same table.
/// </summary>
public sealed class WinRates
{
    private static readonly Lazy<WinRates> standard = new(() =>
    {
        var winRates = new WinRates();
        winRates.Load();
        return winRates;
    });

    private readonly Dictionary<(int attacking, int defending), float> rates = [];

    /// <summary>The table that ships with the game.</summary>
    public static WinRates Standard => standard.Value;

    public static bool IsSureWin(float winRate) => winRate >= 1 - Game.GUARANTEED_OUTCOME_THRESHOLD;

    public static bool IsSureLoss(float winRate) => winRate <= Game.GUARANTEED_OUTCOME_THRESHOLD;

    public void Load()
    {
        long start = Stopwatch.GetTimestamp();
        using Stream resource = typeof(WinRates).Assembly.GetManifestResourceStream("win-rates")!;
        using var reader = new StreamReader(resource);
        Read(reader);

        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        RulesHost.LogInfo(string.Create(CultureInfo.InvariantCulture, $"Loaded {rates.Count} win rates in {seconds}s"));
    }

    public bool TryGetWinRate(int attackingTroops, int defendingTroops, out float winRate) =>
        rates.TryGetValue((attackingTroops, defendingTroops), out winRate);

    /// <summary>The rate as it is shown: what is practically certain counts as certain.</summary>
    public bool TryGetCappedWinRate(int attackingTroops, int defendingTroops, out float winRate)
    {
        bool found = TryGetWinRate(attackingTroops, defendingTroops, out winRate);
        if (found)
            winRate = IsSureWin(winRate) ? 1 : IsSureLoss(winRate) ? 0 : winRate;
        return found;
    }

    /// <summary>Adds lines of attackers, defenders and win rate. A later line replaces an earlier one.</summary>
    public void Read(TextReader table)
    {
        while (table.ReadLine() is { } line)
        {
            if (line.Length == 0)
                continue;
            string[] fields = line.Split(',');
            rates[(Parse<int>(fields[0]), Parse<int>(fields[1]))] = Parse<float>(fields[2]);
        }
    }

    private static T Parse<T>(string field) where T : IParsable<T> => T.Parse(field, CultureInfo.InvariantCulture);
}
