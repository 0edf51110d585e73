/*
 * Opens chests, doubles their rewards and claims free tokens. Whatever yields a reward goes
 * through PostForReward, while claiming tokens uses Post and reports only the result.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

/// <summary>
/// INSUFFICIENT_CHEST_TOKENS and the two cooldown results have no entry in ResultTexts, so
/// GetLocKey would log an error and return the unknown-error text. Callers should handle these
/// three themselves.
/// </summary>
public enum ChestServiceResult
{
    SUCCESS = 0,
    INVALID_DATA = 1,
    INSUFFICIENT_CHEST_TOKENS = 2,
    CHEST_IN_COOLDOWN = 3,
    FREE_TOKENS_IN_COOLDOWN = 4,
    CONNECTION_FAILED = 5,
    UNKNOWN_ERROR = 6,
}

/// <summary>Chests, and the tokens that open them.</summary>
public static class ChestService
{
    public static void OpenBattleChest(Action<ChestServiceResult, RewardInfo?> callback) =>
        PostForReward("/api/chest/openBattleChest", null, callback);

    public static void OpenFreeChest(Action<ChestServiceResult, RewardInfo?> callback) =>
        PostForReward("/api/chest/openFreeChest", null, callback);

    /// <summary>
    /// Only this way of opening names a chest; the other two send no members.
    /// </summary>
    public static void OpenTutorialChest(int chestId, Action<ChestServiceResult, RewardInfo?> callback) =>
        PostForReward("/api/chest/openTutorialChest", new { chestId }, callback);

    public static void ClaimFreeTokens(Action<ChestServiceResult> callback) =>
        Post("/api/chest/claimFreeTokens", null, callback);

    /// <param name="hardCurrency">The price in diamonds: 0 after an advertisement, and for a VIP.</param>
    public static void DuplicateChestRewards(int hardCurrency, Action<ChestServiceResult, RewardInfo?> callback) =>
        PostForReward("/api/chest/duplicateChestRewards", new { hardCurrency }, callback);

    public static LocKey GetLocKey(this ChestServiceResult result) => ResultTexts.Of(result);
}
