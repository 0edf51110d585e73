/*
 * Tests how the client recovers when requests or answers are lost, late, refused or overtaken by a
 * push. The theory enters once per area and mishap and hands each deed to Try, which arranges the
 * mishap on the test server, performs the deed, lets Settle confirm questions, and then compares
 * alerts, request counts and records. The facts each play through one special sequence. Mishaps
 * must be ordered on the server before the request is sent, and LetsAnswersBeLate decides whether
 * time runs on while an answer is awaited.
 */
using System.Text;

namespace EmberAndOath.Client.Tests;

/// <summary>
/// Sends every request that changes an account, and loses its answer, or lets another device do the same just before. Nothing may be done twice
/// or be forgotten, and afterwards client and server must have the same record. With LOST_ANSWERS=all each request also meets a cut link, and
/// a push that comes before its answer.
/// </summary>
public sealed partial class LostAnswerTests : ShopTest
{
    private const string CLAN_RECORD = "/api/clan/getUserClan", OPEN_CHEST = "/api/chest/openFreeChest";

    private static readonly bool isThorough = Environment.GetEnvironmentVariable("LOST_ANSWERS") == "all";

    /// <summary>
    /// Whose record Try changes and reads on the server. A test must set it before it calls Try.
    /// </summary>
    private string account = "";

    /// <summary>
    /// LOST loses the first request and then the answer to the second. RETRIED loses only the first
    /// request. LINK_CUT cuts the link at the request, OVERTAKEN sends a push before the answer,
    /// and DONE_ELSEWHERE has the server do the same thing twice.
    /// </summary>
    public enum Mishap { LOST, RETRIED, LINK_CUT, OVERTAKEN, DONE_ELSEWHERE }

    public static TheoryData<string, Mishap> Cases()
    {
        var cases = new TheoryData<string, Mishap>();
        foreach (string area in AREAS)
        {
            // With 8 areas and 5 mishaps a thorough run has 40 cases. A normal run has 19: all 5
            // for the first area and 2 for each of the other 7.
            foreach (Mishap mishap in Enum.GetValues<Mishap>().Where(each => each is Mishap.LOST or Mishap.DONE_ELSEWHERE || isThorough || area == AREAS[0]))
                cases.Add(area, mishap);
        }

        return cases;
    }

    [Theory]
    [MemberData(nameof(Cases))]
    public void What_the_server_has_done_is_found_out_and_not_done_again(string area, Mishap mishap)
    {
        account = area == GUEST ? Accounts.RECRUIT : Accounts.VETERAN;
        if (area == GUEST)
        {
            // The recruit gets points and coins enough to join and found clans. This happens
            // before entering, so the client's first record already has them.
            Server.Change(account, new
            {
                statsInfo = new { points = 1500, maxPoints = 1500, league = 3 },
                economyInfo = new { softCurrency = 9000 },
            });
        }

        Enter(account);
        var faults = new StringBuilder();
        // A deed that the record doesn't show is left out when another device does it first, since
        // the client couldn't find that out.
        foreach (Deed deed in DeedsOf(area).Where(deed => !deed.IsUncertain || mishap != Mishap.DONE_ELSEWHERE))
        {
            try
            {
                Try(deed, mishap);
            }
            catch (Exception fault)
            {
                // Faults are collected, so one failing deed doesn't hide the results of those
                // after it.
                faults.AppendLine($"{deed.Request}: {fault.Message}");
            }

            // Runs after a fault too, so that the next deed doesn't start among open screens.
            Leave();
        }

        Assert.True(faults.Length == 0, faults.ToString());
    }

    [Fact]
    public void What_is_pushed_while_the_link_is_cut_comes_with_the_next_one()
    {
        Enter();
        Server.CutLink();
        // Changed only after the cut, so the push can't come over the old link.
        Server.Change(Accounts.VETERAN, new { economyInfo = new { hardCurrency = 5000 } });
        WaitUntil(() => Diamonds == 5000);
    }

