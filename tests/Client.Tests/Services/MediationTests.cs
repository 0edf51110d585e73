/*
 * Checks how X3MAdProvider chooses, shows, answers for and reloads rewarded videos. The class is
 * itself the IAdvertising that the provider calls: Create keeps each Ad together with its report
 * callback, and Tell uses that callback to play the network's part. It has to be set in
 * PlatformServices before the provider is initialized. ShowVideo gathers the provider's replies in
 * answers, so a missing or doubled reply is noticed.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>Tests the provider with an ad network whose reports come from the test.</summary>
public sealed class MediationTests : IAdvertising, IDisposable
{
    private readonly TestStage stage = new();
    private readonly X3MAdProvider provider = new();
    /// <summary>
    /// In the order of creation, and nothing is removed: an index always means the same ad, and the
    /// last one is the newest.
    /// </summary>
    private readonly List<Ad> created = [];
    private readonly List<(bool Success, string? Error)> answers = [];

    public MediationTests()
    {
        PlatformServices.Advertising = this;
        stage.Root.AddChild(new SceneObject("Ads", provider));
        provider.Initialize(loadAds: true, hasUserConsent: true);
        stage.Step();
    }

    private Ad Backup => created[0];

    private Ad First => created[1];

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The backup is ready at 99 in each row and still is not chosen while another video is loaded.
    /// Equal prices go to the later ad, and an unknown price loses even to 0.1.
    /// </summary>
    [Theory]
    [InlineData(5f, 5f, 2)]
    [InlineData(6f, 5f, 1)]
    [InlineData(null, 0.1f, 2)]
    public void The_video_that_pays_best_is_shown(float? first, float? second, int shown)
    {
        Tell(Backup, new AdEvent.Loaded(99));
        Tell(First, new AdEvent.Loaded(first));
        Tell(created[2], new AdEvent.Loaded(second));
        ShowVideo();
        Assert.Equal(shown, created.FindIndex(ad => ad.IsShown));
    }

    /// <summary>
    /// After 1.5 seconds the reward still counts. By 2.5 seconds the video has been answered as
    /// cancelled, and the late reward adds no second answer.
    /// </summary>
    [Theory]
    [InlineData(1.5, true, null)]
    [InlineData(2.5, false, "cancelled")]
    public void A_reward_may_be_told_a_moment_after_the_video_has_closed(double seconds, bool isEarned, string? error)
    {
        Tell(Backup, new AdEvent.Loaded(null));
        ShowVideo();
        Tell(Backup, new AdEvent.Dismissed());
        stage.StepSeconds(seconds);
        Tell(Backup, new AdEvent.EarnedReward());
        Assert.Equal([(isEarned, error)], answers);
    }

    [Fact]
    public void A_video_that_fails_and_closes_is_answered_once_as_is_one_that_throws()
    {
        Tell(Backup, new AdEvent.Loaded(null));
        ShowVideo();
        Tell(Backup, new AdEvent.Dismissed());
        Tell(Backup, new AdEvent.FailedToShow("broken"));
        // Long enough for the wait after closing to run out, which must not add a "cancelled" to
        // the "broken" already given.
        stage.StepSeconds(3);

        created[^1].Throws = true;
        Tell(created[^1], new AdEvent.Loaded(null));
        ShowVideo();
        Assert.Equal([(false, "broken"), (false, "unavailable")], answers);
    }

    [Fact]
    public void Failed_loads_are_tried_again_after_ever_longer_waits()
    {
        List<int> waits = [];
        for (int failure = 0; failure < 3; failure++)
        {
            int count = created.Count;
            // Read before the report, because Tell itself moves the time on and that is part of
            // the wait.
            float start = GameTime.Now;
            Tell(created[^1], new AdEvent.FailedToLoad("no fill"));
            stage.StepUntil(() => created.Count > count);
            waits.Add((int)MathF.Round(GameTime.Now - start));
        }
        // In seconds, each wait is twice the one before plus one.
        Assert.Equal([1, 3, 7], waits);
    }

    [Fact]
    public void An_advertisement_that_has_waited_too_long_is_loaded_anew()
    {
        Tell(Backup, new AdEvent.Loaded(null));
        stage.StepUntil(() => provider.IsRewardedVideoAvailable(out _));
        // Small steps stop just short of the time limit, where the video must still be available.
        // Two more seconds pass the limit.
        while (GameTime.Now < AdController.EXPIRE_MAX_TIME - 1)
            stage.Step(1, 0.25);
        Assert.True(provider.IsRewardedVideoAvailable(out _));
        stage.StepSeconds(2);
        Assert.False(provider.IsRewardedVideoAvailable(out _));
        Assert.Equal(3, created.Count);
    }

    void IAdvertising.Start(string appKey, string userId, bool hasUserConsent, Action started) => started();

    IAd IAdvertising.Create(AdFormat format, string placementId, Action<AdEvent> report)
    {
        created.Add(new Ad(report));
        return created[^1];
    }

    /// <summary>
    /// The provider has no need of this or the next call here, so a use of them fails loudly.
    /// </summary>
    void IAdvertising.RequestAdvertisingId(Action<AdvertisingId> answer) => throw new NotSupportedException();

    void IAdvertising.RequestTrackingPermission(Action answered) => throw new NotSupportedException();

    /// <summary>
    /// True means only that the request was accepted, even if the ad then throws. The outcome comes
    /// through the callback.
    /// </summary>
    private void ShowVideo() => Assert.True(provider.ShowRewardedVideo((success, error, _) => answers.Add((success, error))));

    /// <summary>
    /// The steps let the provider act on the report before the test goes on.
    /// </summary>
    private void Tell(Ad ad, AdEvent report)
    {
        ad.Report(report);
        stage.Step(2);
    }

    private sealed record Ad(Action<AdEvent> Report) : IAd
    {
        public bool IsShown, Throws;

        public void Load() { }

        /// <summary>
        /// When it throws, the assignment is not reached and IsShown keeps its value.
        /// </summary>
        public void Show() => IsShown = Throws ? throw new InvalidOperationException() : true;

        public void Hide() { }

        public void Dispose() { }
    }
}
