using static EmberAndOath.Rules.LocKey;

namespace EmberAndOath.Client;

/// <summary>The steps of this season's pass.</summary>
public sealed class BattlePass
{
    private const int FIRST_YEAR = 2021, FIRST_MONTH = 4;

    private static readonly LocKey[] MONTHS =
        [JAN_YEAR, FEB_YEAR, MAR_YEAR, APR_YEAR, MAY_YEAR, JUN_YEAR, JUL_YEAR, AUG_YEAR, SEP_YEAR, OCT_YEAR, NOV_YEAR, DEC_YEAR];

    public int season;
    public List<BattlePassStep> steps = [];
    public string? protocolVersion;

    /// <summary>False if the pass needs a newer version of the game.</summary>
    public bool IsAvailable => !int.TryParse(protocolVersion, out int protocol) || protocol <= int.Parse(Constants.PROTOCOL_VERSION);

    /// <summary>Seasons are named after their month. Season 0 was May 2021. Empty for an invalid season.</summary>
    public static string GetSeasonName(int season)
    {
        (int years, int month) = Math.DivRem(season + FIRST_MONTH, MONTHS.Length);
        return month < 0 ? "" : Localization.Prepare(Localization.Fill(MONTHS[month], $"{FIRST_YEAR + years}"));
    }
}
