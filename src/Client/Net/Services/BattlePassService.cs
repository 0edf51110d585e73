/*
 * Fetches a season's battle pass, claims its rewards and skips its steps. Fetching unpacks the
 * pass from the reply, claims go through PostForReward to get a RewardInfo, and a skip reports
 * only its result.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum BattlePassServiceResult
{
    SUCCESS = 0,
    INVALID_DATA = 1,
    BATTLE_PASS_NOT_FOUND = 2,
    INSUFFICIENT_HARD_CURRENCY = 3,
    CONNECTION_FAILED = 4,
    UNKNOWN_ERROR = 5,
}

/// <summary>A season's pass and its rewards.</summary>
public static class BattlePassService
{
    /// <summary>
    /// The reply's "data" is a string packed with Gzip, so it is unpacked before the JSON in it is
    /// read as a BattlePass.
    /// </summary>
    public static void GetBattlePass(int season, Action<BattlePassServiceResult, BattlePass?> callback) =>
        Post("/api/battlePass/getBattlePass", new { season }, Answer.To(callback, reply => reply.Data.Unpacked.As<BattlePass>()));

    /// <summary>
    /// Season, step and paid together name the reward; the record keeps them in case the answer is
    /// lost.
    /// </summary>
    public static void ClaimBattlePassReward(int season, int step, bool paid, Action<BattlePassServiceResult, RewardInfo?> callback) =>
        PostForReward("/api/battlePass/claimBattlePassReward", new AboutPassStep(season, step, paid), callback);

    public static void SkipBattlePassStep(int season, Action<BattlePassServiceResult> callback) =>
        Post("/api/battlePass/skipBattlePassStep", new AboutPass(season), callback);

    public static void ClaimBattlePassEndReward(int season, Action<BattlePassServiceResult, RewardInfo?> callback) =>
        PostForReward("/api/battlePass/claimBattlePassEndReward", new AboutPass(season), callback);

    public static LocKey GetLocKey(this BattlePassServiceResult result) => ResultTexts.Of(result);
}
