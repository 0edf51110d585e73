namespace EmberAndOath.Client;

/// <summary>Reasons why a player sees no banners and interstitials, as the log names them.</summary>
internal static class AdRules
{
    public const string OFFLINE = "offline mode", VIP = "vip", REQUIRED_MATCHES = "required matches";
    public const string UNSUPPORTED = "platform doesn't support ads";

    /// <summary>New players see no advertisements until they have won some matches.</summary>
    public static bool HasRequiredWins(UserInfo user)
    {
        int variant = user.accountInfo.GetTutorialVariant;
        int wins = variant is 2 or 4 ? Constants.VARIANT_2_AND_4_FIXED_MATCH_COUNT : Constants.VARIANT_1_AND_3_FIXED_MATCH_COUNT;
        return (variant < 12 || user.statsInfo.TrainingWins > 1) && user.statsInfo.TotalWins >= wins;
    }
}
