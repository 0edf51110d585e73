/*
 * Covers the requests about the player's account, settings and rewards, and the lookups of other
 * players. A method builds its message and picks how the reply is read: Ask alone for a bare
 * result, AskForUserInfo for the record as text, AskForReward for a reward, or a reader of its own
 * for other values. The callback always gets a UserModuleResult first, and values are read only on
 * SUCCESS, so with other results they are null or 0. A reader that throws turns SUCCESS into
 * UNKNOWN_ERROR. Changes aren't written to a local record here.
 */
using static EmberAndOath.Client.Module;

namespace EmberAndOath.Client;

/// <summary>
/// The reply's message is compared with these names, case included. Code 400 with
/// "INVALID_PROMO_CODE" is parsed to that value; the same code with a message that isn't listed
/// gives UNKNOWN_ERROR, so a new refusal needs a value here before callers can tell it apart.
/// </summary>
public enum UserModuleResult
{
    SUCCESS,
    INVALID_DATA,
    INSUFFICIENT_SOFT_CURRENCY,
    INSUFFICIENT_HARD_CURRENCY,
    FACEBOOK_ACCOUNT_ALREADY_INVITED,
    INVALID_PROMO_CODE,
    PROMO_CODE_ALREADY_CLAIMED,
    /// <summary>
    /// Covers a request that got no usable reply: code 0, the timeout code, or 500 and above. It
    /// doesn't prove that the server left the request undone, as a timeout can also come after the
    /// server has acted.
    /// </summary>
    CONNECTION_FAILED,
    UNKNOWN_ERROR,
}

/// <summary>The player's account, looks and rewards, and what is known of other players.</summary>
public static class UserModule
{
    /// <summary>Gives the player, the game's configuration, the match to rejoin or 0, and what friends and clan are doing.</summary>
    public static ClientMessage GetInitialData(
        string? countryCode, string appVersion, Language language, ColorType? colorType, SkinType? skinType,
        Action<UserModuleResult, UserInfo?, GameData?, long, Dictionary<long, UserPresence>?> callback) =>
        Ask(new GetInitialDataMessage(countryCode, appVersion, language, colorType, skinType), Answer.To(callback, data => (
            data.Unpacked["userInfo"].As<UserInfo>(),
            data.Unpacked["gameData"].As<GameData>(),
            data.Unpacked["rejoinMatchId"].As<long>(),
            data.Unpacked["userPresences"].As<Dictionary<long, UserPresence>>())));

    /// <summary>
    /// Gives the record as text for the caller to apply, where GetBasicUserInfo gives a parsed
    /// UserInfo.
    /// </summary>
    public static ClientMessage GetUserInfo(Action<UserModuleResult, string?> callback) =>
        AskForUserInfo(new GetUserInfoMessage(), callback);

    /// <summary>
    /// The whole unpacked payload is the user, so no field is picked out first, unlike the "users"
    /// list of GetBatchedUserInfo.
    /// </summary>
    public static ClientMessage GetBasicUserInfo(long userId, Action<UserModuleResult, UserInfo?> callback) =>
        Ask(new GetBasicUserInfoMessage(userId), Answer.To(callback, data => data.Unpacked.As<UserInfo>()));

    /// <summary>
    /// The ids, Facebook ids and alias are passed to the message as they are, null included, so a
    /// caller can search by one and leave out the others. The result is a list even when a single
    /// user was looked for.
    /// </summary>
    public static ClientMessage GetBatchedUserInfo(
        IReadOnlyList<long>? userIds, IReadOnlyList<string>? facebookIds, string? alias,
        Action<UserModuleResult, List<UserInfo>?> callback) =>
        Ask(new GetBatchedUserInfoMessage(userIds, facebookIds, alias), Answer.To(callback, data =>
            data.Unpacked["users"].As<List<UserInfo>>()));

    /// <summary>
    /// A null list means that the request failed or its reply couldn't be read, which the result
    /// tells; don't take it for "no matches".
    /// </summary>
    public static ClientMessage GetMatchList(Action<UserModuleResult, List<MatchInfo>?> callback) =>
        Ask(new GetMatchListMessage(), Answer.To(callback, data =>
            data.Unpacked["matches"].As<List<MatchInfo>>()));

