/*
 * Weighs the player's purchases, belongings, matches and account age, together with times stored
 * on the device, to judge a bundle's offer. A controller's ShouldShow hands the result of an
 * Against method to Allow, which turns it into a yes or no and logs the reason. The checks run in
 * order and stop at the first reason, so the log names one even if several apply. After a
 * purchase, End or EndWithAlert stores a flag for that bundle.
 */
using static EmberAndOath.Rules.StoreProductType;

namespace EmberAndOath.Client;

/// <summary>
/// Decides whether the menu opens a bundle's pop-up by itself. The methods called "Against..." return the reason against it, or null.
/// </summary>
internal static class BundleOffers
{
    private const int SHOW_ALL_SECONDS = 86_400;
    private const long CARD_BUNDLE_PAUSE = 432_000_000;   // 5 days in milliseconds

    private static UserInfo User => InformationController.Instance.UserInfo;

    private static EconomyInfo Economy => User.economyInfo;

    private static GameData GameData => InformationController.Instance.GameData;

    private static bool IsStarterOrBasicActive => Economy.IsBundleAvailable(BUNDLE_STARTER) || Economy.IsBundleAvailable(BUNDLE_BASIC);

    public static string TimeLeft(StoreProductType bundle) =>
        ShopTile.AvailableFor(GameData.ShowAllProducts() ? SHOW_ALL_SECONDS : Economy.GetBundleRemainingTimeSeconds(bundle));

    /// <summary>Stops offering a bundle on this device, because it was bought.</summary>
    public static void End(StoreProductType bundle)
    {
        // The key ends in the enum member's name, so renaming a member would orphan the flags
        // already stored on devices.
        PersistentData.SetBool(Variables.BUNDLE_DISABLED + bundle, true);
        PersistentData.Save();
    }

    /// <summary>Like <see cref="End"/>, for a bundle that was bought in its own pop-up: the shop's badge may still count it as new.</summary>
    public static void EndWithAlert(StoreProductType bundle)
    {
        // Without an open shop there is no badge to correct, and only the flag is stored.
        Screens.Find<ShopViewController>()?.SetBundleAlert(bundle, isNew: false);
        End(bundle);
    }

    /// <summary>
    /// The invariant lower case keeps the logged name the same in every language: in Turkish,
    /// BUNDLE_BASIC would otherwise get a dotless i.
    /// </summary>
    public static void LogShown(StoreProductType bundle) => AnalyticsController.Instance.LogEvent(
        AnalyticsController.SHOW_BUNDLE, new() { [AnalyticsController.PRODUCT] = $"{bundle}".ToLowerInvariant() });

    /// <summary>Returns true if there is no reason against the bundle, and logs the reason otherwise.</summary>
    public static bool Allow(string bundle, string? reasonAgainst)
    {
        if (reasonAgainst is not null)
            Log.Info($"Skip {bundle} ({reasonAgainst})");
        return reasonAgainst is null;
    }

    public static string? AgainstStarter(StoreProductType product)
    {
        // A product that is missing from the map fails this pattern just like one marked as
        // unavailable.
        if (GameData.storeProductsMap.GetValueOrDefault(product) is not { available: true })
            return "not available";
        if (AgainstRepeating(product) is { } repeated)
            return repeated;
        if (User.statsInfo.RankedMatchPlayed <= 1)
            return "not enough matches";

        // This call picks and stores the set if there is none yet, so it comes after the checks
        // that don't need one.
        StarterBundleParams set = StarterBundleParams.GetStarterBundleParams();
        (bool skin, bool color, bool avatar) = set.OwnedIn(Economy);
        // Owning one of the three is enough to refuse the bundle.
        if (skin || color || avatar)
            return $"owns skin {set.skinType}={skin} owns color {set.colorType}={color} owns avatar {set.avatarType}={avatar}";
        if (product != BUNDLE_STARTER_2)
            return null;
        return Economy.purchasedBundles.Contains(BUNDLE_STARTER) ? "already bought starter bundle 1"
            : IsStarterOrBasicActive ? "other bundle active"
            : null;
    }

    /// <summary>
    /// Each ?? goes on only while there is no reason yet. The bundle needs a choice of every kind,
    /// so a single empty list refuses it.
    /// </summary>
    public static string? AgainstBasic() =>
        AgainstRepeating(BUNDLE_BASIC)
        ?? (Economy.IsBundleAvailable(BUNDLE_STARTER) ? "other bundle active" : null)
        ?? AgainstNewcomer(days: 1)
        ?? (BundleChoices.Skins().Count == 0 ? "owns all skins"
            : BundleChoices.Colors().Count == 0 ? "owns all colors"
            : BundleChoices.Avatars().Count == 0 ? "owns all avatars"
            : BundleChoices.Cards().Count == 0 ? "owns all cards"
            : null);

    public static string? AgainstUnlockCard()
    {
        // The pause is shared: an offer of any unlock-card bundle holds back the others too.
        if (Enum.GetValues<StoreProductType>().Any(bundle => bundle.IsUnlockCardBundle() && WasOfferedLately(bundle)))
            return "shown not long ago";
        if (IsStarterOrBasicActive)
            return "other bundle active";
        if (AgainstNewcomer(days: 2) is { } tooNew)
            return tooNew;

        // Only in the middle between two new cards from chests, unless a single card is left.
        float progress = Economy.newCardThreshold == 0 ? 0 : (float)Economy.newCardCounter / Economy.newCardThreshold;
        // With a threshold of 20, a counter of 4 gives 0.2 and is refused, while 5 to 15 pass
        // because both limits are included. A threshold of 0 counts as no progress. With exactly
        // one card left, progress doesn't matter.
        return BundleChoices.Cards().Count switch
        {
            0 => "owns all cards",
            > 1 when progress is < 0.25f or > 0.75f => $"newCardProgress={progress}",
            _ => null,
        };
    }

    /// <summary>
    /// A stored activation time blocks the bundle however old it is, unlike in WasOfferedLately,
    /// which compares its age.
    /// </summary>
    private static string? AgainstRepeating(StoreProductType bundle) =>
        Economy.purchasedBundles.Contains(bundle) ? "already bought"
        : PersistentData.HasKey(Variables.BUNDLE_ACTIVATION_TIME + bundle) ? "already shown"
        : null;

    /// <summary>
    /// The limit itself is allowed: days: 2 refuses a player on day 0 or 1 and lets him through on
    /// day 2. The var pattern matches any value and only gives it a name.
    /// </summary>
    private static string? AgainstNewcomer(int days) =>
        User.activityInfo.GetDaysAfterInstall() is var age && age < days ? $"daysAfterInstall={age}" : null;

    private static bool WasOfferedLately(StoreProductType bundle) => PersistentData.HasKey(Variables.BUNDLE_ACTIVATION_TIME + bundle)
        && TimeUtils.GetTimestamp(withOffset: true) - PersistentData.GetLong(Variables.BUNDLE_ACTIVATION_TIME + bundle, 0) < CARD_BUNDLE_PAUSE;
}
