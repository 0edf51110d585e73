namespace EmberAndOath.Client;

/// <summary>The shop's free offers. The player watches a video for them, unless he is a VIP.</summary>
internal static class FreeOffers
{
    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>Whether the player can get free diamonds now.</summary>
    public static bool HasDiamonds =>
        AreWithinReach(AnalyticsController.DAILY_OFFER) && User.userOffer.dailyOffers is { HasFreeDiamonds: true };

    /// <summary>Whether the player can get free offers: he is a VIP, or there is a video to watch.</summary>
    /// <param name="placement">The place in the game that offers the video, as <see cref="AnalyticsController"/> names it.</param>
    public static bool AreWithinReach(string placement) =>
        User.economyInfo.vipSubscriptionActive.Value || RewardedAdController.CanOffer(placement);
}