    [Fact]
    public void A_server_that_was_only_slow_is_not_asked_again()
    {
        const string CLAIM = "CLAIM_SEASON_REWARD";
        account = Accounts.VETERAN;
        Enter();
        Server.Delay(CLAIM, seconds: 1);
        Open<SeasonRewardsViewController>().view.claimButton.Submit();
        Settle(Mishap.LOST);
        Assert.NotNull(Alert);

        // Waits until the server has done the delayed claim. A season without a reward in hard
        // currency counts as settled, as it needs no claim. Only then does the player retry, and
        // the client must see from the record that nothing is left to send.
        WaitUntil(() => Server.Read(account).userSeasons.Values.All(season => season.rewardClaimed || season.hardCurrencyReward == 0));
        Answer(LocKey.RETRY);
        Settle(Mishap.LOST);
        Assert.Equal((1, null), (Server.CountOf(CLAIM), Alert));
        Assert.Empty(RecordDiff.Between(Me, Server.Read(account)));
    }

    [Fact]
    public void Who_no_longer_waits_for_a_chest_gets_it_later()
    {
        Enter();
        LetAnswerBeLate(OPEN_CHEST);
        Menu.Home.OpenFreeChest();
        WaitForAlert(LocKey.ERROR_CONNECTION_FAILED);
        Answer(LocKey.CANCEL);
        // Nothing is shown right after the cancelling, so the chest seen below can only come from
        // what the client learns later.
        Assert.Empty(Shown);

        WaitUntil(() => Shown.Count > 0);
        Assert.Equal(1, Server.CountOf(OPEN_CHEST));
        Assert.Empty(RecordDiff.Between(Me, Server.Read(Accounts.VETERAN)));
    }

    [Fact]
    public void A_guide_that_succeeds_late_takes_its_error_back()
    {
        Enter();
        LetAnswerBeLate(OPEN_CHEST);
        // The guide gets null for a success and otherwise the text of the error. Nobody answers
        // the alert here: it must vanish by itself once the chest turns out to be opened.
        Routine guide = Menu.StartRoutine(MenuGuide.UntilItSucceeds(Menu, done => ChestService.OpenFreeChest(
            (result, _) => done(result == ChestServiceResult.SUCCESS ? null : ResultTexts.Of(result)))));
        WaitForAlert(LocKey.ERROR_CONNECTION_FAILED);

        WaitUntil(() => guide.IsFinished);
        Assert.Equal((1, null), (Server.CountOf(OPEN_CHEST), Alert));
    }

    [Fact]
    public void What_was_refused_because_the_record_was_outdated_is_not_offered_again()
    {
        Enter();
        Server.Give(Accounts.VETERAN, new { softReward = 5 });   // another device gets it, so nothing is pushed
        Server.Refuse("CLAIM_SEASON_REWARD", UserModuleResult.UNKNOWN_ERROR);
        Open<SeasonRewardsViewController>().view.claimButton.Submit();
        WaitForAlert(LocKey.ERROR_UNKNOWN_ERROR);
        // OK alone, without RETRY: the claim was based on an outdated record, so sending it again
        // makes no sense.
        Assert.Equal([Localization.Say(LocKey.OK)], Scenes.FindFirst<AlertView>()!.SceneObject.GetAllBelow<EmberButton>().Select(button => button.Text));
    }

    [Fact]
    public void An_invitation_to_the_last_cup_is_not_taken_for_one_to_this_cup()
    {
        Enter();
        // The old invitation names the same cup and the same friend, and differs only in its
        // series, for example 6 while the current one is 7. A client that ignored the series would
        // take the refused invitation for done and show no error.
        int last = GameData.gameEventsMap[GameEventType.ELIMINATION_2V2].currentSerie - 1;
        var old = new UserGameEventInvitation
        {
            id = "old", userId = Me.accountInfo.userId, gameEventType = GameEventType.ELIMINATION_2V2, serie = last, invitedUserIds = [ROBIN],
            states = [GameEventInvitationState.REJECTED],
        };
        Server.Change(Accounts.VETERAN, new
        {
            userGameEventInvitations = new Dictionary<GameEventType, object> { [old.gameEventType] = new Dictionary<int, object> { [last] = new { old } } },
        });
        // The client must know the old invitation before the new one is refused, or there would be
        // nothing to confuse.
        Refetch();
        Server.Refuse("INVITE_TO_GAME_EVENT", GameEventModuleResult.JOIN_ALREADY_CLOSED);
        OpenTeam().Invite([ROBIN]);
        WaitForAnswer();
        Assert.Equal(Localization.Say(LocKey.JOIN_ALREADY_CLOSED), Alert);
    }

