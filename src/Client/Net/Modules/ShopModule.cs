/*
 * Sends the shop's purchases and claims and turns their replies into a ShopModuleResult with the
 * values that the caller needs. In-game purchases and store purchases go through AskForUserInfo
 * and give the player's record as text, while the starter and basic bundles go through
 * AskForReward. The Steam methods build their own answers, because they report a status number
 * both on SUCCESS and on STEAM_API_ERROR. Nothing is added to the player's record here.
 */
using static EmberAndOath.Client.Module;

namespace EmberAndOath.Client;

/// <summary>
/// Apart from the shared outcomes, a value is reached when a 400 or 404 reply has exactly its name
/// as the message, so the spelling has to stay equal to the server's.
/// </summary>
public enum ShopModuleResult
{
    SUCCESS,
    INVALID_DATA,
    INSUFFICIENT_SOFT_CURRENCY,
    INSUFFICIENT_HARD_CURRENCY,
    PURCHASE_PENDING,
    PURCHASE_CANCELED,
    INVALID_RECEIPT,
    RECEIPT_VALIDATION_ERROR,
    FREE_CARD_SLOT_UNAVAILABLE,
    /// <summary>
    /// The Steam methods pair this value with ReadSteamStatus. Without that reader the callback
    /// would get 0 and Steam's own number would be lost.
    /// </summary>
    STEAM_API_ERROR,
    GIFT_USER_NOT_FOUND,
    PRODUCT_ALREADY_OWNED_BY_RECEIVER,
    RECEIVER_DOES_NOT_OWN_BATTLE_PASS,
    CONNECTION_FAILED,
    UNKNOWN_ERROR,
}

/// <summary>Buying and claiming in the shop. A purchase answers with the player's record as JSON.</summary>
public static class ShopModule
{
    /// <summary>
    /// Supplied by the client on SUCCESS, where the status isn't read from the reply. It differs
    /// from 0, the default that the callback gets for results without a reader.
    /// </summary>
    private const int STEAM_SUCCESS = 1;

    public static ClientMessage PurchaseVirtualCurrencyProduct(
        VirtualCurrencyProductType productType, Action<ShopModuleResult, string?> callback) =>
        AskForUserInfo(new BuyVirtualCurrencyProductMessage(productType), callback);

    /// <summary>
    /// LogRefusal is set before Ask adds its own handler with +=, so both run, the log first.
    /// Assigning Callback later with = would drop the handler that answers the caller.
    /// </summary>
    public static ClientMessage BuyCosmeticOffer(
        int index, bool skinOffer, bool colorOffer, bool avatarOffer, bool frameOffer, Action<ShopModuleResult, string?> callback) =>
        AskForUserInfo(new BuyCosmeticOfferMessage(index, skinOffer, colorOffer, avatarOffer, frameOffer) { Callback = LogRefusal }, callback);

    /// <summary>
    /// The edition isn't a parameter: the message gets Edition.STORE with each call. Steam
    /// purchases take the other path, through InitializeSteamPurchase and FinalizeSteamPurchase.
    /// </summary>
    public static ClientMessage BuyStoreProduct(
        string transactionId, StoreProductType productType, string receipt, float price, long giftToUserId,
        IReadOnlyDictionary<string, object?>? purchaseData, Action<ShopModuleResult, string?> callback) =>
        AskForUserInfo(
            new BuyStoreProductMessage(transactionId, productType, Edition.STORE, receipt, price, giftToUserId, purchaseData), callback);

    public static ClientMessage CheckGiftUser(
        long giftToUserId, StoreProductType productType, IReadOnlyDictionary<string, object?>? purchaseData,
        Action<ShopModuleResult> callback) =>
        Ask(new CheckGiftUserMessage(giftToUserId, productType, purchaseData), callback);

    /// <summary>
    /// Gives only the result, even on SUCCESS, since no reader for a reward or record is
    /// registered.
    /// </summary>
    public static ClientMessage ClaimFreeCards(int slot, Action<ShopModuleResult> callback) =>
        Ask(new ClaimFreeCardsMessage(slot), callback);

    public static ClientMessage RefreshFreeCards(Action<ShopModuleResult, string?> callback) =>
        AskForUserInfo(new RefreshFreeCardsMessage(), callback);

    public static ClientMessage ClaimStarterBundle(
        SkinType skin, ColorType color, AvatarType avatar, Action<ShopModuleResult, RewardInfo?> callback) =>
        AskForReward(new ClaimStarterBundleMessage(skin, color, avatar), callback);

    public static ClientMessage ClaimBasicBundle(
        SkinType skin, ColorType color, AvatarType avatar, CardType card, Action<ShopModuleResult, RewardInfo?> callback) =>
        AskForReward(new ClaimBasicBundleMessage(skin, color, avatar, card), callback);

    public static void ClaimUnlockCardBundle(CardType card, Action<ShopModuleResult> callback) =>
        Ask(new ClaimUnlockCardBundleMessage(card), callback);

    /// <summary>Gives Steam's status: 1 for success, its own number with STEAM_API_ERROR, else 0.</summary>
    public static ClientMessage InitializeSteamPurchase(
        string steamId, string steamCountry, string steamCurrency, StoreProductType productType, string language, string description,
        Action<ShopModuleResult, int> callback) =>
        Ask(new InitializeSteamPurchaseMessage(steamId, steamCountry, steamCurrency, productType, language, description),
            Answer.To(callback, _ => STEAM_SUCCESS).When(ShopModuleResult.STEAM_API_ERROR, ReadSteamStatus));

    /// <summary>
    /// Reports the status as InitializeSteamPurchase does: SUCCESS gives 1, STEAM_API_ERROR gives
    /// the number from the reply, and a lost connection gives 0.
    /// </summary>
    public static ClientMessage FinalizeSteamPurchase(long orderId, Action<ShopModuleResult, int> callback) =>
        Ask(new FinalizeSteamPurchaseMessage(orderId),
            Answer.To(callback, _ => STEAM_SUCCESS).When(ShopModuleResult.STEAM_API_ERROR, ReadSteamStatus));

    /// <summary>
    /// On SUCCESS the whole payload is the matrix and the status is 1. On STEAM_API_ERROR the
    /// matrix is null and only the status is read; with other results both keep their defaults,
    /// null and 0.
    /// </summary>
    public static ClientMessage GetSteamPriceMatrix(string steamId, Action<ShopModuleResult, ClientPriceMatrix?, int> callback) =>
        Ask(new GetSteamPriceMatrixMessage(steamId), Answer.To(callback, data => (data.As<ClientPriceMatrix>(), STEAM_SUCCESS))
            .When(ShopModuleResult.STEAM_API_ERROR, data => (null, ReadSteamStatus(data))));

    /// <summary>
    /// If reading throws here, Answer changes the result from STEAM_API_ERROR to UNKNOWN_ERROR and
    /// the status stays 0.
    /// </summary>
    private static int ReadSteamStatus(Payload data) => data["resultCode"].As<int>();

    /// <summary>
    /// Only writes to the log. The caller still gets the refusal through the handler that Ask adds.
    /// </summary>
    private static void LogRefusal(ServerResponseMessage reply)
    {
        if (!reply.Successful)
            Log.Info($"response.code: {reply.code} response.message: {reply.message}");
    }
}

public static class ShopModuleResultMethods
{
    public static LocKey GetLocKey(this ShopModuleResult result) => ResultTexts.Of(result);
}
