/*
 * Turns a failure result of any enum into the key of the text that is shown for it. The GetLocKey
 * extensions of the services pass their value to Of, which looks up the member's name, not its
 * number, in one shared table. Numbers would clash: 2 is CONNECTION_FAILED in
 * AchievementServiceResult but NEED_UPDATE in BalancerServiceResult. A name that the table lacks
 * is logged and gets the text for an unknown error.
 */
namespace EmberAndOath.Client;

/// <summary>What the player is told of a failure. Results of one name read the same, whichever module or service they come from.</summary>
public static class ResultTexts
{
    /// <summary>
    /// The keys are plain strings that the compiler doesn't tie to the enums, so renaming an enum
    /// member makes its lookup miss until the entry here is renamed too. CONNECTION_ERROR shares
    /// the text of CONNECTION_FAILED.
    /// </summary>
    private static readonly Dictionary<string, LocKey> keysByName = new()
    {
        ["INVALID_DATA"] = LocKey.ERROR_INVALID_DATA,
        ["CONNECTION_FAILED"] = LocKey.ERROR_CONNECTION_FAILED,
        ["UNKNOWN_ERROR"] = LocKey.ERROR_UNKNOWN_ERROR,
        ["NO_SERVER_FOUND"] = LocKey.ERROR_NO_SERVER_FOUND,
        ["NEED_UPDATE"] = LocKey.ERROR_NEED_UPDATE,
        ["INSUFFICIENT_SOFT_CURRENCY"] = LocKey.ERROR_INSUFFICIENT_SOFT_CURRENCY,
        ["INSUFFICIENT_HARD_CURRENCY"] = LocKey.ERROR_INSUFFICIENT_HARD_CURRENCY,
        ["FACEBOOK_ACCOUNT_ALREADY_INVITED"] = LocKey.ERROR_FACEBOOK_ACCOUNT_ALREADY_INVITED,
        ["SOCIAL_ID_ALREADY_IN_USE"] = LocKey.ERROR_SOCIAL_ID_ALREADY_IN_USE,
        ["YOU_ALREADY_HAVE_CLAN"] = LocKey.ERROR_YOU_ALREADY_HAVE_CLAN,
        ["USER_ALREADY_HAS_CLAN"] = LocKey.ERROR_USER_ALREADY_HAS_CLAN,
        ["REPLAY_NOT_FOUND"] = LocKey.ERROR_REPLAY_NOT_FOUND,
        ["CONNECTION_ERROR"] = LocKey.ERROR_CONNECTION_FAILED,
        ["ACCOUNT_NOT_FOUND"] = LocKey.ERROR_NO_ACCOUNT_FOUND,
        ["BATTLE_PASS_NOT_FOUND"] = LocKey.BATTLE_PASS_COMING_SOON,
        ["BLOCKED_BY_RECIPIENT"] = LocKey.BLOCKED_BY_RECIPIENT,
        ["NEED_FRIENDSHIP"] = LocKey.NEED_FRIENDSHIP,
        ["YOU_REACHED_MAX_FRIENDS"] = LocKey.YOU_REACHED_MAX_FRIENDS,
        ["OTHER_REACHED_MAX_FRIENDS"] = LocKey.OTHER_REACHED_MAX_FRIENDS,
        ["ALREADY_HAS_TEAM"] = LocKey.ALREADY_HAS_TEAM,
        ["ALREADY_HAS_INVITATION_FROM_USER"] = LocKey.ALREADY_HAS_INVITATION_FROM_USER,
        ["INVITATION_REMOVED"] = LocKey.INVITATION_REMOVED,
        ["JOIN_ALREADY_CLOSED"] = LocKey.JOIN_ALREADY_CLOSED,
        ["EVENT_REACHED_MAX_TEAMS"] = LocKey.EVENT_REACHED_MAX_TEAMS,
        ["CREATE_MATCH_ERROR"] = LocKey.CREATE_MATCH_ERROR,
        ["NO_ELIMINATION_MATCH_FOUND"] = LocKey.NO_ELIMINATION_MATCH_FOUND,
        ["ELIMINATION_MATCH_ALREADY_HAS_RESULT"] = LocKey.ELIMINATION_MATCH_ALREADY_HAS_RESULT,
        ["YOU_HAVE_BAN"] = LocKey.YOU_HAVE_BAN,
        ["TEAMMATE_HAS_BAN"] = LocKey.TEAMMATE_HAS_BAN,
        ["PRODUCT_ALREADY_OWNED_BY_RECEIVER"] = LocKey.PRODUCT_ALREADY_OWNED_BY_RECEIVER,
        ["RECEIVER_DOES_NOT_OWN_BATTLE_PASS"] = LocKey.RECEIVER_DOES_NOT_OWN_BATTLE_PASS,
        ["INVALID_PROMO_CODE"] = LocKey.INVALID_PROMO_CODE,
        ["PROMO_CODE_ALREADY_CLAIMED"] = LocKey.PROMO_CODE_ALREADY_CLAIMED,
    };

    /// <summary>A result without a text is one that its caller should have handled, so it is logged as an error.</summary>
    public static LocKey Of(Enum result)
    {
        // The name SOCIAL_ID_ALREADY_IN_USE finds its text when it comes from AuthServiceResult,
        // but the Discord result of that name skips the table and takes the fallback below.
        if (result is not DiscordServiceResult.SOCIAL_ID_ALREADY_IN_USE && keysByName.TryGetValue(result.ToString(), out LocKey key))
            return key;
        // SUCCESS ends up here as well, because it has no entry, so callers should ask for a text
        // only after a failure.
        Log.Error($"{result.GetType().Name} enum has unlocalized keys {result}");
        return LocKey.ERROR_UNKNOWN_ERROR;
    }
}
