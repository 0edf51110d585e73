/*
 * Carries purchases, free cards, bundles and offers to the server as plain data. The sender states
 * what is wanted, and the outcome comes back as a ServerResponseMessage to the Callback, with code
 * 408 if no reply arrives.
 */
namespace EmberAndOath.Client;

// Buying and claiming.

public sealed record BuyStoreProductMessage(
    string transactionId, StoreProductType productType, StoreType storeType, string receipt, float price,
    long giftToUserId, IReadOnlyDictionary<string, object?>? purchaseData) : ClientMessage;
public sealed record BuyVirtualCurrencyProductMessage(VirtualCurrencyProductType productType) : ClientMessage;
public sealed record ClaimFreeCardsMessage(int slot) : ClientMessage;
public sealed record RefreshFreeCardsMessage : ClientMessage;
public sealed record ClaimBasicBundleMessage(
    SkinType skinType, ColorType colorType, AvatarType avatarType, CardType newCard) : ClientMessage;
public sealed record ClaimUnlockCardBundleMessage(CardType newCard) : ClientMessage;
public sealed record InitializeSteamPurchaseMessage(
    string steamId, string steamCountry, string steamCurrency, StoreProductType productType, string language,
    string description) : ClientMessage;
public sealed record FinalizeSteamPurchaseMessage(long orderId) : ClientMessage;
public sealed record GetSteamPriceMatrixMessage(string steamId) : ClientMessage;
public sealed record ClaimStarterBundleMessage(SkinType skinType, ColorType colorType, AvatarType avatarType) : ClientMessage;
/// <summary>
/// The four flags are independent, so one request can name several parts of the offer at this
/// index, such as skin and frame together.
/// </summary>
public sealed record BuyCosmeticOfferMessage(int index, bool skinOffer, bool colorOffer, bool avatarOffer, bool frameOffer) : ClientMessage;
/// <summary>
/// Takes the same recipient, product and purchase data as BuyStoreProductMessage, so a gift can be
/// checked with the values it would be bought with.
/// </summary>
public sealed record CheckGiftUserMessage(
    long giftToUserId, StoreProductType productType, IReadOnlyDictionary<string, object?>? purchaseData) : ClientMessage;
