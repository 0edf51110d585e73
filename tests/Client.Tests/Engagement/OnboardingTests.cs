/*
 * Leads new accounts through the onboarding tasks, training matches, first chest and first
 * upgrade, and checks the client's record against the server's. Load signs in with an account that
 * the test may adjust, and this sets the walk in motion, so refused or lost requests are arranged
 * before it. ReadOnUntil then acts as the player and clicks what the screens allow until a
 * condition holds. Some tests need no sign-in: they hand a UserInfo built on the spot to the task
 * list, FixedGame or OnboardingViewController.
 */
using static EmberAndOath.Client.OnboardingTasks;
using static EmberAndOath.Rules.TaskStateType;

namespace EmberAndOath.Client.Tests;

public sealed class OnboardingTests : MenuTest
{
    private const string BATCH = "/api/onboarding/changeTaskStates", CHEST = "/api/chest/openTutorialChest", UPGRADE = "/api/deck/upgradeCard";

    private static UserOnboardingController Onboarding => Screens.Get<UserOnboardingController>();

    /// <summary>
    /// Counts what was reported to the analytics, not what the record says, so a task reported
    /// twice would show.
    /// </summary>
    private static int CompletedTasks => Pretend.Get<RecordedStatistics>().Named(AnalyticsController.COMPLETE_TASK).Count();

    [Theory]
    [InlineData(null, 11)]
    [InlineData("53", 11)]
    [InlineData("54", 9)]
    public void The_list_follows_the_protocol_and_puts_what_can_be_claimed_first(string? protocol, int tasks)
    {
        var user = new UserInfo { accountInfo = { protocolVersion = protocol } };
        user.userOnboarding.tasks = new() { [BASIC_TRAINING] = TASK_CLAIMED, [UPGRADE_AIR_RAID] = TASK_UNLOCKED, [COMPLETE_TRAINING] = TASK_COMPLETE };

        List<TaskInfo> visible = GetUserVisibleTasks(user);
        // BASIC_TRAINING is claimed and drops out of the list, so 11 tasks leave 10 and 9 leave 8.
        Assert.Equal(tasks - 1, visible.Count);
        // The complete task comes before the unlocked one although it was entered last. The chest
        // task has no stored state and follows them.
        Assert.Equal([COMPLETE_TRAINING, UPGRADE_AIR_RAID, OPEN_FIRST_BATTLE_CHEST], visible.Take(3).Select(task => task.taskId));
    }

    /// <summary>
    /// The air raid card at level 2 fulfils the upgrade task, but only after the chest task is
    /// complete or claimed. In the first row it isn't, so the task stays locked despite the level;
    /// in the third it goes from locked straight to complete. The last row shows that a claimed
    /// task isn't taken back by a card at level 1.
    /// </summary>
    [Theory]
    [InlineData(TASK_UNLOCKED, TASK_LOCKED, 2, TASK_LOCKED, false)]
    [InlineData(TASK_COMPLETE, TASK_LOCKED, 1, TASK_UNLOCKED, true)]
    [InlineData(TASK_CLAIMED, TASK_LOCKED, 2, TASK_COMPLETE, true)]
    [InlineData(TASK_COMPLETE, TASK_UNLOCKED, 1, TASK_UNLOCKED, false)]
    [InlineData(TASK_COMPLETE, TASK_CLAIMED, 1, TASK_CLAIMED, false)]
    public void A_task_only_moves_forward_and_waits_for_the_one_before(TaskStateType chest, TaskStateType before, int level, TaskStateType after, bool isNews)
    {
        var user = new UserInfo();
        user.userOnboarding.tasks = new() { [OPEN_FIRST_BATTLE_CHEST] = chest, [UPGRADE_AIR_RAID] = before };
        user.newDeckInfo.cards[CardType.AIR_RAID] = new CardInfo { level = level };

        // The return value says whether the state differs from the stored one, while the state
        // itself comes through the out parameter even when nothing is new.
        Assert.Equal(isNews, Find(UPGRADE_AIR_RAID)!.GetTaskStatus(user, out TaskStateType state));
        Assert.Equal(after, state);
    }