    [Fact]
    public void The_clan_is_fetched_again_if_it_may_have_changed_since_the_last_question()
    {
        Enter();
        WaitUntil(() => InformationController.Instance.ClanInfo is not null);
        int before = Server.CountOf(CLAN_RECORD);
        Server.HoldAnswer(CLAN_RECORD, seconds: 0.5);
        RecordFetcher.Instance.FetchClan();
        WaitUntil(() => Server.CountOf(CLAN_RECORD) == before + 1);
        // Asked while the first answer is still held. That answer may be older than this call, so
        // it can't serve both, and a second request must follow.
        RecordFetcher.Instance.FetchClan();
        WaitUntil(() => Server.CountOf(CLAN_RECORD) == before + 2);
    }

    /// <summary>
    /// The clan is requested before the card is given. In the first case its record arrives after
    /// 0.5 seconds, before the answer to the gift; in the second it arrives after 1.5 seconds, when
    /// the gift is already confirmed. Neither may undo the gift.
    /// </summary>
    [Theory]
    [InlineData(0.5, 1.5)]
    [InlineData(1.5, 0)]
    public void A_card_stays_given_if_an_older_clan_arrives(double clanAfter, double answerAfter)
    {
        const string GIVE = "/api/clan/donateCard";
        Enter();
        ClanTradesViewController trades = ClanPage<ClanTradesViewController>(ClanTab.TRADES);
        int before = Server.CountOf(CLAN_RECORD);
        Server.HoldAnswer(CLAN_RECORD, clanAfter);
        Server.HoldAnswer(GIVE, answerAfter);
        RecordFetcher.Instance.FetchClan();
        // The question must have reached the server before the card is given, so that the clan it
        // answers with is the older one.
        WaitUntil(() => Server.CountOf(CLAN_RECORD) > before);
        trades.DonateCard(FindCardRequest(), 1);
        WaitForAnswer();
        WaitUntil(() => !RequestManager.Instance.IsAwaitingAnswer);
        Assert.Equal(1, Server.CountOf(GIVE));
        Assert.Empty(RecordDiff.Between(Describe(InformationController.Instance.ClanInfo), Describe(FetchClan())));
    }

    [Fact]
    public void What_cannot_be_fetched_is_asked_for_less_and_less_often()
    {
        Enter();
        WaitUntil(() => InformationController.Instance.ClanInfo is not null);
        for (int attempt = 0; attempt < 4; attempt++)
            Server.Refuse(CLAN_RECORD, ClanServiceResult.NOT_IN_CLAN);
        int before = Server.CountOf(CLAN_RECORD);
        float start = GameTime.Now;
        RecordFetcher.Instance.FetchClan();
        WaitUntil(() => Server.CountOf(CLAN_RECORD) >= before + 5);
        // Four refusals lead to five requests with four pauses between them, each twice as long as
        // the last: 0.5 + 1 + 2 + 4 = 7.5 seconds at least. There is no upper limit, since a
        // slower client breaks no rule.
        Assert.InRange(GameTime.Now - start, 0.5 + 1 + 2 + 4, double.MaxValue);
    }

    [Fact]
    public void Nothing_is_paid_again_before_the_record_shows_that_it_was_not_paid()
    {
        const string BUY = "BUY_VIRTUAL_CURRENCY_PRODUCT";
        Enter();
        SetBalance(coins: 0, diamonds: 5000);
        ShopVirtualCoinsItem pack = Tiles<ShopVirtualCoinsItem>(OpenTab<ShopResourcesSectionViewController>(ShopTab.RESOURCES))[0];
        Server.LoseAnswer(BUY);
        // While the record can't be read, the client can't know whether the pack was paid for.
        for (int attempt = 0; attempt < 3; attempt++)
            Server.Lose("GET_INITIAL_DATA");
        pack.ButtonClick_Buy();
        Confirm();
        LetsAnswersBeLate = true;
        WaitForAlert(LocKey.ERROR_CONNECTION_FAILED);
        Answer(LocKey.RETRY);
        WaitUntil(() => Alert is null);
        // Ends at a new alert or at the coins. The retry must bring the alert again, because the
        // client may not pay a second time before it has seen the record.
        WaitUntil(() => Alert is not null || Coins > 0);
        Assert.Equal((Localization.Say(LocKey.ERROR_CONNECTION_FAILED), 1), (Alert, Server.CountOf(BUY)));

        // Once a record gets through, it shows the purchase, and the alert goes away without an
        // answer or a second payment.
        WaitUntil(() => Alert is null);
        Assert.Equal(1, Server.CountOf(BUY));
        Assert.Empty(RecordDiff.Between(Me, Server.Read(Accounts.VETERAN)));
    }

