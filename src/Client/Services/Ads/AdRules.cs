namespace EmberAndOath.Client;

/// <summary>Reasons why a player sees no banners and interstitials, as the log names them.</summary>
internal static class AdRules
{
    public const string OFFLINE = "offline mode", VIP = "vip", REQUIRED_MATCHES = "required matches";
    public const string UNSUPPORTED = "platform doesn't support ads";

    private const int LEAST_WINS = Constants.VARIANT_1_AND_3_FIXED_MATCH_COUNT;

    /// <summary>New players see no banners and interstitials until they have won some matches.</summary>
    public static bool HasRequiredWins(UserInfo user)
    {
        bool isInTraining = user.accountInfo.Onboarding == OnboardingKind.TRAINING && user.statsInfo.TrainingWins < LEAST_WINS;
        return !isInTraining && user.statsInfo.TotalWins >= LEAST_WINS;
    }
}