    /// <summary>
    /// Asks about several users but one season per call. The entries are handed on in the reply's
    /// order, so don't assume that they line up with userIds.
    /// </summary>
    public static ClientMessage GetUserSeasons(
        IReadOnlyList<long> userIds, int season, Action<UserModuleResult, List<UserSeason>?> callback) =>
        Ask(new GetUserSeasonsMessage(userIds, season), Answer.To(callback, data =>
            data.Unpacked["userSeasons"].As<List<UserSeason>>()));

    /// <summary>
    /// Takes one user and no season, and reads a different field and type from GetUserSeasons, so
    /// the two lists can't be swapped.
    /// </summary>
    public static ClientMessage GetLegacyUserSeasons(long userId, Action<UserModuleResult, List<LegacyUserSeason>?> callback) =>
        Ask(new GetLegacyUserSeasonsMessage(userId), Answer.To(callback, data =>
            data.Unpacked["legacyUserSeasons"].As<List<LegacyUserSeason>>()));

    /// <summary>
    /// The callback gets no alias back. A caller that shows the new name has to keep the text it
    /// sent and use it on SUCCESS.
    /// </summary>
    public static ClientMessage ChangeAlias(string alias, Action<UserModuleResult> callback) =>
        Ask(new ChangeAliasMessage(alias), callback);

    public static ClientMessage ChangeAvatar(
        AvatarType avatarType, Country country, FrameType frameType, Action<UserModuleResult> callback) =>
        Ask(new ChangeAvatarMessage(avatarType, country, frameType), callback);

    /// <summary>
    /// One message serves both colors, and primary tells the server which of them to change.
    /// </summary>
    public static ClientMessage ChangeColor(ColorType colorType, bool primary, Action<UserModuleResult> callback) =>
        Ask(new ChangeColorMessage(colorType, primary), callback);

    public static ClientMessage ChangeSkin(SkinType skinType, string? skinTypeVariant, Action<UserModuleResult> callback) =>
        Ask(new ChangeSkinMessage(skinType, skinTypeVariant), callback);

    /// <summary>
    /// The callback is optional, because Answer.To skips a null one. A caller that leaves it out
    /// won't learn of a refusal.
    /// </summary>
    public static ClientMessage ChangeEmoteDeck(IReadOnlyList<EmoteType> emoteDeck, Action<UserModuleResult>? callback = null) =>
        Ask(new ChangeEmoteDeckMessage(emoteDeck), callback);

    public static ClientMessage UpdateMapPacks(bool mapPack1, bool mapPack2, Action<UserModuleResult> callback) =>
        Ask(new UpdateMapPacksMessage(mapPack1, mapPack2), callback);

    /// <summary>
    /// Sends all the settings together, so a caller that changes one has to pass the present values
    /// of the others too.
    /// </summary>
    public static ClientMessage UpdateSettings(
        bool allowMessagesFromNonFriends, float menuChatOpacity, float gameChatOpacity, bool hideOnlineStatus, bool notifications,
        IReadOnlyCollection<string> mutedChats, Action<UserModuleResult>? callback = null) =>
        Ask(new UpdateSettingsMessage(
            allowMessagesFromNonFriends, menuChatOpacity, gameChatOpacity, hideOnlineStatus, notifications, mutedChats), callback);

    public static ClientMessage SetTutorialStep(
        int tutorialStep, int tutorialVariant, bool newTutorial, Action<UserModuleResult> callback) =>
        Ask(new SetTutorialStepMessage(tutorialStep, tutorialVariant, newTutorial), callback);

    public static ClientMessage SetTutorialComplete(Action<UserModuleResult> callback) =>
        Ask(new SetTutorialCompleteMessage(), callback);

    public static ClientMessage SetAdvertisingId(string advertisingId, Action<UserModuleResult>? callback = null) =>
        Ask(new SetAdvertisingIdMessage(advertisingId), callback);

    public static ClientMessage SetPushToken(string token, Action<UserModuleResult>? callback = null) =>
        Ask(new SetPushTokenMessage(token), callback);

    /// <summary>Gives the reply's data unchanged.</summary>
    public static ClientMessage Feedback(string text, Action<UserModuleResult, string?> callback) =>
        Ask(new FeedbackMessage(text), Answer.To(callback, data => data.Raw));

