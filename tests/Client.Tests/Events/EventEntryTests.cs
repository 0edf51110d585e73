/*
 * Checks who may enter an event, what entering costs, what a refusal says and what a battle brings
 * while an event runs. The page tests open a page with OpenPage, press
 * ButtonClick_PlayJoinOrRewards and wait for the screen or balloon that follows; AssertRefuses,
 * OpenInvitations and Confirm hold the steps they repeat. Some tests write states straight into
 * the client's GameEvent and InformationController, others advance the server's clock and let the
 * change arrive from there. Where a test needs a later stage from the start, the clock is moved
 * before the page is opened or the player connects.
 */
namespace EmberAndOath.Client.Tests;

public class EventEntryTests : EventTest
{
    /// <summary>
    /// Without having joined, the league is named only when state and phase would let the player
    /// in: a tournament that is ACTIVE in phase 1 answers CANNOT_JOIN_GAME_EVENT, in phase 0
    /// INVALID_LEAGUE_FOR_TOURNAMENT. Who has joined is no longer held up by his league and hears
    /// about the battle or the rewards instead.
    /// </summary>
    [Theory]
    [InlineData(TOURNAMENT, GameEventState.ACTIVE, 1, false, LocKey.CANNOT_JOIN_GAME_EVENT)]
    [InlineData(TOURNAMENT, GameEventState.BREAK, 0, false, LocKey.CANNOT_JOIN_GAME_EVENT)]
    [InlineData(TOURNAMENT, GameEventState.ACTIVE, 0, false, LocKey.INVALID_LEAGUE_FOR_TOURNAMENT)]
    [InlineData(TOURNAMENT, GameEventState.BREAK, 1, true, LocKey.CANNOT_BATTLE_NOT_QUALIFIED)]
    [InlineData(TOURNAMENT, GameEventState.BREAK, 0, true, LocKey.CANNOT_BATTLE_IN_GAME_EVENT)]
    [InlineData(TOURNAMENT, GameEventState.INACTIVE, 1, true, LocKey.NO_REWARDS)]
    [InlineData(TEAM_CUP, GameEventState.ELIMINATION_START_MATCH, 0, false, LocKey.CANNOT_JOIN_GAME_EVENT_ELIMINATION)]
    [InlineData(TEAM_CUP, GameEventState.ELIMINATION_JOIN, 0, false, LocKey.INVALID_LEAGUE_FOR_TOURNAMENT)]
    [InlineData(TEAM_CUP, GameEventState.ELIMINATION_JOIN, 0, true, LocKey.ROUND_NOT_STARTED)]
    [InlineData(TEAM_CUP, GameEventState.ELIMINATION_START_MATCH, 0, true, LocKey.NO_ELIMINATION_MATCH_FOUND)]
    public void The_first_closed_gate_decides_what_a_player_of_another_league_is_told(
        GameEventType type, GameEventState state, int phase, bool hasJoined, LocKey told)
    {
        var page = OpenPage<EventPageView>(type);
        page.gameEvent.state = state;
        page.gameEvent.currentPhase = phase;
        // Closes the league gate in all rows, so a row with another message shows that its gate is
        // asked earlier.
        page.gameEvent.maxLeague = 0;
        // Joined means an entry of the page's type and serie that names the player among its
        // users.
        if (hasJoined)
        {
            InformationController.Instance.SetUserGameEvents([new() { gameEventType = type, serie = page.serie,
                userIds = [Me.accountInfo.userId] }]);
            InformationController.Instance.SetUserGameEventPhases([new() { gameEventType = type, serie = page.serie }]);
        }

        AssertRefuses(page, told);
    }

    [Theory]
    [InlineData(GameEventEliminationMatchState.PENDING, LocKey.TOO_LATE_FOR_ELIMINATION_MATCH)]
    [InlineData(GameEventEliminationMatchState.TOP_WINS, LocKey.ELIMINATION_MATCH_ALREADY_HAS_RESULT)]
    public void Once_the_time_to_start_is_over_a_cup_says_why_there_is_no_battle(GameEventEliminationMatchState state, LocKey told)
    {
        var page = OpenPage<EliminationEventView>(TEAM_CUP);
        GameEvent cup = page.gameEvent;
        cup.state = GameEventState.ELIMINATION_WAIT_FOR_MATCHES;
        // The round began exactly one match duration ago, so the time to start a match is just
        // used up.
        cup.series[^1].eliminationRoundStartDate = ServerClock.Now - cup.eliminationStartMatchDurationInMinutes * ServerClock.MINUTE;
        InformationController.Instance.SetUserGameEvents([new() { gameEventType = TEAM_CUP, serie = page.serie,
            userIds = [Me.accountInfo.userId] }]);
        // The player is on the top side. PENDING means that nobody has won yet and he is merely
        // late; TOP_WINS means that the match is already decided.
        var match = new GameEventEliminationMatch { state = state, topUserIds = [Me.accountInfo.userId] };
        InformationController.Instance.SetGameEventEliminationMatches(new() { [0] = [match] });

        AssertRefuses(page, told);
    }

