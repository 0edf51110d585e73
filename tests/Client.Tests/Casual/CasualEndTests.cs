/*
 * Checks what follows the end of a casual match: the buttons on offer, the reward claimed from the
 * test server, and the way out when the claim is refused, its answer is lost or the connection is
 * gone. The constructor builds the services and scenes. End then prepares the account, connects,
 * loads the match and brings it to a victory or a surrender, and finally listens for the closing
 * of the end view, which sets hasLeft. Tests wait for that flag before they compare the client's
 * user with the server's.
 */
namespace EmberAndOath.Client.Tests;

public class CasualEndTests : OnlineTest
{
    private const string CLAIM = "CLAIM_CASUAL_GAME_REWARDS";

    private CasualGameViewController screen = null!;
    private bool hasLeft;

    public CasualEndTests()
    {
        UIManager.Build(Stage.Root);
        var tip = new LoadingTipViewController();
        // The tip is a component of its own and is also handed to the scene changer, so both must
        // be the same instance.
        Stage.Root.AddChild(new SceneObject("Services", new EventsManager(), new SoundController(), new FirebaseManager(), new RecordFetcher(), tip,
            new ChangeSceneController { loadingTipViewController = tip }));
        GameServices.Build(Stage.Root);
        AnalyticsController.Instance.Initialize();
        GameScenes.DefineAll();
    }

    private CasualEndAnimationView View => screen.endAnimationViewController.view;

    private EmberButton[] Buttons => [.. View.SceneObject.GetAllBelow<EmberButton>()];

    /// <summary>
    /// The account as the server holds it, read anew at each use; comparing it with Me shows
    /// whether both sides agree.
    /// </summary>
    private UserInfo Kept => Server.Read(Accounts.RECRUIT);

    [Theory]
    [InlineData(false, 100)]
    [InlineData(true, 200)]
    public void A_victory_gives_the_next_reward_once_and_closes_the_game_for_a_day(bool doubles, int coins)
    {
        Server.AdvanceClock(TimeSpan.FromDays(3));   // the time of the server counts, not that of the device
        End(claimed: 0, hasWon: true, isVip: true);
        int before = Me.economyInfo.softCurrency.Value;
        Assert.Equal([View.noThanksButtonGo, View.duplicateVipButtonGo], Buttons);

        if (doubles)
        {
            Stage.Click(View.duplicateVipButtonGo);
            Stage.StepSeconds(2.2);
            Assert.True(Eyes.Shows("200"));
        }

        // Without doubling, this is the no-thanks button, first in the list above. After doubling,
        // it is whichever button the view then shows first.
        Stage.Click(Buttons[0]);
        WaitUntil(() => hasLeft);
        Assert.All([Me, Kept], user =>
            Assert.Equal((before + coins, 1), (user.economyInfo.softCurrency.Value, user.userCasualGame.matchesComplete)));
        // A day has 86,400 seconds; the ten below that allow for the time since the claim.
        Assert.InRange(Me.userCasualGame.GetSecondsUntilAvailable(), 86_390, 86_400);
        // A second claim on the same day must be refused by the server itself, so it is sent
        // directly, without the screen.
        Assert.NotEqual(UserModuleResult.SUCCESS,
            Ask<UserModuleResult, RewardInfo?>(done => UserModule.ClaimCasualGameRewards(false, done)).Item1);
    }

    [Fact]
    public void A_chest_is_left_for_the_menu_to_open()
    {
        // Four rewards are already claimed, so the fifth is next, and that one holds a chest.
        End(claimed: 4, hasWon: true);
        Stage.Click(View.noThanksButtonGo);
        WaitUntil(() => hasLeft);
        Assert.NotEmpty(Me.economyInfo.lastChestRewardInfo!.cards!);
        Assert.Single(Pretend.Get<RecordedStatistics>().Named("openChest"), logged => logged.ContainsKey("chestType"));
    }

    [Fact]
    public void A_reward_whose_answer_was_lost_is_there_all_the_same()
    {
        End(claimed: 0, hasWon: true);
        Server.LoseAnswer(CLAIM);
        Stage.Click(View.noThanksButtonGo);
        LetsAnswersBeLate = true;
        WaitUntil(() => hasLeft);

        // The count of 1 shows that the client didn't claim again to get its answer, yet its coins
        // match those on the server.
        Assert.Equal((1, Kept.economyInfo.softCurrency.Value), (Server.CountOf(CLAIM), Me.economyInfo.softCurrency.Value));
        Assert.False(Me.userCasualGame.IsAvailable());
    }

