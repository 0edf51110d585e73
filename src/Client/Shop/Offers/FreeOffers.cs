namespace EmberAndOath.Client;

/// <summary>What the shop gives away for a video, and to a VIP without one.</summary>
internal static class FreeOffers
{
    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>Some of today's offers are diamonds that wait to be taken.</summary>
    public static bool HasDiamonds =>
        AreWithinReach(AnalyticsController.DAILY_OFFER) && User.userOffer.dailyOffers is { HasFreeDiamonds: true };

    /// <param name="placement">Where the video would be shown.</param>
    public static bool AreWithinReach(string placement) =>
        User.economyInfo.vipSubscriptionActive.Value || RewardedAdController.CanOffer(placement);
}