    [Theory]
    [InlineData(OnboardingServiceResult.UNKNOWN_ERROR, 2, 1)]
    [InlineData(OnboardingServiceResult.INVALID_DATA, 1, 0)]
    public void A_batch_is_sent_again_unless_it_was_refused_for_good(OnboardingServiceResult result, int requests, int completed)
    {
        AnalyticsController.Instance.Initialize();
        Server.Refuse(BATCH, result);
        Load(Accounts.GUIDED);
        WaitUntil(() => Server.CountOf(BATCH) > 0 && !SpinnerViewController.Instance.IsOpen);
        // The batch has been refused at this point, so the client must not have entered any of its
        // tasks yet.
        Assert.Empty(Me.userOnboarding.tasks);

        // A repeated batch belongs to the same refresh, so the requests can be counted only when
        // that has ended. UNKNOWN_ERROR leads to a second request and one completed task,
        // INVALID_DATA to neither.
        WaitUntil(() => !Onboarding.Refreshing);
        Assert.Equal((requests, completed), (Server.CountOf(BATCH), CompletedTasks));
    }

    [Fact]
    public void What_happens_during_a_look_at_the_tasks_is_looked_at_afterwards()
    {
        Load(Accounts.GUIDED);
        Onboarding.ContinueUserOnboarding();
        // The event falls into a refresh that is already under way. It must not be lost, but it
        // must not keep Refreshing set forever either, which the last wait would reveal.
        EventsManager.Instance.OnChestOpened.Invoke(ChestType.FREE);
        Assert.True(Onboarding.Refreshing);
        WaitUntil(() => !Onboarding.Refreshing);
    }

    [Theory]
    [InlineData(1, 0, COMPLETE_TRAINING, LocKey.ONBOARDING_PLAY_FIXED_MATCH_2)]
    [InlineData(2, 0, WIN_FIRST_ONLINE_BATTLE, LocKey.ONBOARDING_TRAINING_COMPLETE)]
    [InlineData(3, 0, REACH_100_TROPHIES, LocKey.ONBOARDING_EXPLAIN_MAIN_BOX)]
    [InlineData(3, 100, CLAIM_DAILY_REWARD, LocKey.ONBOARDING_EXPLAIN_EVENTS)]
    public void Wins_and_trophies_complete_their_tasks_and_the_general_speaks_of_the_latest(int wins, int trophies, string open, LocKey words)
    {
        Load(Accounts.GUIDED, user =>
        {
            // The first entry counts the victories. Together with the trophies it decides how far
            // the chain has come: three wins open REACH_100_TROPHIES, and with 100 trophies that
            // is done too and CLAIM_DAILY_REWARD is open.
            user.statsInfo.battlePositions = [wins, 0, 0, 0];
            user.statsInfo.maxPoints = trophies;
            // Cards as they are after the chest and the upgrade, so that those tasks don't hold up
            // the ones under test.
            user.newDeckInfo.cards[CardType.AIR_RAID] = new() { level = 2 };
            user.newDeckInfo.cards[CardType.REINFORCEMENTS] = new() { level = 1 };
        });

        WaitUntil(() => Me.userOnboarding.tasks.ContainsKey(open) && !Onboarding.Refreshing);
        Stage.Read(words);
        Assert.Equal(TASK_UNLOCKED, Server.Read(Accounts.GUIDED).userOnboarding.tasks[open]);
    }

    [Fact]
    public void The_first_chest_is_asked_for_again_only_when_the_player_says_so()
    {
        Server.Refuse(CHEST, ChestServiceResult.UNKNOWN_ERROR);
        Load(Accounts.GUIDED, user => user.accountInfo.protocolVersion = "72");
        ReadOnUntil(() => Alert != null);
        // Time for a repetition that must not happen: the count stays at 1 until the player
        // presses the button.
        Stage.StepSeconds(3);
        Assert.Equal(1, Server.CountOf(CHEST));

        Answer(LocKey.RETRY);
        // The play button becomes usable only after the chest and the upgrade, so this one wait
        // covers both.
        WaitUntil(() => Screens.Get<OnboardingViewController>().view.playButton.Interactable);
        Assert.Equal([CardType.AIR_RAID, CardType.REINFORCEMENTS], DeckUtils.GetBattleDeckCards());
        Assert.Equal(2, Server.Read(Accounts.GUIDED).newDeckInfo.cards[CardType.AIR_RAID].level);
    }

