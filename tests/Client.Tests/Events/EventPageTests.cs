/*
 * Checks what the event screens show as events start, move on, end or lose contact with the
 * server: the tabs, the pages of single events, their boards and bars, the bracket and the past
 * series. Tests reach a page through OpenEvents or OpenPage and then change the client's data
 * directly, move the server's clock, or hold back and refuse answers. Changed data shows up
 * through EventUpdated, an InformationController call or a few steps of the stage, so expectations
 * come after one of these. Several tests count requests before and after, to prove that something
 * was asked once or not at all.
 */
namespace EmberAndOath.Client.Tests;

public class EventPageTests : EventTest
{
    [Fact]
    public void Without_a_running_event_its_tab_is_gone_and_the_coming_ones_are_shown()
    {
        Arrive();
        foreach (GameEvent each in GameData.gameEventsMap.Values)
            each.state = GameEventState.INACTIVE;
        // With the list refused, the click may show only the error and no tabs; OpenTabs is then
        // called directly to see the tabs without a running event.
        Server.Refuse("GET_GAME_EVENTS", GameEventModuleResult.INVALID_DATA);
        Menu.ButtonClick_Events();
        WaitUntil(() => Eyes.Shows(Localization.Say(LocKey.ERROR_INVALID_DATA)));
        Assert.False(Events.tabBarController.IsOpen());

        Events.OpenTabs();
        // The first tab goes when nothing is running, and the coming events open in its place.
        Assert.Equal([false, true, true], Events.view.tabs.Tabs.Select(tab => tab.Active));
        Assert.True(Events.upcomingEvents.IsOpen());
    }

