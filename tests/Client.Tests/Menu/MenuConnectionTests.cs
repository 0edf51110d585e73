/*
 * Puts the loaded menu through cut links, refused answers and an ended session, and checks what
 * the player sees and what the menu keeps. A test brings the menu up with Arrive, or with Load
 * where it has to add pop-ups before the start flow is through. Then the link is broken by an
 * Outage, which lasts as long as its using block, by Server.CutLink or by shutting the connection
 * manager down. What is changed on the server meanwhile serves as a probe: coins of 54321 can
 * reach the client only over a new link.
 */
namespace EmberAndOath.Client.Tests;

public sealed class MenuConnectionTests : MenuTest
{
    private const long ROBIN = 102;

    [Fact]
    public void After_an_outage_the_menu_goes_on_as_it_was()
    {
        Arrive();
        // Kept from before the outage, so that the comparison by reference below fails if a new
        // menu has taken its place.
        MenuViewController menu = Menu;
        using (new Outage(Server))
        {
            WaitFor<LostConnectionViewController>();
            Stage.StepSeconds(2 * ConnectionManager.RESTART_DELAY);
        }

        WaitUntil(() => ReferenceEquals(UIFocusController.Instance.GetLastNavigatable(), menu) && Scenes.FindFirst<LostConnectionView>() == null);
        // Changed only after the link is back, so the number on the screen shows that the old menu
        // hears of later changes too.
        Server.Change(Accounts.VETERAN, new { economyInfo = new { softCurrency = 54321 } });
        WaitUntil(() => Eyes.Shows("54,321"));
    }

    [Fact]
    public void In_an_outage_only_a_request_asks_whether_to_try_again_and_the_way_out_stays_free()
    {
        Arrive();
        using var outage = new Outage(Server);
        LostConnectionViewController panel = WaitFor<LostConnectionViewController>();
        ServerCall.Start(Menu, call => UserModule.ChangeAlias("Anna", result => call.SucceededOrOfferRetry(result)));
        WaitUntil(() => Alert == Localization.Say(LocKey.ERROR_CONNECTION_FAILED));
        Answer(LocKey.RETRY);
        // The retry runs while the link is still cut, and it must not cover the lost-connection
        // panel with a spinner.
        Assert.False(SpinnerViewController.Instance.IsOpen);

        WaitUntil(() => Alert is not null);
        Answer(LocKey.CANCEL);
        Stage.StepSeconds(2 * ConnectionManager.RESTART_DELAY);
        // Two restart delays have passed since the refusal. The attempts to reconnect must not
        // raise an alert of their own, and the panel with its way out must still be there.
        Assert.Equal((null, true), (Alert, panel.IsOpen()));
    }

    [Fact]
    public void The_next_pop_up_waits_until_the_connection_is_back_and_the_new_record_is_known()
    {
        List<int> coins = [];
        Load();
        Menu.popUps.Add<GenericInfoViewController>(MenuPopUp.INVITE_REWARD, _ => true);
        // The condition is the probe: it notes the coins at the moment it is asked, and returns
        // false so that no second pop-up opens.
        Menu.popUps.Add<GenericInfoViewController>(MenuPopUp.REWARD, _ =>
        {
            coins.Add(Me.economyInfo.softCurrency.Value);
            return false;
        });
        GenericInfoViewController first = WaitFor<GenericInfoViewController>();
        using (new Outage(Server))
        {
            WaitFor<LostConnectionViewController>();
            Server.Change(Accounts.VETERAN, new { economyInfo = new { softCurrency = 54321 } });
            first.Close();
            Stage.StepSeconds(8);
            Assert.Empty(coins);
        }

        WaitUntil(() => coins.Count > 0);
        // A single entry is expected. An old amount in the list would mean that the condition was
        // asked before the new record had arrived.
        Assert.Equal([54321], coins);
    }

    [Fact]
    public void Badges_count_what_came_during_an_outage()
    {
        Arrive();
        NewsCounts chat = ChatInbox.Instance.Alerts, profile = Screens.Get<ProfileViewController>().Alerts;
        (int unread, int requests, int awards) = (chat[ChatAlerts.CHATS], chat[ChatAlerts.FRIENDS_PENDING], profile[NewsCounts.TOTAL]);
        using (new Outage(Server))
        {
            Server.Change(Accounts.VETERAN, new
            {
                userConversations = new Dictionary<long, object> { [ROBIN] = new { otherUserId = ROBIN, lastMessageDate = ServerClock.Now } },
                userFriendships = new Dictionary<long, object>
                {
                    [ROBIN] = new { _id = "new", inviterUserId = ROBIN, invitedUserId = Me.accountInfo.userId, state = FriendshipState.INVITED },
                },
                userAwards = new[] { new { awardType = AwardType.SEASON, identifier = "new" } },
            });
            // The client has to notice the outage before the block ends, or there would be no
            // reconnection to test.
            WaitUntil(() => !ConnectionManager.Instance.IsConnected);
        }

        WaitUntil(() => chat[ChatAlerts.CHATS] == unread + 1);
        Assert.Equal((requests + 1, awards + 1), (chat[ChatAlerts.FRIENDS_PENDING], profile[NewsCounts.TOTAL]));
    }