    [Fact]
    public void A_first_chest_that_the_server_never_heard_of_isnt_taken_for_opened()
    {
        // Here the request itself is lost, so the server has opened nothing. The client must
        // report the failed connection and not go on as if the cards were there.
        Server.Lose(CHEST);
        Load(Accounts.GUIDED, user => user.accountInfo.protocolVersion = "72");
        ReadOnUntil(() => Alert != null);
        Assert.Equal(Localization.Say(LocKey.ERROR_CONNECTION_FAILED), Alert);
    }

    [Fact]
    public void A_push_between_chest_and_upgrade_holds_up_nobody()
    {
        bool hasCome = false;
        Load(Accounts.GUIDED, user => user.accountInfo.protocolVersion = "72");
        // The condition doubles as the push. Remove returns true only if the card was there, so
        // hasCome turns true with the first real removal and the card is taken just once.
        ReadOnUntil(() =>
        {
            // The server doesn't know the first card until it is upgraded, so its push lacks it.
            if (!hasCome && Me.newDeckInfo.cards.ContainsKey(CardType.REINFORCEMENTS))
                hasCome = Me.newDeckInfo.cards.Remove(CardType.AIR_RAID);
            return DeckUtils.GetBattleDeckCards().Count > 1 && Screens.Get<OnboardingViewController>().view.playButton.Interactable;
        });
        // Without this the test could pass although the push never fell between the chest and the
        // upgrade.
        Assert.True(hasCome);
        Assert.Equal(2, Me.newDeckInfo.cards[CardType.AIR_RAID].level);
    }

    [Fact]
    public void The_first_upgrade_leads_on_when_its_answer_was_lost()
    {
        // The server carries out the upgrade, but the client doesn't hear of it. It has to learn
        // the new level from the record instead of asking for a second upgrade.
        Server.LoseAnswer(UPGRADE);
        Load(Accounts.GUIDED, user => user.accountInfo.protocolVersion = "72");
        ReadOnUntil(() => DeckUtils.GetBattleDeckCards().Count > 1 && Screens.Get<OnboardingViewController>().view.playButton.Interactable);
        Assert.Equal([CardType.AIR_RAID, CardType.REINFORCEMENTS], DeckUtils.GetBattleDeckCards());
        Assert.Equal(2, Me.newDeckInfo.cards[CardType.AIR_RAID].level);
        // Equal money shows that the client has also taken over the price of the upgrade whose
        // answer it never got.
        Assert.Equal(Server.Read(Accounts.GUIDED).economyInfo.softCurrency.Value, Me.economyInfo.softCurrency.Value);
    }

    [Fact]
    public void A_refused_upgrade_lifts_the_lock_and_the_walk_comes_to_its_end()
    {
        Server.Refuse(UPGRADE, DeckServiceResult.UNKNOWN_ERROR);
        // Sends an account with a finished tutorial back into it, with nine cards for an upgrade.
        // It has to be in the server's record before Load fetches that.
        Server.Change(Accounts.RECRUIT, new
        {
            statsInfo = new { tutorialComplete = false },
            newDeckInfo = new { cards = new { REINFORCEMENTS = new { level = 1, quantity = 9 } } },
        });
        Load(Accounts.RECRUIT);
        ReadOnUntil(() => Alert != null);
        Stage.Step(2);
        // During the walk only one object takes input and the way back is closed. If a refusal
        // left either in force, the player couldn't leave the screen.
        Assert.True(CustomInputModule.Instance.onlyInteractableObject is null && UIFocusController.Instance.BackEnabled);

        // ReadOnUntil closes neither the alert nor the card's page, so this is done by hand before
        // the walk goes on.
        AlertViewController.Instance.Close();
        Screens.Get<CardInfoViewController>().Close();
        ReadOnUntil(() => Me.statsInfo.tutorialComplete);
    }

