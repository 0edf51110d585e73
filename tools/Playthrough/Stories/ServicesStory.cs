/*
 * Earns an invitation reward, watches a rewarded video, surrenders an offline match and plays a
 * casual game under a banner, so that each step leaves analytics events behind. Play runs these
 * steps in one session and then cuts the power; ComeBack runs after the restart and reads from the
 * server which events arrived. The wait for the collector to rest must stay the last step before
 * the cut. The steps talk to pretend services for advertising, statistics and notifications, which
 * are reached through Pretend.Get.
 */
namespace EmberAndOath.Playthrough;

internal sealed class ServicesStory : OnlineStory
{
    public override string Title => "An invitation and a video pay, breaks and banners come and go, and a power cut loses no event";

    protected override string Account => Accounts.VETERAN;

    private static UserInfo Me => InformationController.Instance.UserInfo;

    private static RecordedStatistics Statistics => Pretend.Get<RecordedStatistics>();

    private static QuillonAnalyticsProvider Collector => Scenes.FindFirst<QuillonAnalyticsProvider>()!;

    public override void Play(LiveGame game)
    {
        TakeInvitationReward(game);
        WatchAVideo(game);
        GiveUpAMatch(game);
        PlayAboveABanner(game);
        game.StepUntil(() => Collector.IsAtRest);
        game.ThenCutPower(ComeBack);
    }

    /// <summary>
    /// The invitation step presses the Facebook button, so the account must start without a linked
    /// Facebook id.
    /// </summary>
    protected override void Arrange() => Server.Change(Account, new
    {
        accountInfo = new { facebookId = (string?)null },
        economyInfo = new { vipSubscriptionActive = false, battleChestTokens = 0, lastFreeTokensClaimDate = 0 },
    });

    private void TakeInvitationReward(LiveGame game)
    {
        // Both keys have to be stored before the menu scene arrives, because the InviteRewardView
        // awaited there depends on a known referrer. The id is read from the server's record of
        // the other account, so it belongs to a real user.
        PersistentData.SetLong(Variables.REFERRER_ID, Server.Read(Accounts.RECRUIT).accountInfo.userId);
        PersistentData.SetLong(Variables.REFERRER_TIMESTAMP, 0);
        game.ArriveIn(Constants.MENU_SCENE);
        game.See<InviteRewardView>();
        game.TakePicture("Invitation");
        game.Press(LocKey.CONTINUE_WITH_FACEBOOK);
        game.Press<InviteRewardView>(view => view.claimButton);
        game.SeeNo<InviteRewardView>();
        Check(Me.economyInfo.availableRewards.Exists(reward => reward.type == RewardReasonType.REFERRAL));
        // Claiming has two ends: the server must have stored the referrer, and the local key must
        // be gone.
        Check(Server.Read(Account).accountInfo.referrerId != 0 && !PersistentData.HasKey(Variables.REFERRER_ID));
        game.ReachHome();
    }

    private static void WatchAVideo(LiveGame game)
    {
        // The count is taken before the press because the wait below compares against it. Any rise
        // will do, so the size of the reward isn't fixed here.
        int tokens = Me.economyInfo.battleChestTokens;
        game.Press(Scenes.FindFirst<BattleChestView>()!.FreeTokensButton);
        game.See<PretendAdCard>();
        game.TakePicture("Video");
        game.StepUntil(() => Me.economyInfo.battleChestTokens > tokens);
    }

    private static void GiveUpAMatch(LiveGame game)
    {
        Pretend.Get<PretendAdvertising>().ShowsBreaks = true;
        MatchLoader.LoadOfflineMatch(GameSettings.CreateMockGameSettings());
        game.ArriveIn(Constants.GAME_SCENE);
        game.StepUntil(() => PresenceManager.Instance.CurrentState == PresenceState.LOCAL_MATCH);

        // The controller is fetched while the match scene is loaded and kept, since Quit is called
        // on it after the surrender.
        GameViewController match = Scenes.FindFirst<GameViewController>()!;
        game.StepSeconds(1);
        game.Press(Key.ESCAPE);
        game.Press(LocKey.SURRENDER);
        game.Press(LocKey.YES);
        // The finish event has to be recorded before the match is left, as ComeBack counts it on
        // the server.
        game.StepUntil(() => Statistics.Named(AnalyticsController.MATCH_FINISH_EVENT).Count > 0);
        match.Exit.Quit();
        game.Press<PretendAdCard>(card => card.closeButton);
        game.ReachHome();
    }

    private static void PlayAboveABanner(LiveGame game)
    {
        Pretend.Get<PretendAdvertising>().ShowsBanner = true;
        CasualGameLoader.Load(Me);
        // The pattern is also false while the controller is still null, so this one wait covers
        // both the loading and the hint.
        game.StepUntil(() => Scenes.FindFirst<CasualGameViewController>() is { hint.IsShown: true });
        Check(AdController.Instance.IsDisplayingBanner());
        game.TakePicture("Banner");
        game.Press(Key.ESCAPE);
        game.Press(LocKey.SURRENDER);
        game.Press(LocKey.HOME);
        game.ReachHome();
        // Together with the check above, this shows that the banner belongs to the casual game and
        // doesn't follow the player home.
        Check(!AdController.Instance.IsDisplayingBanner());
    }

    private void ComeBack(LiveGame game)
    {
        game.ReachHome();
        // The pause is raised by hand, and the next check follows without a step in between, so
        // the notification must be scheduled while the handlers run.
        GameLoop.Paused.Invoke(true);
        Check(Pretend.Get<RecordedNotifications>().Scheduled.ContainsKey(LocalNotificationType.COME_BACK_2));
        game.StepUntil(() => Collector.IsAtRest);
        List<string?> received = [.. Server.Ask("events")["events"]!.Select(line => (string?)line["event_type"])];
        string[] once = ["linkAccount", "claimInviteReward", "rewardedAd", "matchStart", "matchFinish", "interstitialAd", "casualGameStart"];
        // A lost event gives a count of 0 and one sent again after the restart gives 2; both fail.
        // Another match or video added to Play would raise a count as well and needs a change to
        // this list.
        foreach (string name in once)
            Check(received.Count(each => each == name) == 1);
    }
}