    [Fact]
    public void Whoever_waited_for_an_answer_before_an_outage_sees_afterwards_that_he_still_does()
    {
        Arrive();
        // Ten seconds keep the request open beyond the cut, so that somebody is still waiting when
        // the link returns.
        Server.HoldAnswer("/api/chest/openFreeChest", seconds: 10);
        Menu.Home.OpenFreeChest();
        Server.CutLink();
        LostConnectionViewController panel = WaitFor<LostConnectionViewController>();
        Assert.False(SpinnerViewController.Instance.IsOpen);
        WaitUntil(() => !panel.IsOpen());
        Assert.True(SpinnerViewController.Instance.IsOpen);
    }

    [Fact]
    public void A_clan_that_cannot_be_read_bars_nobody_and_comes_later()
    {
        const string CLAN = "/api/clan/getUserClan";
        Arrive();
        int requests = Server.CountOf(CLAN);
        Server.Refuse(CLAN, ClanServiceResult.UNKNOWN_ERROR);
        Server.CutLink();
        WaitUntil(() => Server.CountOf(CLAN) == requests + 1);
        // Ends with whichever comes first, an alert or the second request. If arrival left the
        // count at 1, the refused request makes it 2 and the later one 3.
        WaitUntil(() => Alert is not null || Server.CountOf(CLAN) == requests + 2);
        Assert.Null(Alert);
    }

    [Fact]
    public void Who_gives_up_waiting_gets_a_new_menu_that_connects_as_for_the_first_time_and_knows_the_new_record()
    {
        Arrive();
        MenuViewController first = Menu;
        List<int> coins = [];
        using (new Outage(Server))
        {
            WaitFor<LostConnectionViewController>().view.cancelButton.Submit();
            // This text differs from the one for a failed request in a running menu, and so shows
            // that the client is connecting from the start.
            WaitUntil(() => Alert == Localization.Say(LocKey.ERROR_CONNECTION_FAILED_FIRST_CONNECTION));
            Menu.popUps.Add<GenericInfoViewController>(MenuPopUp.INVITE_REWARD, _ =>
            {
                coins.Add(Me.economyInfo.softCurrency.Value);
                return false;
            });
            Server.Change(Accounts.VETERAN, new { economyInfo = new { softCurrency = 54321 } });
            // The record comes half a second late, so a pop-up that doesn't wait for it would note
            // the old coins.
            Server.HoldAnswer("GET_INITIAL_DATA", seconds: 0.5);
        }

        WaitUntil(() => Menu.Home.IsOpen() && !SpinnerViewController.Instance.IsOpen && coins.Count > 0);
        Assert.Equal([54321], coins);
        Assert.NotSame(first, Menu);
    }

    [Theory]
    [InlineData(BalancerServiceResult.NO_SERVER_FOUND, LocKey.ERROR_NO_SERVER_FOUND, LocKey.OK)]
    [InlineData(BalancerServiceResult.NEED_UPDATE, LocKey.ERROR_NEED_UPDATE, LocKey.CANCEL)]
    public void A_server_that_wont_have_the_game_back_says_why_and_can_be_given_up(BalancerServiceResult result, LocKey why, LocKey wayOut)
    {
        Arrive();
        Server.Refuse("/api/balancer/checkVersion", result);
        ConnectionManager.Instance.Shutdown();   // so that it connects from the start, as only then the version is checked

        ConnectionManager.Instance.connectionLostEvent.Invoke();
        WaitUntil(() => Alert == Localization.Say(why));
        Answer(wayOut);

        WaitUntil(() => Scenes.FindFirst<LostConnectionView>() == null);
    }

    [Fact]
    public void A_session_that_the_server_has_ended_leads_out_of_the_menu()
    {
        Arrive();
        bool wasReset = false;
        GameResetManager.Instance.gameResetEvent += () => wasReset = true;

        Server.ExpireSessions(Accounts.VETERAN);
        Server.CutLink();

        WaitUntil(() => wasReset);
    }
}