    [Fact]
    public void The_warning_joins_however_it_is_closed_and_only_a_player_without_ticket_and_VIP_is_asked_to_buy()
    {
        var page = OpenPage<TournamentEventView>(TOURNAMENT);
        page.ButtonClick_PlayJoinOrRewards();
        // Going back counts as having read the warning: the page still joins, which shows in its
        // tickets appearing.
        WaitFor<GameEventWarningViewController>().HandleNavigationBack();
        WaitUntil(() => page.ticketsGo.Active);
        Assert.True(GameEventWarningViewController.WasSeen);

        // With no ticket left and no VIP the same button leads to the purchase; with VIP, set
        // below, it goes on to the queue although there are still no tickets.
        page.gameEvent.EntryIn(page.serie)!.tickets[0] = 0;
        page.ButtonClick_PlayJoinOrRewards();
        // Ask waits for the callback of Close, so the purchase screen is gone before the button is
        // pressed again.
        Ask<bool>(done => WaitFor<PurchaseEventTicketsViewController>().Close(() => done(true)));
        Me.economyInfo.vipSubscriptionActive.Value = true;
        page.ButtonClick_PlayJoinOrRewards();
        Assert.Equal(QueueType.TOURNAMENT_EVENT, WaitFor<InQueueViewController>().JoinQueueParams.queueType);
    }

    [Fact]
    public void A_cup_takes_its_fee_once_and_who_does_not_come_is_out()
    {
        Server.AdvanceClock(TimeSpan.FromHours(6));
        var page = OpenPage<EliminationEventView>(GameEventType.ELIMINATION_1V1);
        GameEvent cup = page.gameEvent;
        int diamonds = Me.economyInfo.hardCurrency.Value;
        // One diamond short of the fee: the purchase screen has to come, and nothing may be taken.
        Me.economyInfo.hardCurrency.Value = cup.EntryFee - 1;
        page.ButtonClick_PlayJoinOrRewards();
        Ask<bool>(done => WaitFor<PurchaseHardCurrencyViewController>().Close(() => done(true)));

        Me.economyInfo.hardCurrency.Value = diamonds;
        page.ButtonClick_PlayJoinOrRewards();
        WaitUntil(() => cup.EntryIn(page.serie) is not null);
        // The fee is 20. Client and server are compared separately, since the client could show a
        // price that was never booked, or take it twice.
        Assert.Equal(diamonds - 20, Me.economyInfo.hardCurrency.Value);
        Assert.Equal(diamonds - 20, Server.Read(Accounts.VETERAN).economyInfo.hardCurrency.Value);

        // A minute past the end of the joining time, so that the server has surely moved on to the
        // matches.
        AdvanceUntil(cup, cup.GetSecondsToEndOfEliminationJoin() + 60, GameEventState.ELIMINATION_START_MATCH);
        Assert.False(page.playButton.IsGreyed);
        Assert.Equal([320, 220], page.matchesInfiniteScroll.Items.Take(2).Select(item => item.GetHeight()));

        // The player lets the 15 minutes pass without starting his match, which makes him its
        // loser.
        AdvanceUntil(cup, 15 * 60, GameEventState.ELIMINATION_WAIT_FOR_MATCHES);
        Assert.True(page.playButton.IsGreyed);
        Assert.Contains(Me.accountInfo.userId, Me.GetGameEventEliminationMatch(0)!.GetLoserUserIds().Single());
        // Positions count from 0, so 15 is the 16th place, and even that one brings a reward.
        Assert.Equal((15, 1), (cup.EntryIn(page.serie)!.position, cup.EntryIn(page.serie)!.OwnRewards.Count));
    }

    /// <summary>
    /// 16 players need four rounds with 8, 4, 2 and 1 matches, numbered 0 to 3, so round 3 is the
    /// final and round 2 is not. A tournament has no elimination players and therefore no final.
    /// </summary>
    [Theory]
    [InlineData(GameEventType.ELIMINATION_1V1, 2, false)]
    [InlineData(GameEventType.ELIMINATION_1V1, 3, true)]
    [InlineData(TOURNAMENT, 0, false)]
    public void A_battle_that_begins_in_the_last_round_of_a_cup_is_its_final(GameEventType type, int round, bool isFinal)
    {
        Arrive();
        GameEventSerie serie = Event(type).series[^1];
        (serie.eliminationPlayerCount, serie.eliminationCurrentRound) = (type == TOURNAMENT ? 0 : 16, round);
        // Whether it is the final must be settled within this call: the round is set to 3 right
        // afterwards, and the row with round 2 still expects false.
        MatchLoader.LoadOnlineMatch(7, new GameSettings { gameEventType = type }, "{}", null, -1, queueStartTime: 0, null);
        serie.eliminationCurrentRound = 3;   // the server may end the round before the result comes

        Assert.Equal(isFinal, Data.Instance.isFinal);
    }

