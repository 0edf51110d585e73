/*
 * Runs rewarded videos, breaks between games and banners against a pretended advertising network.
 * StartWithAds signs in an account without a subscription and waits until ads are loaded; the VIP
 * test signs in by itself because no network starts there. Callbacks add to answers, so an empty
 * list means that nobody has been answered yet.
 */
namespace EmberAndOath.Client.Tests;

public sealed class AdTests : ServiceTest
{
    private const string PLACE = AnalyticsController.FREE_TOKENS;

    private readonly List<bool> answers = [];

    private static PretendAdvertising Network => Pretend.Get<PretendAdvertising>();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_video_that_was_watched_to_its_end_earns_its_reward(bool watches)
    {
        StartWithAds();
        RewardedAdController.Instance.ShowRewarded(PLACE, answers.Add, Stage.Root);
        // Closing the card breaks the video off. Left alone, it runs to its end during the wait
        // below.
        if (!watches)
            Stage.Press<PretendAdCard>(card => card.closeButton);
        WaitUntil(() => answers.Count > 0);

        Assert.Equal([watches], answers);
        Assert.False(SpinnerViewController.Instance.IsOpen);
        // Earnings are logged only for a video watched to its end, but the impression counts in
        // both cases.
        Assert.Equal(watches ? [0.005] : [], Statistics.Named(AnalyticsController.REWARDED_AD).Select(logged => logged["value"]));
        Assert.Single(Statistics.Named("ad_impression"));
    }

    [Fact]
    public void A_reward_earned_after_its_screen_has_gone_is_granted_the_next_time_and_only_then()
    {
        StartWithAds();
        SceneObject screen = Stage.Root.AddChild(new SceneObject("Screen"));
        RewardedAdController.Instance.ShowRewarded(PLACE, answers.Add, screen);
        // The owner disappears while the video runs, so its callback must not be called and the
        // reward stays pending.
        screen.Destroy();
        WaitUntil(() => !SpinnerViewController.Instance.IsOpen);
        Assert.Empty(answers);

        RewardedAdController.Instance.ShowRewarded(PLACE, answers.Add, Stage.Root);
        // The call before this one receives the pending reward at once, without a video. This one
        // finds nothing pending and starts the second video, which has not been answered yet.
        RewardedAdController.Instance.ShowRewarded(PLACE, answers.Add, Stage.Root);
        Assert.Equal([true], answers);
        Assert.Equal([AdFormat.REWARDED, AdFormat.REWARDED], Network.Shown);
    }

    [Fact]
    public void For_a_VIP_no_network_starts_and_a_request_is_answered_at_once()
    {
        Server.Change(Accounts.VETERAN, new { economyInfo = new { vipSubscriptionActive = true } });
        StartAs(Accounts.VETERAN);
        RewardedAdController.Instance.ShowRewarded(PLACE, answers.Add, Stage.Root);
        // Null, unlike false, means that the network was never told about consent and so never
        // started.
        Assert.Null(Network.HasUserConsent);
        Assert.Equal([false], answers);
        Assert.Equal(Localization.Say(LocKey.AD_LOADING), AlertText);
    }

    /// <summary>
    /// An error counts as no consent, yet the ads still load, because StartWithAds waits for that.
    /// </summary>
    [Theory]
    [InlineData(null, true)]
    [InlineData("no connection", false)]
    public void Where_consent_is_needed_the_network_waits_for_the_answer(string? error, bool hasConsent)
    {
        Server.ChangeGameData(new { useGoogleConsent = true });
        Pretend.Get<PretendConsent>().ArePrivacyOptionsRequired = true;
        Pretend.Get<PretendConsent>().Error = error;
        StartWithAds();
        Assert.Equal(hasConsent, Network.HasUserConsent);
    }

    /// <summary>
    /// The first three rows each fail one condition: too few training wins, too few wins, or
    /// watching a replay.
    /// </summary>
    [Theory]
    [InlineData(1, 10, GameContext.ONLINE, 0)]
    [InlineData(2, 1, GameContext.ONLINE, 0)]
    [InlineData(2, 2, GameContext.REPLAY, 0)]
    [InlineData(2, 2, GameContext.ONLINE, 2)]
    public void Breaks_spare_newcomers_and_viewers_and_keep_five_minutes_apart(int trainingWins, int wins, GameContext context, int breaks)
    {
        StartWithAds();
        Me.accountInfo.protocolVersion = "72";
        Me.statsInfo = new StatsInfo { trainingPositions = [trainingWins], battlePositions = [wins] };
        Data.SetData(new Data { gameContext = context });
        // The requests come at 0, 290 and 300 seconds. The second is too early after the first,
        // the third is exactly five minutes after it, which makes two breaks.
        foreach (int seconds in new[] { 0, 290, 10 })
        {
            Stage.Step(10, seconds / 10.0);
            // The callback must come even when no ad is shown, otherwise this would wait in vain.
            Ask<bool>(done => InterstitialAdController.Instance.ShowInterstitial(() => done(true)));
        }
        Assert.Equal(breaks, Network.Shown.Count);
    }

    [Fact]
    public void Banners_come_and_go_and_our_own_leads_to_the_store()
    {
        Uri? opened = null;
        PlatformServices.Browser = new SystemBrowser(page => opened = page);
        ServiceSettings.Current = ServiceSettings.Current with { CROSS_PROMOTION_URL = "https://store.example/?id=1", CROSS_PROMOTION_TEXT = "Ours" };
        Server.ChangeGameData(new { useFallbackBanner = true, disableBannerAds = false });
        StartWithAds();

        BannerAdController.Instance.ShowBanner(() => answers.Add(false));
        Stage.Press("Ours");
        Assert.Contains("crosspromo_settings", opened!.Query);
        // Pressing the banner opens the store page but must neither take the banner away nor call
        // the callback.
        Assert.True(AdController.Instance.IsDisplayingBanner());
        Assert.Empty(answers);

        BannerAdController.Instance.HideBanner();
        Assert.False(BannerAdController.Instance.BannerAdQueuedOrShowing || AdController.Instance.IsDisplayingBanner());
    }

    private void StartWithAds()
    {
        // The subscription is switched off before signing in; with it no network would start and
        // the wait for ads could not end.
        Server.Change(Accounts.VETERAN, new { economyInfo = new { vipSubscriptionActive = false } });
        StartAs(Accounts.VETERAN);
        WaitUntil(() => AdController.Instance.AdsLoaded);
    }
}