    [Fact]
    public void The_oldest_accounts_are_walked_through_chest_and_upgrade()
    {
        Load(Accounts.GUIDED, user => user.accountInfo.protocolVersion = "40");
        ReadOnUntil(() => Me.statsInfo.tutorialComplete);

        UserInfo kept = Server.Read(Accounts.GUIDED);
        Assert.Equal((1, true, 2), (kept.statsInfo.tutorialStep, kept.statsInfo.tutorialComplete, kept.newDeckInfo.cards[CardType.AIR_RAID].level));
    }

    /// <summary>
    /// The rows share the same played matches, so the protocol version alone decides which is due.
    /// The last digit of the name counts from 0. Only where the second match is due, and was also
    /// the last one played, has it just been lost.
    /// </summary>
    [Theory]
    [InlineData("40", "fixedGame_11_1", true)]
    [InlineData("60", "fixedGame_11_0", false)]
    [InlineData("72", "fixedGame_12_1", true)]
    public void The_next_training_match_follows_from_what_the_account_has_played(string protocol, string expected, bool hasLostTheSecond)
    {
        var user = new UserInfo { accountInfo = { protocolVersion = protocol } };
        user.statsInfo.trainingPositions = [1];
        user.statsInfo.battlePositions = [0, 1];
        Data.SetData(new() { gameContext = GameContext.FIXED, gameSettings = new() { gameName = FixedGame.NAMES[1] } });
        Assert.Equal((expected, hasLostTheSecond), (FixedGame.GetName(user), FixedGame.WasJustLost(user)));
    }

    [Fact]
    public void A_training_match_begins_anew_with_its_steps_until_the_player_has_taken_them()
    {
        ConnectAs(Accounts.GUIDED).accountInfo.protocolVersion = "72";
        TutorialViewController lesson = BeginTraining();
        Assert.NotEmpty(lesson.tutorialNodes);
        // The first match was left without saving, so the second start has its steps again.
        Assert.NotEmpty(BeginTraining().tutorialNodes);

        lesson = BeginTraining();
        // The order matters: the lesson is ended first, and only then is the match saved. What the
        // next start loads is therefore a match without steps.
        lesson.Abandon();
        lesson.gameViewController.Exit.UpdateSavefile();
        Assert.Empty(BeginTraining().tutorialNodes);

        // As after the window was closed in the middle of the match.
        TutorialViewController BeginTraining()
        {
            // The old controller is remembered because the search may still find it after the new
            // load has begun. The wait accepts only another one whose turn has started,
            // recognizable by the JSON that is no longer empty.
            GameViewController? closed = Scenes.FindFirst<GameViewController>();
            MatchLoader.LoadFixedGame();
            WaitUntil(() => Scenes.FindFirst<GameViewController>() is { GameJsonAtBeginningOfTurn: not "" } match && match != closed);
            return ((GuidedMatch)Scenes.FindFirst<GameViewController>()!.Mode).tutorialViewController;
        }
    }