    [Fact]
    public void A_cup_that_begins_during_an_outage_goes_on_when_the_link_is_back()
    {
        Server.AdvanceClock(TimeSpan.FromHours(6));
        var page = OpenPage<EliminationEventView>(GameEventType.ELIMINATION_1V1);
        page.ButtonClick_PlayJoinOrRewards();
        WaitUntil(() => page.gameEvent.EntryIn(page.serie) is not null);
        // The stage changes while the client can't hear of it. The block may end only after the
        // client has noticed the broken link, or there would be no reconnection to test.
        using (new Outage(Server))
        {
            Server.AdvanceClock(TimeSpan.FromSeconds(page.gameEvent.GetSecondsToEndOfEliminationJoin() + 60));
            WaitUntil(() => !ConnectionManager.Instance.IsConnected);
        }

        // State and matches may arrive one after the other; the button is judged when both are
        // there.
        WaitUntil(() => page.gameEvent.state == GameEventState.ELIMINATION_START_MATCH && page.matchesInfiniteScroll.Items.Count > 0);
        Assert.False(page.playButton.IsGreyed);
    }

    [Fact]
    public void Inviting_who_has_invited_already_shows_theirs_and_accepting_it_enters_the_team()
    {
        (EliminationEventView page, GameEventInvitationViewController teams) = OpenInvitations();
        GameEventInvitationItem received = teams.view.invitationsPool.Items.Single();
        // The invited player has already sent an invitation. The answer must raise no alert and
        // leave the own invitation unsent, so the sending controls stay and the received one can
        // still be accepted.
        teams.Invite([received.Invitation.userId]);
        WaitForAnswer();
        Assert.Null(Alert);
        Assert.True(teams.view.sendInvitationGo.Active);

        Confirm(received.acceptButtonGo);
        // Accepting closes the list and puts both players on the page.
        WaitUntil(() => !teams.IsOpen() && page.teamGo.teamPool.GetActiveItemCount() == 2);
        Assert.Equal(Localization.Say(LocKey.BATTLE), page.playButton.Text);
    }

    [Fact]
    public void Invitations_leave_the_list_when_declined_or_withdrawn_and_asking_for_anybody_finds_a_team()
    {
        (_, GameEventInvitationViewController teams) = OpenInvitations();
        Confirm(teams.view.invitationsPool.Items.Single().rejectButtonGo);
        Assert.Empty(teams.view.invitationsPool.Items);

        teams.Invite([Server.Read(Accounts.RECRUIT).accountInfo.userId]);
        WaitForAnswer();
        // While an own invitation is pending no second one can be sent; withdrawing it brings the
        // controls back.
        Assert.False(teams.view.sendInvitationGo.Active);
        Confirm(teams.view.invitationsPool.Items.Single().cancelButtonGo);
        Assert.True(teams.view.sendInvitationGo.Active);

        // Joins, withdraws and joins again. Each button becomes active only once the press before
        // it has taken effect, hence the wait in front of each press.
        foreach (EmberButton button in new[] { teams.view.autoMatchJoinButtonGo, teams.view.autoMatchCancelButtonGo,
            teams.view.autoMatchJoinButtonGo })
        {
            WaitUntil(() => button.Active);
            button.Submit();
        }

        WaitForAnswer();
        // Gives the server ten seconds to put a team together; the invitation screen then closes
        // by itself.
        Server.AdvanceClock(TimeSpan.FromSeconds(10));
        WaitUntil(() => !teams.IsOpen());
    }

    [Fact]
    public void A_waiting_reward_is_offered_once_and_a_refused_claim_can_be_tried_again()
    {
        Arrive();
        GameEventRewardsViewController rewards = Screens.Get<GameEventRewardsViewController>();
        Assert.True(rewards.ShouldShow(out UserGameEvent? entry));
        rewards.ShowUserGameEvent(entry, Menu);
        int coins = Me.economyInfo.softCurrency.Value;

        // The first claim fails and asks the player; the retry must pay the 200 coins exactly
        // once.
        Server.Refuse("CLAIM_GAME_EVENT_REWARD", GameEventModuleResult.UNKNOWN_ERROR);
        rewards.Claim(0);
        WaitUntil(() => Alert is not null);
        Answer(LocKey.RETRY);
        WaitUntil(() => rewards.view.rewards.Items[0].stamp.Active);
        WaitForAnswer();
        Assert.Equal(coins + 200, Me.economyInfo.softCurrency.Value);

        // Makes the reward look unclaimed again, so that only the memory of having offered it can
        // keep it from being shown a second time.
        entry.OwnRewards[0].claimed = false;
        rewards.Close();
        Assert.False(rewards.ShouldShow(out _));
    }

