/*
 * Defines the requests about the player's own account, from the initial data through looks,
 * settings and tutorial to rewards, and the lookups of other players. Most values come from the
 * caller through the constructor, but platform and gameVersion are computed from the build, so a
 * caller can't pass others. FindTypes matches the record names to the message kinds, so a renamed
 * record is no longer found.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Client;

// The player's account, looks and rewards, and other players.

public sealed record GetInitialDataMessage(
    string? countryCode, string appVersion, Language language, ColorType? colorType, SkinType? skinType) : ClientMessage;
public sealed record ChangeAliasMessage(string alias) : ClientMessage;
/// <summary>
/// None of the three values can be left out, so to change just the frame, pass the current avatar
/// and country again.
/// </summary>
public sealed record ChangeAvatarMessage(AvatarType avatarType, Country country, FrameType frameType) : ClientMessage;
public sealed record ChangeColorMessage(ColorType colorType, bool primary) : ClientMessage;
public sealed record ChangeSkinMessage(SkinType skinType, string? skinTypeVariant) : ClientMessage;
public sealed record GetMatchListMessage : ClientMessage;
public sealed record ClaimRewardMessage(long id) : ClientMessage;
public sealed record GetUserInfoMessage : ClientMessage;
public sealed record UpdateMapPacksMessage(bool mapPack1, bool mapPack2) : ClientMessage;
public sealed record GetBasicUserInfoMessage(long userId) : ClientMessage;
public sealed record FeedbackMessage(string text) : ClientMessage;
/// <summary>
/// Users can be looked up by id, by Facebook id or by alias; the ways that aren't used stay null.
/// </summary>
public sealed record GetBatchedUserInfoMessage(
    IReadOnlyList<long>? userIds, IReadOnlyList<string>? facebookIds, string? alias) : ClientMessage;
public sealed record DismissNotificationMessage(long notificationId) : ClientMessage;
public sealed record ClaimRankedRewardMessage(string rankedRewardId) : ClientMessage;
public sealed record SetTutorialStepMessage(int tutorialStep, int tutorialVariant, bool newTutorial) : ClientMessage;
public sealed record SetTutorialCompleteMessage : ClientMessage;
public sealed record SetAdvertisingIdMessage(string advertisingId) : ClientMessage
{
    /// <summary>
    /// Json.NET gives members without an order the value -1, so -2 writes this after type (-3) and
    /// before advertisingId.
    /// </summary>
    [JsonProperty(Order = -2)]
    public string platform => Constants.PLATFORM;
}
public sealed record DebugSetPointsMessage(int points) : ClientMessage;
/// <summary>
/// Carries the six settings together. To change one, pass the current values of the other five, or
/// they are sent with whatever stands in their place.
/// </summary>
public sealed record UpdateSettingsMessage(
    bool allowMessagesFromNonFriends, float menuChatOpacity, float gameChatOpacity, bool hideOnlineStatus,
    bool notifications, IReadOnlyCollection<string> mutedChats) : ClientMessage;
public sealed record SetPushTokenMessage(string token) : ClientMessage
{
    /// <summary>
    /// Read from Edition when the message is serialized, so the token travels together with the
    /// game version it belongs to.
    /// </summary>
    [JsonProperty(Order = -2)]
    public GameVersion gameVersion => Edition.GAME_VERSION;
}
public sealed record DismissNewsMessage(string newsId) : ClientMessage;
public sealed record GetUserSeasonsMessage(IReadOnlyList<long> userIds, int season) : ClientMessage;
public sealed record GetLegacyUserSeasonsMessage(long userId) : ClientMessage;
public sealed record ClaimSeasonRewardMessage(int season) : ClientMessage;
public sealed record ClaimReferralRewardMessage(long referrerId) : ClientMessage;
public sealed record ClaimPromoCodeMessage(string promoCode) : ClientMessage;
public sealed record ClaimDailyRewardMessage : ClientMessage;
public sealed record ClaimWheelRewardMessage(bool duplicate) : ClientMessage;
public sealed record ClaimDailyOfferMessage(int index, bool softCurrencyOffer) : ClientMessage;
public sealed record ClaimRewardedOfferMessage : ClientMessage;
public sealed record ClaimCasualGameRewardsMessage(bool duplicate) : ClientMessage;
public sealed record ChangeEmoteDeckMessage(IReadOnlyList<EmoteType> emoteDeck) : ClientMessage;