    /// <summary>
    /// In the last row one match is won, but the second was played last and is still due, so it was
    /// lost. The general then repeats the words for the first match instead of the praise in the
    /// second row.
    /// </summary>
    [Theory]
    [InlineData(0, 0, LocKey.ONBOARDING_PLAY_FIXED_MATCH_1)]
    [InlineData(1, 0, LocKey.ONBOARDING_PLAY_FIXED_MATCH_2)]
    [InlineData(1, 1, LocKey.ONBOARDING_PLAY_FIXED_MATCH_1)]
    public void The_general_praises_only_a_victory_and_Play_starts_the_match_that_is_due(int wins, int played, LocKey words)
    {
        Data.SetData(new() { gameContext = GameContext.FIXED, gameSettings = new() { gameName = FixedGame.NAMES[played] } });
        Load(Accounts.GUIDED, user =>
        {
            user.accountInfo.protocolVersion = "72";
            user.statsInfo.trainingPositions = [wins];
            user.newDeckInfo.cards = new() { [CardType.AIR_RAID] = new() { level = 2 }, [CardType.REINFORCEMENTS] = new() { level = 1 } };
        });
        Stage.Read(words);
        OnboardingView page = Screens.Get<OnboardingViewController>().view;
        // The match can be started while the general is still speaking, but the hand points to it
        // only after his messages are closed.
        Assert.True(page.playButton.Interactable && !HandIndicatorViewController.Instance.IsOpen());
        ReadOnUntil(HandIndicatorViewController.Instance.IsOpen);

        // The match that is due lies at wins + 1: card 1 without a win, card 2 after one. The card
        // before it must disable the button and hide the hand, and the right one brings both back.
        page.horizontalScrollSnap.cards[wins].picture.Submit();
        Stage.StepSeconds(1);
        Assert.False(page.playButton.Interactable || HandIndicatorViewController.Instance.IsOpen());
        page.horizontalScrollSnap.cards[wins + 1].picture.Submit();
        Assert.True(page.playButton.Interactable && HandIndicatorViewController.Instance.IsOpen());
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void The_end_of_the_training_isnt_celebrated_again_after_a_later_sign_in(bool knowsMenu, bool isCelebrated)
    {
        // Both rows have the two training wins, so only tutorialComplete decides whether the end
        // is still to be celebrated.
        var user = new UserInfo { statsInfo = new() { trainingPositions = [2], tutorialComplete = knowsMenu } };
        Assert.Equal(isCelebrated, OnboardingViewController.IsDue(user));
    }

    [Fact]
    public void A_result_that_the_tutorial_hides_isnt_shown_later()
    {
        // A result left over from before the sign-in. Once the onboarding is at work it must be
        // gone, or it would pop up in the menu later.
        PersistentData.SetObject(Variables.MATCH_RESULT_DATA, new MatchResultData());
        Load(Accounts.GUIDED);
        WaitUntil(() => Onboarding.Refreshing);
        Assert.Null(LastMatch.Result);
    }

    [Fact]
    public void A_training_match_seats_the_account_in_its_own_colour_and_counts_once()
    {
        UserInfo user = ConnectAs(Accounts.GUIDED);
        user.accountInfo.colorType.Value = ColorType.RED;
        DeckUtils.SetBattleDeckCards([CardType.AIR_RAID, CardType.MEDIC]);
        Game game = FixedGame.For(user);
        // The account's colour and deck are put into a prepared match, which must still be valid
        // afterwards.
        Assert.Null(game.FindFault());
        Assert.Equal((user.accountInfo.userId, ColorType.RED, 2), (game.Players[0].UserId, game.Players[0].ColorType, game.Players[0].Cards.Count));
        // The account's red could collide with the colour of another seat, which would have to
        // give way.
        Assert.Distinct(game.Players.Select(player => player.ColorType));

        // The same result is reported twice, and each answer is awaited. The server must recognize
        // the repetition, so the wins stay at 1 instead of 2.
        for (int tries = 0; tries < 2; tries++)
            Ask<OnboardingServiceResult>(done => OnboardingService.FixedMatchResult(0, game.gameSettings, game.Write(), ["[]"], 11, (result, _, _) => done(result)));
        Assert.Equal(1, Server.Read(Accounts.GUIDED).statsInfo.BattleWins);
    }

    // Closes the general's messages, opens the chest, and clicks the button that isn't blocked.
    private void ReadOnUntil(Func<bool> isThere) => WaitUntil(() =>
    {
        // One click at most per pass. The general comes before the chest, and the chest before the
        // only free button, which isn't pressed while the spinner shows a running request.
        if (GeneralViewController.Instance.IsVisible())
            GeneralViewController.Instance.ButtonClick_General();
        else if (Screens.Get<ChestRewardViewController>() is var chest && chest.IsOpen())
            chest.OpenChestView.ButtonClick_NextRewardOrClose();
        else if (CustomInputModule.Instance.onlyInteractableObject?.Get<Button>() is { } only && !SpinnerViewController.Instance.IsOpen)
            only.Submit();
        // Asked after the click in each pass, even if nothing was clicked. A condition may
        // therefore change the record between two clicks, as the push does.
        return isThere();
    });
}
