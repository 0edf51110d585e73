using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The chance of an attack, as the player sees it.</summary>
public static class AttackChance
{
    private const int GOOD = 90, LOW = 60;

    private static readonly SKColor goodChanceColor = Palette.VERDIGRIS.Light, mediocreChanceColor = Palette.EMBER.Bright,
        lowChanceColor = Palette.WAX.Light;

    /// <summary>In percent; null if the table of win rates has no value for these numbers.</summary>
    public static int? Find(int attackers, int defenders) =>
        defenders < 1 ? 100 : RulesHost.WinRates.TryGetCappedWinRate(attackers, defenders, out float rate) ? (int)(rate * 100) : null;

    /// <summary>The smallest number of troops that conquers almost certainly; -1 if even all of them are too few.</summary>
    public static int GetMinTroopsRequiredToConquer(int troops, int defenders)
    {
        for (int force = 1; force <= troops; force++)
        {
            if (RulesHost.WinRates.TryGetCappedWinRate(force, defenders, out float rate) && rate >= 1)
                return force;
        }

        return -1;
    }

    public static SKColor GetSuccessRateColor(int chance) =>
        chance >= GOOD ? goodChanceColor : chance >= LOW ? mediocreChanceColor : lowChanceColor;
}