    /// <summary>
    /// The player starts with 58 eggs. At once the hunt is running and a battle adds one; 51 hours
    /// later it adds none, but the tokens double from 20 to 40.
    /// </summary>
    [Theory]
    [InlineData(0, 59, 20)]
    [InlineData(51, 58, 40)]
    public void A_ranked_battle_brings_eggs_during_the_hunt_and_twice_the_tokens_during_the_madness(int hoursLater, int eggs, int tokens)
    {
        Server.AdvanceClock(TimeSpan.FromHours(hoursLater));
        ConnectAs(Accounts.VETERAN);
        // Empties the tokens and their boost, so that the number read at the end comes from this
        // one battle.
        Server.Change(Accounts.VETERAN, new { economyInfo = new { battleChestTokens = 0, tokenBoostAmount = 0 } });
        Server.StartMatch(QueueType.EMBER_AND_OATH, Accounts.VETERAN);
        // Joining a queue by force while the match is running ends that match, and with it come
        // the eggs and tokens read below.
        Ask<PlayerLobbyModuleResult, long>(giveUp =>
            PlayerLobbyModule.JoinQueue(QueueType.EMBER_AND_OATH, force: true, null, [], false, [], null, false, giveUp));

        UserInfo user = Server.Read(Accounts.VETERAN);
        Assert.Equal(eggs, user.userGameEvents[GameEventType.EASTER_RUSH].Values.Single().totalCollectionPoints);
        Assert.Equal(tokens, user.economyInfo.battleChestTokens);
    }

    /// <summary>
    /// 109 hours later the fog is on, but only in the first queue; the 1v1 queue keeps clear rules
    /// at the same hour.
    /// </summary>
    [Theory]
    [InlineData(0, QueueType.EMBER_AND_OATH, FogType.NONE)]
    [InlineData(109, QueueType.EMBER_AND_OATH, FogType.BASIC)]
    [InlineData(109, QueueType.EMBER_AND_OATH_1V1, FogType.NONE)]
    public void During_the_fog_of_war_the_fast_battle_has_fog_and_keys(int hoursLater, QueueType queue, FogType fog)
    {
        Server.AdvanceClock(TimeSpan.FromHours(hoursLater));
        ConnectAs(Accounts.VETERAN);
        long matchId = Server.StartMatch(queue, Accounts.VETERAN);

        // Of the answer's five values only the settings are kept. They come from the server, so
        // the test sees the rules the match was really started with.
        GameSettings rules = Ask<GameSettings>(done =>
            PlayerMatchModule.GetResync(matchId, spectator: false, (_, settings, _, _, _) => done(settings!)));
        Assert.Equal((fog, fog == FogType.BASIC), (rules.fogType, rules.collectMapItems));
    }

    /// <summary>
    /// The callers have changed states behind the page's back, so it is redrawn first. A greyed
    /// button still takes the press, since that is how the player learns the reason; one step lets
    /// the balloon appear.
    /// </summary>
    private void AssertRefuses(EventPageView page, LocKey told)
    {
        page.UpdateUI();
        Assert.True(page.playButton.IsGreyed);
        page.ButtonClick_PlayJoinOrRewards();
        Stage.Step();
        Assert.Equal(Localization.Say(told), Balloon);
    }

    /// <summary>
    /// In the team cup the play button leads to the invitations, as the player has no team yet.
    /// </summary>
    private (EliminationEventView, GameEventInvitationViewController) OpenInvitations()
    {
        var page = OpenPage<EliminationEventView>(TEAM_CUP);
        page.ButtonClick_PlayJoinOrRewards();
        return (page, WaitFor<GameEventInvitationViewController>());
    }

    /// <summary>
    /// For buttons that ask back before they act. It returns only after the server's answer, so
    /// callers can check the list at once.
    /// </summary>
    private void Confirm(EmberButton button)
    {
        button.Submit();
        WaitUntil(() => Alert is not null);
        InformationController.Instance.SetUserInfo(SharedJson.Write(Me));   // the server may send the record anew while the player is asked
        Answer(LocKey.YES);
        WaitForAnswer();
    }
}