    [Fact]
    public void Who_opens_a_chest_at_the_second_attempt_sees_it_once()
    {
        Enter();
        Server.Lose(OPEN_CHEST);
        Menu.Home.OpenFreeChest();
        WaitForAlert(LocKey.ERROR_CONNECTION_FAILED);
        Answer(LocKey.CANCEL);
        Menu.Home.OpenFreeChest();
        WaitUntil(() => Shown.Count > 0);

        // Twenty more seconds and a fresh record give a second showing time to appear. The count
        // is 2 because the server also counts the request that was lost.
        float later = GameTime.Now + 20;
        WaitUntil(() => GameTime.Now > later);
        Refetch();
        Assert.Equal((2, 1), (Server.CountOf(OPEN_CHEST), Shown.Count));
    }

    [Fact]
    public void A_refusal_soon_says_why_even_if_the_record_does_not_come()
    {
        const string RECORD = "GET_INITIAL_DATA";
        Enter();
        int before = Server.CountOf(RECORD);
        Server.Lose(RECORD);
        Server.Refuse("/api/chest/openFreeChest", ChestServiceResult.CHEST_IN_COOLDOWN);
        Menu.Home.OpenFreeChest();
        // The record must have been asked for before time may run on, so that the three seconds
        // measure the wait for the lost record.
        WaitUntil(() => Server.CountOf(RECORD) > before);

        LetsAnswersBeLate = true;
        float start = GameTime.Now;
        WaitForAlert(ResultTexts.Of(ChestServiceResult.CHEST_IN_COOLDOWN));
        Assert.InRange(GameTime.Now - start, 0, 3);
    }

    /// <summary>
    /// Performs one deed under one mishap. The client may end with the expected alert or none, the
    /// server must have counted exactly the expected requests, and the records of player and clan
    /// must agree on both sides.
    /// </summary>
    private void Try(Deed deed, Mishap mishap)
    {
        if (deed.Given is not null)
        {
            // Noted before the change, so that a push that arrives at once isn't missed. The deed
            // must not start until the client has read what was given.
            int reading = InformationController.Instance.TimesRead;
            Server.Change(account, deed.Given);
            WaitUntil(() => InformationController.Instance.TimesRead > reading);
        }

        int before = Server.CountOf(deed.Request);
        // Deeds whose result is uncertain go the other way, because the client offers no second
        // attempt for them.
        if ((mishap is Mishap.LOST or Mishap.RETRIED) && !deed.IsUncertain)
        {
            // The first request never arrives. So the second one must be sent, and no third.
            Server.Lose(deed.Request);
            deed.Do();
            Settle(mishap);
            // The request never arrived, so the client has to report an error. Without an alert it
            // wrongly believes that the deed is done.
            if (Alert is null)
                throw new InvalidOperationException("taken for done");

            // The lost request counts too. If 3 were counted before, the lost one makes 4 and the
            // retry 5, which is the before + 1 checked below.
            before++;
            // Now the server does the deed but its answer is lost, so the client must learn of the
            // success from the record, without a third request.
            if (mishap == Mishap.LOST)
                Server.LoseAnswer(deed.Request);
            Answer(LocKey.RETRY);
        }
        else
        {
            Order(deed.Request, mishap);
            deed.Do();
        }

        Settle(mishap);
        // An uncertain deed ends in a connection error, except when only a push overtakes its
        // answer, since the answer then still arrives. For other deeds a null Success means that
        // no alert may be left.
        LocKey? expected = deed.IsUncertain && mishap != Mishap.OVERTAKEN ? LocKey.ERROR_CONNECTION_FAILED : deed.Success;
        Assert.Equal((expected is { } text ? Localization.Say(text) : null, before + 1), (Alert, Server.CountOf(deed.Request)));
        if (mishap == Mishap.DONE_ELSEWHERE)
            Refetch();   // some things can be done twice
        Assert.Empty(RecordDiff.Between(Me, Server.Read(account)));
        Assert.Empty(RecordDiff.Between(Describe(InformationController.Instance.ClanInfo), Describe(FetchClan())));
    }

    // The record can't be read at first either, or it would show at once what the server has done.
    private void LetAnswerBeLate(string request)
    {
        LetsAnswersBeLate = true;
        Server.LoseAnswer(request);
        for (int attempt = 0; attempt < 3; attempt++)
            Server.Lose("GET_INITIAL_DATA");
    }