    [Fact]
    public void Without_a_connection_the_player_is_told_so_at_once_and_can_leave()
    {
        End(claimed: 0, hasWon: true);
        // The outage lasts until the test ends, so leaving has to work without the server.
        using var outage = new Outage(Server);
        // The client must have noticed the loss first; an earlier press would go to a link that
        // still counts as open.
        WaitUntil(() => !WebSocketManager.Instance.IsLinkOpen);
        Stage.Press(View.noThanksButtonGo);
        Stage.StepSeconds(0.5);
        Stage.Press(LocKey.CANCEL);
        WaitUntil(() => hasLeft);
    }

    [Theory]
    [InlineData(LocKey.RETRY, 200)]
    [InlineData(LocKey.CANCEL, 0)]
    public void A_claim_that_fails_is_repeated_as_it_was_or_given_up(LocKey answer, int coins)
    {
        End(claimed: 0, hasWon: true, isVip: true);
        int before = Me.economyInfo.softCurrency.Value;
        // The refusal meets the first claim only, which is why RETRY can succeed.
        Server.Refuse(CLAIM, UserModuleResult.UNKNOWN_ERROR);
        Stage.Press(View.duplicateVipButtonGo);
        // Pressed while the claim is under way, this must not replace the first choice: RETRY
        // still brings the doubled 200 coins.
        Stage.Press(View.homeButtonGo);
        WaitUntil(AlertViewController.Instance.IsOpen);
        // Escape must neither close the alert nor count as an answer, or the next press would find
        // no button.
        Stage.Press(Key.ESCAPE);
        Stage.Press(answer);
        WaitUntil(() => hasLeft);
        // After CANCEL no coins are added and the game stays available, because nothing was
        // claimed.
        Assert.Equal((before + coins, coins == 0), (Me.economyInfo.softCurrency.Value, Me.userCasualGame.IsAvailable()));
    }

    [Theory]
    [InlineData(2, false, 2, 0.3f)]
    [InlineData(99, false, 2, 1)]   // the server has fewer rewards than before
    [InlineData(99, true, 1, 1)]
    public void Nothing_is_claimed_after_a_surrender_or_after_the_last_reward(int claimed, bool hasWon, int buttons, float progress)
    {
        // With five rewards, 2 claimed leaves some open, so there the surrender alone prevents a
        // claim. With 99 claimed nothing is left, even after a victory.
        Server.ChangeGameData(new { casualGameRewards = SharedJson.Write(Enumerable.Repeat(new { softCurrency = 1 }, 5)) });
        End(claimed, hasWon);
        Assert.Equal(buttons, Buttons.Length);
        Assert.Equal(progress, View.progressBar.SceneObject.Get<ProgressBar>()!.Share, 0.01f);

        // Escape must not leave this view; the second that follows gives a wrong exit time to
        // show.
        Stage.Press(Key.ESCAPE);
        Stage.StepSeconds(1);
        Assert.False(hasLeft);
        Stage.Click(View.homeButtonGo);
        WaitUntil(() => hasLeft);
        Assert.Equal(0, Server.CountOf(CLAIM));
    }

    private void End(int claimed, bool hasWon, bool isVip = false)
    {
        // Changed before connecting, so that the client receives these values when it logs in.
        Server.Change(Accounts.RECRUIT,
            new { userCasualGame = new { matchesComplete = claimed }, economyInfo = new { vipSubscriptionActive = isVip } });
        ConnectAs(Accounts.RECRUIT);
        screen = Scenes.Load(Constants.CASUAL_GAME_SCENE).Root.GetBelow<CasualGameViewController>()!;
        WaitUntil(() => screen.Running);
        if (hasWon)
        {
            // The first player is the human; once the others have lost, he has won.
            screen.Game!.Players.Skip(1).ToList().ForEach(bot => bot.Lose());
        }
        else
        {
            Stage.Press(screen.hud.settingsButton);
            Stage.Press(LocKey.SURRENDER);
        }

        WaitUntil(() => Buttons.Length > 0);
        Stage.StepSeconds(0.5);
        screen.endAnimationViewController.closedEvent.SetListener(() => hasLeft = true);
    }
}
