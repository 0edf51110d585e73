/*
 * Covers what happens when the player arrives in the menu: the flow of pop-ups, news and notices,
 * invitations, running matches, links and lapsed sessions. Tests usually prepare the server
 * account or stored data first, then call Load or Arrive, answer what appears, and wait for
 * Menu.startFlowDone, which tells that the flow has run to its end. Unloading the scene and
 * loading it again stands for a later visit with the same stored data. Results are often checked
 * both in the client and on the server, since the two have to agree.
 */
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client.Tests;

public sealed class ArrivalTests : MenuTest
{
    [Fact]
    public void Rewards_come_as_often_as_they_are_due_and_only_the_first_promotion_comes()
    {
        Load();
        List<MenuPopUp> shown = [];
        // The order of registration differs on purpose from the expected one, so the result shows
        // that the kind of pop-up decides and not who was added first.
        foreach (MenuPopUp turn in (MenuPopUp[])[MenuPopUp.DAILY_REWARDS, MenuPopUp.BASIC_BUNDLE, MenuPopUp.SEASON_REWARDS, MenuPopUp.CHEST_REWARD])
        {
            // Each kind stays due until it has been shown three times, the season rewards only
            // once. The factory of the condition counts in the same list that the show action
            // fills.
            Menu.popUps.Add<GenericInfoViewController>(turn, _ => shown.Count(each => each == turn) < (turn == MenuPopUp.SEASON_REWARDS ? 1 : 3), (popUp, parent) =>
            {
                shown.Add(turn);
                popUp.Show("", "", parent);
                // Closes by itself after half a second, since the flow waits for one pop-up to go
                // before it shows the next.
                popUp.StartRoutine(Routines.After(0.5f, popUp.Close));
            });
        }

        WaitUntil(() => Menu.startFlowDone);
        // The chest comes three times and the season once, as often as they are due. The bundle is
        // due three times but comes once, and the daily rewards do not come at all after it.
        Assert.Equal([MenuPopUp.CHEST_REWARD, MenuPopUp.CHEST_REWARD, MenuPopUp.CHEST_REWARD, MenuPopUp.SEASON_REWARDS,
            MenuPopUp.BASIC_BUNDLE], shown);
        // Showing the bundle also starts its period, which is kept in storage.
        Assert.True(PersistentData.HasKey(Variables.BUNDLE_ACTIVATION_TIME + StoreProductType.BUNDLE_BASIC));
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void A_required_update_stops_the_flow_and_one_that_is_only_available_can_be_put_off()
    {
        // The lowest accepted version lies above the running one, so the update is required.
        Load(arrange: _ => GameData.minAppVersionAndroid = GameData.currentAppVersionAndroid = "99.0.0");
        WaitUntil(() => Alert is not null);
        Answer(LocKey.UPDATE);
        Stage.StepSeconds(2);
        // Choosing to update must not open the way into the menu: an alert is still there and the
        // flow has not ended.
        Assert.True(Alert is not null && !Menu.startFlowDone);

        // The current version stays at 99.0.0, so an update is still available but no longer
        // required, and it can be declined.
        GameData.minAppVersionAndroid = "1.0.0";
        Menu.StartFlow();
        Stage.StepSeconds(1);
        Answer(LocKey.LATER);
        WaitUntil(() => Menu.startFlowDone);
    }

    [Fact]
    public void News_that_cannot_be_dismissed_can_be_given_up_and_gives_its_gift_once_in_the_end()
    {
        // Removes the notices of the account, so that the news are what the flow stops at.
        Server.Change(Accounts.VETERAN, new { userNews = new { notifications = Array.Empty<object>() } });
        // With nothing marked as dismissed, the news are due again.
        Load(arrange: user => user.userNews.dismissedNews.Clear());
        int coins = Me.economyInfo.softCurrency.Value;
        // The server turns the dismissal down, which leads to a question that the player cancels.
        // The flow must end all the same, and the news must not count as dismissed.
        Server.Refuse("DISMISS_NEWS", UserModuleResult.UNKNOWN_ERROR);
        WaitFor<NewsViewController>().ButtonClick_Dismiss();
        WaitForAnswer();
        Answer(LocKey.CANCEL);
        WaitUntil(() => Menu.startFlowDone);
        Assert.Empty(Me.userNews.dismissedNews);

        // On a second visit the news come back, and this time the dismissal goes through.
        Scenes.Unload(Scenes.Active);
        Load(arrange: user => user.userNews.dismissedNews.Clear());
        NewsViewController news = WaitFor<NewsViewController>();
        news.ButtonClick_Dismiss();
        // A second press while the first is under way must not bring the gift twice; the coins
        // below rise by 200 just once.
        news.ButtonClick_Dismiss();
        ChestRewardViewController gift = WaitFor<ChestRewardViewController>();
        // The news stay open beneath the gift until it has been closed.
        Assert.True(news.IsOpen());
        gift.Close();
        WaitUntil(() => Menu.startFlowDone);
        Assert.Equal(coins + 200, Me.economyInfo.softCurrency.Value);
        Assert.Equal(coins + 200, Server.Read(Accounts.VETERAN).economyInfo.softCurrency.Value);
    }

    /// <summary>
    /// Parameters may be short, wrong or unknown. Placeholders without a value stay as they are, an
    /// unknown penalty gets a general sentence, and a duration that is no number reads as 0s.
    /// </summary>
    [Theory]
    [InlineData(NotificationType.BASIC, """["SEASON_X", true, 5]""", "Season 5")]
    [InlineData(NotificationType.BASIC, """["Hello {3} {", "False", 5]""", "Hello {3} {")]
    [InlineData(NotificationType.BASIC, "[]", "")]
    [InlineData(NotificationType.PENALTY, """["SOMETHING_NEW"]""", "Your account has been given a penalty")]
    [InlineData(NotificationType.PENALTY, """["BEHAVIOR_CHAT_BAN", "soon"]""", "0s")]
    public void Any_notification_shows_a_text_and_lets_the_flow_go_on(NotificationType type, string parameters, string text)
    {
        Load(arrange: user => user.userNews.notifications.AddRange(
            new NotificationInfo { notificationId = 6, notificationType = NotificationType.PENALTY, parameters = ["FFA_TEMPORARY_BAN"] },
            new NotificationInfo { notificationId = 7, notificationType = type, parameters = JArray.Parse(parameters).ToObject<object[]>()! }));
        WaitUntil(() => Menu.Home.IsPresentingModal());

        // Basic notices appear in a letter and penalties in a view of their own, so whichever of
        // the two exists is read.
        Assert.Contains(text, (Scenes.FindFirst<LetterView>()?.contentLabel ?? Scenes.FindFirst<PenaltyView>()!.contentLabel).Text);
        Stage.StepSeconds(0.5);
        Stage.Press(Key.ENTER);
        WaitUntil(() => Menu.startFlowDone);
        // The stored key carries the id of the notice and marks it as dealt with.
        Assert.True(PersistentData.HasKey("NOTIFICATIONS_7"));
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void Of_the_invitations_during_the_flow_the_first_is_offered_and_ones_own_is_dropped()
    {
        Load();
        long first = Server.Read(Accounts.RECRUIT).accountInfo.userId;
        // The player's own id comes first, so if it were not dropped, it would take the place of
        // the invitation that is expected.
        foreach ((long userId, string alias) in new[] { (Me.accountInfo.userId, "Me"), (first, "First"), (8L, "Second") })
            Menu.HandleMessage(new MatchRequestMessage(new MatchRequest { userId = userId, alias = alias }));
        Menu.HandleMessage(new VoiceChatRequestMessage(0, new VoiceChatRequest { userId = 7 }));

        MatchRequestViewController invitation = WaitFor<MatchRequestViewController>();
        // The back key must not count as an answer to an invitation.
        Stage.Press(Key.ESCAPE);
        Stage.StepSeconds(1);
        Assert.True(invitation.IsOpen());
        invitation.ButtonClick_Accept();
        WaitUntil(() => Menu.startFlowDone);
        // Accepting leads into the queue with the sender as teammate, and the invitation of user 8
        // is not offered.
        Assert.Equal([first], WaitFor<InQueueViewController>().JoinQueueParams.teammateUserIds);

        // In the queue, a new invitation must not appear over it. The request for a voice chat
        // from the start of the flow must not have opened a view either.
        Menu.HandleMessage(new MatchRequestMessage(new MatchRequest { userId = 8 }));
        Stage.StepSeconds(1);
        Assert.False(invitation.IsOpen());
        Assert.Null(Screens.Find<VoiceChatRequestViewController>());
    }

    [Fact]
    public void A_match_that_still_runs_is_offered_before_anything_else_and_after_a_no_only_by_the_play_button()
    {
        // Started on the server before the menu loads, so the player arrives with a match still
        // running.
        long matchId = Server.StartMatch(QueueType.EMBER_AND_OATH, Accounts.VETERAN);
        Load();
        bool hasPromotion = true;
        // Showing the offer sets the flag to false, so the flag tells whether the flow has got
        // that far.
        Menu.popUps.Add<GenericInfoViewController>(MenuPopUp.OFFER, _ => hasPromotion, (_, _) => hasPromotion = false);
        WaitUntil(() => Alert == Localization.Say(LocKey.DO_YOU_WANT_TO_REJOIN_MATCH));
        Stage.StepSeconds(2);
        // The flow is held up as long as the question about the match is open.
        Assert.True(hasPromotion);

        Answer(LocKey.NO);
        WaitUntil(() => Menu.startFlowDone && !hasPromotion);
        Server.CutLink();
        // The count is remembered so that the wait below covers one complete new reading after the
        // link was cut. Such a reading finds the match again but must not repeat the question.
        int reading = InformationController.Instance.TimesRead;
        WaitUntil(() => InformationController.Instance.TimesRead > reading && !SpinnerViewController.Instance.IsOpen);
        Assert.Null(Alert);
        // The refusal also holds for the next visit; only the play button asks again.
        Scenes.Unload(Scenes.Active);
        Load();
        WaitUntil(() => Menu.startFlowDone);
        Assert.Null(Alert);

        Menu.Home.Play();
        Answer(LocKey.YES);
        WaitUntil(() => Data.Instance.matchId == matchId);
    }

    [Fact]
    public void Whoever_was_rejected_cant_cover_the_menu_with_further_invitations_but_may_ask_again_soon()
    {
        Load();
        WaitUntil(() => Menu.startFlowDone);
        Invite(7);
        MatchRequestViewController invitation = WaitFor<MatchRequestViewController>();
        invitation.ButtonClick_Reject();
        // Eight invitations a quarter of a second apart, so two seconds in which the rejected
        // sender must not get through.
        for (int time = 0; time < 8; time++)
        {
            Invite(7);
            Stage.StepSeconds(0.25);
        }

        Assert.False(invitation.IsOpen());
        // The refusal concerns one sender only, so somebody else is shown.
        Invite(8);
        WaitUntil(invitation.IsOpen);
        Stage.StepSeconds(10);
        Assert.Contains("8", invitation.view.label.Text);   // nobody takes the place of a question that the player is about to answer
        invitation.ButtonClick_Reject();
        // The invitations that came during the pause were not lost: the sender's turn comes after
        // the pause, once the screen is free.
        WaitUntil(() => invitation.IsOpen() && invitation.view.label.Text.Contains('7'));

        invitation.ButtonClick_Reject();
        Invite(7);
        Stage.StepSeconds(15);
        Assert.False(invitation.IsOpen());   // the second refusal holds longer
        // Longer does not mean for good, so the invitation still has to appear at some time.
        WaitUntil(invitation.IsOpen);

        // This invitation stays unanswered for 75 seconds, long enough for the earlier refusals to
        // lapse. The next one then counts as a first refusal, and its pause ends within 12
        // seconds.
        Stage.StepSeconds(75);
        invitation.ButtonClick_Reject();
        Invite(7);
        Stage.StepSeconds(12);
        Assert.True(invitation.IsOpen());   // after a while, the player's refusals are forgotten

        void Invite(long userId) => Menu.HandleMessage(new MatchRequestMessage(new MatchRequest { userId = userId, alias = $"{userId}" }));
    }

    [Fact]
    public void Each_friend_who_invites_the_player_is_answered_and_his_last_invitation_counts()
    {
        Arrive();
        long last = Server.Read(Accounts.RECRUIT).accountInfo.userId;
        Invite(7, "Anna");
        MatchRequestViewController invitation = WaitFor<MatchRequestViewController>();
        Invite(8, "Boris");
        Invite(last, "Robin");
        // With each refusal the next sender in order of arrival moves up, so Anna is followed by
        // Boris and he by Robin.
        invitation.ButtonClick_Reject();
        WaitUntil(() => invitation.IsOpen() && invitation.view.label.Text.Contains("Boris"));
        invitation.ButtonClick_Reject();
        WaitUntil(() => invitation.IsOpen() && invitation.view.label.Text.Contains("Robin"));

        // Sent while Robin's first invitation is on the screen. Accepting must use the newer one,
        // which can be told by the name that reaches the queue.
        Invite(last, "Robin, again");
        invitation.ButtonClick_Accept();
        Assert.Equal("Robin, again", WaitFor<InQueueViewController>().JoinQueueParams.inviter);

        void Invite(long userId, string alias) =>
            Menu.HandleMessage(new MatchRequestMessage(new MatchRequest { userId = userId, alias = alias }));
    }

    [Theory]
    [InlineData("gives up")]
    [InlineData("plays without the player")]
    [InlineData("waits for too long")]
    [InlineData("is blocked")]
    public void An_invitation_leaves_the_screen_when_nobody_waits_for_the_answer_any_more(string sender)
    {
        Arrive();
        long friend = Server.Read(Accounts.RECRUIT).accountInfo.userId;
        // Dated 500 ahead of the server clock, so this state from before the invitation looks
        // newer than it is. It must not be taken for a sender who has given up.
        See(PresenceState.MENU, clockLag: 500);   // he has left a lobby to invite the player
        Menu.HandleMessage(new MatchRequestMessage(new MatchRequest { userId = friend, alias = "Robin" }));
        MatchRequestViewController invitation = WaitFor<MatchRequestViewController>();
        // Now the sender is seen waiting; only after this does a return to the menu mean that he
        // has stopped.
        See(PresenceState.QUEUE);
        Stage.StepSeconds(4);
        Assert.True(invitation.IsOpen());

        switch (sender)
        {
            case "gives up":
                See(PresenceState.MENU);
                break;
            case "plays without the player":
                See(PresenceState.RANKED_MATCH);
                break;
            case "is blocked":
                Relations.Block(Menu, friend);
                break;
            default:
                // One second more than ten minutes, with the sender still in the queue, so nothing
                // but the time can close the invitation.
                Stage.StepSeconds(601);
                break;
        }
        WaitUntil(() => !invitation.IsOpen());

        // Reports a single presence as if the server had sent it, dated now or, with a lag, that
        // much later.
        void See(PresenceState state, int clockLag = 0) => InformationController.Instance.AddUserPresences(
            new Dictionary<long, UserPresence> { [friend] = new() { state = state, lastSeenDate = ServerClock.Now + clockLag } });
    }

    [Theory]
    [InlineData(true, MenuTab.BATTLE)]
    [InlineData(false, MenuTab.EVENTS)]
    public void After_the_replay_of_a_cups_battle_the_player_is_back_where_he_has_chosen_it(bool inProfile, MenuTab tab)
    {
        var rival = new UserInfo { accountInfo = { userId = 7 } };
        // Has to be set before the menu arrives, since the menu decides from it where to take the
        // player.
        Data.SetData(new()
        {
            gameContext = GameContext.REPLAY, gameSettings = new() { gameEventType = GameEventType.ELIMINATION_1V1 },
            profile = inProfile ? rival : null,
        });
        Arrive();
        ProfileViewController profile = Screens.Get<ProfileViewController>();
        // The tab depends on where the replay was chosen: from a profile it is the battle tab with
        // that profile open, otherwise the events tab.
        Assert.Equal((true, inProfile), (Menu.tabBarController.IsTabOpen((int)tab), profile.IsOpen()));
        if (!inProfile)
            return;

        Assert.Equal((rival, true), (profile.UserInfo, profile.matchHistoryViewController.IsOpen()));
        // The way back is used up by the first arrival, so the next one must leave the profile
        // closed.
        Scenes.Unload(Scenes.Active);
        Arrive();
        Assert.Equal((true, false), (Menu.tabBarController.IsTabOpen((int)tab), Screens.Get<ProfileViewController>().IsOpen()));
    }

    [Fact]
    public void A_link_that_waited_is_followed_in_place_of_the_rest()
    {
        long other = Server.Read(Accounts.RECRUIT).accountInfo.userId;
        // Stored before the menu starts, as a link would be that was opened while the game was not
        // ready for it.
        Load(arrange: _ => PersistentData.SetLong(Variables.LINK_USER_ID, other));

        Assert.Equal(other, WaitFor<ProfileViewController>().UserInfo.accountInfo.userId);
        // Following the link removes it, so it is not followed again, and the flow has not run to
        // its end by then.
        Assert.False(PersistentData.HasKey(Variables.LINK_USER_ID) || Menu.startFlowDone);
    }

    [Theory]
    [InlineData("sign in", true)]
    [InlineData("unlink", false)]
    public void A_Facebook_session_that_ran_out_is_renewed_or_given_up(string choice, bool staysLinked)
    {
        // The account must be linked on the server for the question about the session to come up.
        Server.Change(Accounts.VETERAN, new { accountInfo = new { facebookId = "1" } });
        Load(arrange: _ => GameData.fbExpiredSessionEnabled = true);
        PretendFacebook facebook = Pretend.Get<PretendSignIn>().Facebook;
        FBSessionExpiredView session = WaitFor<FBSessionExpiredViewController>().view;
        // An attempt that is broken off shows an error and returns to the same view, where the
        // player can still choose.
        facebook.Cancels = true;
        Stage.Press(session.signInButton);
        WaitUntil(() => Alert == Localization.Say(LocKey.ERROR_FACEBOOK));
        Stage.Press(LocKey.OK);

        facebook.Cancels = false;
        Stage.Press(choice == "sign in" ? session.signInButton : session.removeButton);
        // Giving up the link asks once more, while signing in does not.
        if (!staysLinked)
            Stage.Press(LocKey.YES);

        WaitUntil(() => Menu.startFlowDone);
        // The client and the server have to agree on whether the link is still there.
        Assert.Equal((staysLinked, staysLinked), (Me.accountInfo.facebookId != null, Server.Read(Accounts.VETERAN).accountInfo.facebookId != null));
    }

    [Fact]
    public void Who_signs_out_of_a_Facebook_session_that_ran_out_leaves_the_account()
    {
        Server.Change(Accounts.VETERAN, new { accountInfo = new { facebookId = "1" } });
        Load(arrange: _ => GameData.fbExpiredSessionEnabled = true);

        Stage.Press(WaitFor<FBSessionExpiredViewController>().view.signOutButton);
        Stage.Press(LocKey.YES);
        Stage.StepSeconds(2);

        // Neither a user nor a cookie may remain, or the next start would return to the account.
        Assert.Equal((null, null), (InformationController.SignedInUser, SessionCookie.Whole));
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void The_console_opens_and_withdraws_a_bundle_while_the_menu_is_there()
    {
        // The name of the product is appended, which gives the same key as joining the enum value
        // to it, as the flow test does.
        const string WINDOW = Variables.BUNDLE_ACTIVATION_TIME + nameof(StoreProductType.BUNDLE_BASIC);
        Arrive();

        GameConsole.Instance.Run("/enableBasicBundle");
        Assert.True(PersistentData.HasKey(WINDOW));
        GameConsole.Instance.Run("/disableBasicBundle");
        Assert.False(PersistentData.HasKey(WINDOW));

        Scenes.Unload(Scenes.Active);
        // The commands belong to the menu and must go with its scene.
        Assert.Null(GameConsole.Instance.GetCommand("enableBasicBundle"));
    }

    [Fact]
    public void The_desktop_edition_is_advertised_only_with_an_address_and_four_times_three_days_apart()
    {
        Arrive();
        PcVersionPopUpViewController popUp = Screens.Get<PcVersionPopUpViewController>();
        // Without an address there is nothing to lead to, so the pop-up is not due even on a first
        // visit.
        Assert.False(popUp.ShouldShow());

        ServiceSettings.Current = ServiceSettings.Current with { DESKTOP_EDITION_URL = "https://example.org" };
        List<int> days = [];
        // The clock moves on in the loop header, so a day on which the pop-up is not due, which
        // ends in continue, passes as well.
        for (int day = 0; day < 20; day++, Stage.SetClock(WallClock.Milliseconds + ServerClock.DAY))
        {
            if (!popUp.ShouldShow())
                continue;

            days.Add(day);
            // Really presented on each due day, so that the next answers take this showing into
            // account.
            UIManager.PresentModal(popUp);
        }

        // Shown on days 0, 3, 6 and 9. Day 12 would be next, but after four times it must not come
        // again in the remaining days.
        Assert.Equal([0, 3, 6, 9], days);
    }
}