    /// <summary>
    /// Returns only when a fresh record has arrived, so what follows can rely on it.
    /// </summary>
    private void Refetch()
    {
        bool isFetched = false;
        RecordFetcher.Instance.Fetch(() => isFetched = true);
        WaitUntil(() => isFetched);
    }

    /// <summary>
    /// Asks the server only if the player is in a clan and the client has a record of it. Otherwise
    /// the result is null, which Describe passes on as null.
    /// </summary>
    private ClanInfo? FetchClan() => Me.userClan.clanId.Value is { } id && InformationController.Instance.ClanInfo is not null
        ? Ask<ClanServiceResult, ClanInfo?>(done => ClanService.GetClan(id, done)).Item2
        : null;

    // The order of the lists doesn't matter, and of the members only their roles do.
    private static object? Describe(ClanInfo? clan) => clan is null ? null : new
    {
        clan.clan.name,
        members = clan.members.ToDictionary(member => member.accountInfo.userId, member => member.userClan.role),
        requests = clan.requests.ToDictionary(request => request.userId, request => request.type),
        cards = clan.cardRequests.ToDictionary(request => request.id, request => request.donatedAmount),
    };

    /// <summary>
    /// Arranges the mishap for the next request of this kind, so it must come before the deed. LOST
    /// and RETRIED get here only for uncertain deeds, and DONE_ELSEWHERE is the last branch.
    /// </summary>
    private void Order(string request, Mishap mishap)
    {
        if (mishap is Mishap.LOST or Mishap.RETRIED)
            Server.LoseAnswer(request);
        else if (mishap == Mishap.LINK_CUT)
            Server.CutLinkAt(request);
        else if (mishap == Mishap.OVERTAKEN)
            Server.Overtake(request);
        else
            Server.Repeat(request);
    }

    /// <summary>Confirms every question, and waits until no request is on its way or an error is shown.</summary>
    private void Settle(Mishap mishap)
    {
        LetsAnswersBeLate = mishap is Mishap.LOST or Mishap.RETRIED;   // the client notices a lost answer by a time-out
        // Ends after 15 rounds in which nothing was awaited; a spinner or an open answer starts
        // the count again. Questions are tried before alerts, so a question is confirmed while an
        // error ends the loop and stays for the caller to check.
        for (int quiet = 0; quiet < 15; quiet++)
        {
            if (FindYes() is { } yes)
                yes.Submit();
            else if (Alert is not null)
                break;
            else if (SpinnerViewController.Instance.IsOpen || WebSocketManager.Instance.IsAwaitingAnswer)
                quiet = 0;
            Thread.Sleep(1);
            // While an answer is awaited, game time stands still, so a slow test machine can't
            // cause a time-out. It runs on only if answers are meant to be late.
            Stage.Step(2, WebSocketManager.Instance.IsAwaitingAnswer && !LetsAnswersBeLate ? 0 : 1.0 / 30);
        }

        LetsAnswersBeLate = false;
    }

    /// <summary>
    /// Finds the button that agrees to an open question, the price dialog first. Dialogs that are
    /// already leaving are ignored, or they would be confirmed twice.
    /// </summary>
    private static EmberButton? FindYes()
    {
        if (Screens.Get<PurchaseConfirmationViewController>() is var price && price.IsOpen() && !price.view.IsLeaving)
            return price.view.acceptButton;
        if (Scenes.FindFirst<AlertView>() is not { IsLeaving: false } alert)
            return null;

        List<EmberButton> buttons = alert.SceneObject.GetAllBelow<EmberButton>();
        // An alert with one button only informs, so its OK isn't pressed. One with RETRY and
        // CANCEL has neither YES nor OK, gives null too, and so counts as an error.
        return buttons.Count < 2 ? null
            : buttons.Find(button => button.Text == Localization.Say(LocKey.YES) || button.Text == Localization.Say(LocKey.OK));
    }

    private void Leave()
    {
        AlertViewController.Instance.Close();
        // Closes the modal screens from the top down until something else is in front. The limit
        // of 8 keeps a screen that won't close from holding up the test for ever.
        for (int closed = 0; closed < 8 && UIFocusController.Instance.GetLastNavigatable() is UIModalViewController modal; closed++)
        {
            modal.Close();
            Stage.StepSeconds(0.4);
        }
    }
}