    /// <summary>Gives no reward when the notification held none.</summary>
    public static ClientMessage DismissNotification(long notificationId, Action<UserModuleResult, RewardInfo?> callback) =>
        Ask(new DismissNotificationMessage(notificationId), Answer.To(callback, data => data.IfThere?.As<RewardInfo>()));

    /// <summary>Gives no reward when the news held none.</summary>
    public static ClientMessage DismissNews(string newsId, Action<UserModuleResult, RewardInfo?> callback) =>
        Ask(new DismissNewsMessage(newsId), Answer.To(callback, data => data.IfThere?.As<RewardInfo>()));

    /// <summary>Gives the player's record as JSON.</summary>
    public static ClientMessage ClaimReward(long id, Action<UserModuleResult, string?> callback) =>
        AskForUserInfo(new ClaimRewardMessage(id), callback);

    /// <summary>
    /// The reward is identified by a string here, while ClaimReward takes a number and gives the
    /// whole record.
    /// </summary>
    public static ClientMessage ClaimRankedReward(string rankedRewardId, Action<UserModuleResult, RewardInfo?> callback) =>
        AskForReward(new ClaimRankedRewardMessage(rankedRewardId), callback);

    /// <summary>
    /// Gives only the result: a reward in the reply wouldn't be read, unlike in ClaimRankedReward.
    /// </summary>
    public static ClientMessage ClaimSeasonReward(int season, Action<UserModuleResult> callback) =>
        Ask(new ClaimSeasonRewardMessage(season), callback);

    public static ClientMessage ClaimReferralReward(long referrerId, Action<UserModuleResult, RewardInfo?> callback) =>
        AskForReward(new ClaimReferralRewardMessage(referrerId), callback);

    /// <summary>
    /// A bad code and one already claimed come back as separate results, INVALID_PROMO_CODE and
    /// PROMO_CODE_ALREADY_CLAIMED, both with a null reward.
    /// </summary>
    public static ClientMessage ClaimPromoCode(string promoCode, Action<UserModuleResult, RewardInfo?> callback) =>
        AskForReward(new ClaimPromoCodeMessage(promoCode), callback);

    /// <summary>
    /// The request has no arguments, so the client can't name a day or a reward; what was granted
    /// is known only from the RewardInfo in the reply.
    /// </summary>
    public static ClientMessage ClaimDailyReward(Action<UserModuleResult, RewardInfo?> callback) =>
        AskForReward(new ClaimDailyRewardMessage(), callback);

    public static ClientMessage ClaimWheelReward(bool duplicate, Action<UserModuleResult, RewardInfo?> callback) =>
        AskForReward(new ClaimWheelRewardMessage(duplicate), callback);

    /// <summary>
    /// The index alone doesn't settle which offer is meant: softCurrencyOffer is sent beside it,
    /// and both have to describe the same offer.
    /// </summary>
    public static ClientMessage ClaimDailyOffer(int index, bool softCurrencyOffer, Action<UserModuleResult, RewardInfo?> callback) =>
        AskForReward(new ClaimDailyOfferMessage(index, softCurrencyOffer), callback);

    public static ClientMessage ClaimRewardedOffer(Action<UserModuleResult, RewardInfo?> callback) =>
        AskForReward(new ClaimRewardedOfferMessage(), callback);

    public static ClientMessage ClaimCasualGameRewards(bool duplicate, Action<UserModuleResult, RewardInfo?> callback) =>
        AskForReward(new ClaimCasualGameRewardsMessage(duplicate), callback);

    /// <summary>Gives the statistics and the economy as JSON.</summary>
    public static ClientMessage DebugSetPoints(int points, Action<UserModuleResult, string?, string?> callback) =>
        Ask(new DebugSetPointsMessage(points), Answer.To(callback, data =>
            (data.Unpacked["statsInfo"].Text, data.Unpacked["economyInfo"].Text)));
}

public static class UserModuleResultMethods
{
    /// <summary>
    /// An extension method, so a caller can write result.GetLocKey() on what its callback received,
    /// failures included, and get the key of the text to show.
    /// </summary>
    public static LocKey GetLocKey(this UserModuleResult result) => ResultTexts.Of(result);
}