    [Theory]
    [InlineData(GameEventType.TOURNAMENT, true)]
    [InlineData(GameEventType.FOG_OF_WAR, false)]
    [InlineData(GameEventType.ELIMINATION_1V1_PRO, false)]
    public void After_a_match_the_events_open_on_its_page_if_there_is_one(GameEventType played, bool hasPage)
    {
        Arrive();
        // Makes the client believe it returns from a match of this event.
        Data.SetData(new Data { gameSettings = new GameSettings { gameEventType = played } });
        OpenEvents();
        // A type without a page of its own falls back to the list of active events, without an
        // error.
        WaitUntil(() => (hasPage ? (View)Active.view.tournamentEventView : Active.view.activeEventListView).SceneObject.ActiveInHierarchy);
        Assert.True(Menu.tabBarController.IsTabOpen((int)MenuTab.EVENTS));
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void An_event_without_a_page_leads_to_the_battle_and_counts_as_seen()
    {
        // After 51 hours the token event is running, which has no page.
        Server.AdvanceClock(TimeSpan.FromHours(51));
        OpenEvents();
        int unseen = Me.GetNewActiveGameEventCount();
        Active.view.activeEventListView.Items.Single(item => item.GameEvent.type == GameEventType.TOKEN_MADNESS).ButtonClick_Play();
        WaitUntil(Menu.Home.IsOpen);
        // Pressing play is enough to count the event as seen, so the number on the tab falls by
        // one.
        Assert.Equal(unseen - 1, Menu.view.eventsTab.Count);
    }

    [Fact]
    public void A_subscription_ends_with_its_page_and_an_answer_that_comes_too_late_opens_none()
    {
        OpenPage<TournamentEventView>(TOURNAMENT);
        // Taken with the page open, so its own subscription is already counted and only the end of
        // it may be added.
        int subscribed = Server.CountOf("SUBSCRIBE"), ended = Server.CountOf("UNSUBSCRIBE");
        Menu.HandleNavigationBack();   // by Escape
        WaitUntil(() => Active.view.activeEventListView.SceneObject.Active && Server.CountOf("UNSUBSCRIBE") == ended + 1);

        Active.view.activeEventListView.SceneObject.Active = false;
        // Asks for another event and leaves for the past before the answer can arrive. The late
        // answer must neither set the current event nor subscribe.
        Active.ShowGameEvent(Event(TEAM_CUP));
        Events.tabBarController.Open((int)GameEventTab.PAST);
        WaitUntil(Events.pastEvents.IsOpen);
        Assert.Null(Active.currentGameEvent);
        Assert.Equal((subscribed, ended + 1), (Server.CountOf("SUBSCRIBE"), Server.CountOf("UNSUBSCRIBE")));
    }

    [Fact]
    public void A_player_stays_in_a_tournament_even_if_his_record_comes_without_it()
    {
        const string OWN_RECORDS = "GET_ACTIVE_GAME_EVENT";
        var page = OpenPage<TournamentEventView>(TOURNAMENT);
        JoinTournament(page);
        int asked = Server.CountOf(OWN_RECORDS);
        UserInfo record = Server.Read(Accounts.VETERAN);
        // The record now lacks what the client knows about the tournament, as if it had been sent
        // without the event data.
        record.userGameEventPhases.Clear();
        record.userGameEventInvitations.Clear();
        record.userGameEventAutoMatches.Clear();

        InformationController.Instance.Refresh(record, GameData, rejoinMatchId: 0, []);
        // The standing must survive the refresh at once; the client then asks for its event
        // records again, exactly once.
        Assert.NotNull(page.gameEvent.StandingIn(page.serie, 0));
        WaitUntil(() => Server.CountOf(OWN_RECORDS) == asked + 1);
    }

    [Fact]
    public void When_the_next_cup_begins_the_old_page_goes_before_the_new_one_comes()
    {
        var page = OpenPage<TournamentEventView>(TOURNAMENT);
        int last = page.serie;
        // The held answer stretches the moment between the two cups, in which no page may be
        // shown. Without it the gap could pass unseen.
        Server.HoldAnswer("GET_ACTIVE_GAME_EVENT", seconds: 0.5);
        Server.AdvanceClock(TimeSpan.FromDays(7));
        WaitUntil(() => Active.currentGameEvent is null);
        Assert.False(page.SceneObject.Active);   // its buttons would do nothing

        WaitUntil(() => Active.currentGameEvent is not null);
        // The same page object is used again and now carries the next serie.
        Assert.Equal((last + 1, true), (page.serie, page.IsShown));
    }

    [Fact]
    public void A_wish_for_a_team_that_was_withdrawn_during_an_outage_is_gone()
    {
        Arrive();
        UserInfo record = Server.Read(Accounts.VETERAN);
        record.userGameEventPhases.Clear();
        record.userGameEventInvitations.Clear();
        record.userGameEventAutoMatches.Clear();
        // No phases and one wish for a team: unlike a tournament that was joined, such a wish must
        // not outlive a record without it.
        InformationController.Instance.SetUserGameEventPhases([]);
        InformationController.Instance.SetUserGameEventAutoMatch(new() { gameEventType = GameEventType.ELIMINATION_2V2 });

        InformationController.Instance.Refresh(record, GameData, rejoinMatchId: 0, []);
        Assert.Empty(Me.userGameEventAutoMatches);
    }

    [Fact]
    public void A_board_that_arrives_after_the_player_has_paged_on_is_dropped()
    {
        var page = OpenPage<TournamentEventView>(TOURNAMENT);
        JoinTournament(page);
        WaitUntil(() => page.leaderboardInfiniteScroll.Items.Count > 0 && page.localPlayerGo.zoneLabel.Active);

        // Paging on, back and on again asks for a board on the way and ends in a round that has
        // not begun.
        page.ButtonClick_NextPhase();
        page.ButtonClick_PrevPhase();
        page.ButtonClick_NextPhase();
        // Three further requests are each waited for, which gives the board asked for while paging
        // time to arrive; it must not fill the list of the later round.
        for (int turn = 0; turn < 3; turn++)
            Ask<LeaderboardServiceResult, UserLeaderboardInfo?>(done => LeaderboardService.GetUserRange("user:points", 100, 0, done));

        Assert.Empty(page.leaderboardInfiniteScroll.Items);
        Assert.True(Eyes.Shows(Localization.Say(LocKey.ROUND_NOT_STARTED)));
    }

    /// <summary>
    /// Positions count from 0: 19 is the 20th place, the last that goes on, and carries the line;
    /// 20 is already outside. In the following phase neither the label nor the line appears.
    /// </summary>
    [Theory]
    [InlineData(19, LocKey.IN_QUALIFICATION_ZONE, true)]
    [InlineData(20, LocKey.NOT_IN_QUALIFICATION_ZONE, false)]
    public void The_last_place_that_goes_on_has_the_line_below_it(int position, LocKey zone, bool hasLine)
    {
        var page = OpenPage<TournamentEventView>(TOURNAMENT);
        page.ShowLeaderboardPosition(position);
        Assert.Equal((Localization.Say(zone), hasLine), (page.localPlayerGo.zoneLabel.Text, page.IsQualificationCell(position)));

        page.ButtonClick_NextPhase();
        page.ShowLeaderboardPosition(position);
        Assert.False(page.localPlayerGo.zoneLabel.Active || page.IsQualificationCell(position));
    }

    [Fact]
    public void A_board_that_could_not_be_loaded_can_be_tried_again()
    {
        var page = OpenPage<TournamentEventView>(TOURNAMENT);
        // Refuses the board that is loaded after joining, so the page has to offer the retry in
        // its place.
        Server.Refuse("/api/v2/leaderboards/getUserRange", LeaderboardServiceResult.UNKNOWN_ERROR);
        JoinTournament(page);
        WaitUntil(() => Eyes.Shows(Localization.Say(LocKey.RETRY)));

        Stage.Press(LocKey.RETRY);
        WaitUntil(() => page.leaderboardInfiniteScroll.Items.Count > 0);
    }

    /// <summary>
    /// The player is on the top side, so TOP_WINS is his victory. After winning round 0 he reads
    /// that he won, and once round 1 has begun, his next goal. A defeat keeps its message. With 16
    /// players round 3 is the final, so winning it wins the cup.
    /// </summary>
    [Theory]
    [InlineData(0, GameEventEliminationMatchState.TOP_WINS, 0, LocKey.GAME_EVENT_ELIMINATION_YOU_WIN)]
    [InlineData(0, GameEventEliminationMatchState.TOP_WINS, 1, LocKey.GAME_EVENT_ELIMINATION_GOAL)]   // the new round's pairs may come later
    [InlineData(0, GameEventEliminationMatchState.BOTTOM_WINS, 1, LocKey.GAME_EVENT_ELIMINATION_YOU_LOSE)]
    [InlineData(3, GameEventEliminationMatchState.TOP_WINS, 3, LocKey.GAME_OVER_VICTORY)]
    public void The_last_match_of_a_player_decides_what_his_cup_tells_him(int round, GameEventEliminationMatchState state, int now, LocKey told)
    {
        var page = OpenPage<EliminationEventView>(TEAM_CUP);
        long own = Me.accountInfo.userId;
        GameEventSerie serie = page.gameEvent.series[^1];
        page.gameEvent.state = GameEventState.ELIMINATION_START_MATCH;
        (serie.eliminationCurrentRound, serie.eliminationPlayerCount) = (now, 16);
        InformationController.Instance.SetUserGameEvents([new() { gameEventType = TEAM_CUP, serie = page.serie, userIds = [own] }]);
        // The pair of the following round has only 0 as user ids. It must not be taken for the
        // player's match, which stays the last one that names him.
        InformationController.Instance.SetGameEventEliminationMatches(new()
        {
            [round] = [new() { round = round, state = state, topUserIds = [own], bottomUserIds = [7] }],
            [round + 1] = [new() { round = round + 1, topUserIds = [0], bottomUserIds = [0] }],
        });

        page.EventUpdated();
        Assert.StartsWith(Localization.Say(told), page.descriptionLabel.Text);
    }

    [Fact]
    public void The_bar_of_a_hunt_runs_from_reward_to_reward()
    {
        var page = OpenPage<CollectionEventView>(GameEventType.EASTER_RUSH);
        WaitUntil(() => page.progressBar.Share > 0);
        float full = page.progressBar.Width, seventh = page.GetRewardPositionInProgressBar(6);
        Assert.Equal("58/250", page.progressBar.Text);
        // The bar gives each reward the same room, whatever its points: 58 of 250 would be a share
        // of 0.23, but about three of eight rewards give 0.31 to 0.44.
        Assert.InRange(page.progressBar.Share, 2.5f / 8, 3.5f / 8);
        // 190 points reach the seventh reward and 250 the end. 220 is 30 of the 60 points between
        // them and lies halfway; 999 stops at the full width.
        Assert.Equal([0, seventh, (seventh + full) / 2, full, full], new[] { 0, 190, 220, 250, 999 }.Select(page.GetProgressBarWidth),
            (expected, actual) => MathF.Abs(expected - actual) < 1);

        // A first reward at 0 points leaves no distance before it. The width must then be its own
        // position, without an error.
        page.gameEvent.rewards = [new() { points = 0 }, new() { points = 9, softCurrency = 1 }];
        page.EventUpdated();
        Stage.Step(3);
        Assert.Equal(page.GetRewardPositionInProgressBar(0), page.GetProgressBarWidth(0));
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void The_window_of_a_long_bracket_moves_and_its_lines_find_their_boxes_even_if_some_are_missing()
    {
        OpenEvents();
        GameEvent cup = Event(GameEventType.ELIMINATION_1V1);
        var matches = EventSamples.MakeBracket(cup, rounds: 6);
        // Takes out a whole round and the first match of round 1, as if they had not arrived yet.
        matches.Remove(3);
        matches[1].RemoveAt(0);
        cup.series[^1].eliminationCurrentRound = 0;
        Screens.Get<BracketViewController>().Show(cup, cup.LastSerie, matches, Events);
        BracketView view = Screens.Get<BracketViewController>().view;

        BracketRoundItem first = view.roundPool.GetActiveItems()[0];
        // Matches 0 and 1 lead to the first box of the next round, which is gone, so there is no
        // line. Matches 2 and 3 lead to the second box, one from above and one from below.
        Assert.False(first.GetMatchItem(0)!.line.Active);
        Assert.Equal((false, true), (first.GetMatchItem(2)!.line.GoesUp, first.GetMatchItem(3)!.line.GoesUp));
        Assert.Equal((false, true), (first.GetMatchItem(2)!.spectateButton.Active, first.GetMatchItem(3)!.spectateButton.Active));

        // A match that does not exist must be ignored.
        view.EliminationMatchUpdated(round: 1, index: 99);
        for (int presses = 0; presses < 3; presses++)
            view.ButtonClick_NextRound();
        // Four columns of the six rounds fit, so the window can begin at round 2 at the latest and
        // further presses change nothing. Round 3 keeps its column although it has no matches.
        Assert.Equal([2, 3, 4, 5], view.roundPool.GetActiveItems().Select(column => column.Data.round));
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void An_open_bracket_gets_the_matches_of_the_next_round()
    {
        OpenEvents();
        GameEvent cup = Event(GameEventType.ELIMINATION_1V1);
        var later = EventSamples.MakeBracket(cup, rounds: 4);
        // A dictionary of its own with only the first round, so the bracket can learn of later
        // rounds only through the update below.
        var matches = later.Where(round => round.Key == 0).ToDictionary();
        InformationController.Instance.SetGameEventEliminationMatches(matches);
        Screens.Get<BracketViewController>().Show(cup, cup.LastSerie, matches, Events);
        BracketView view = Screens.Get<BracketViewController>().view;
        Assert.Null(view.roundPool.GetActiveItems()[1].GetMatchItem(0));

        InformationController.Instance.SetGameEventEliminationMatches(later);
        // The open bracket is not shown anew; a few steps must be enough for it to fill the second
        // column.
        Stage.Step(2);
        Assert.NotNull(view.roundPool.GetActiveItems()[1].GetMatchItem(0));
    }

    [Fact]
    public void The_past_shows_the_ten_newest_series_and_a_team_finds_its_rank_there()
    {
        OpenEvents();
        Events.tabBarController.Open((int)GameEventTab.PAST);
        WaitUntil(Events.pastEvents.IsOpen);
        List<PastGameEventItem> rows = Events.pastEvents.view.events.Items;
        Assert.Equal(10, rows.Count);
        Assert.Equal(860, rows.First(row => row.ownTeam.Active).Height);

        PastGameEventItem tournament = rows.Single(row => row.rewardsButton.Active);
        // Names of winners are loaded after the row is shown, so their arrival is waited for
        // before going on to the board.
        WaitUntil(() => tournament.winners.slots[1].playerNameLabel.Text.Length > 0);
        tournament.ButtonClick_ShowLeaderboard();
        OwnRank rank = WaitFor<GameEventLeaderboardViewController>().view.ownRank;
        WaitUntil(() => !rank.positionSpinner.Active);
        // The stored position counts from 0, the label from 1. The rank is the team's, read from
        // the only 2v2 entry of the player.
        Assert.Equal($"{Me.userGameEvents[GameEventType.TOURNAMENT_2V2].Values.Single().position + 1}", rank.positionLabel.Text);
    }
}
