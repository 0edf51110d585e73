/*
 * Plays the clan's card requests on the trades tab, from asking and donating to closing and
 * running out. The tests that donate take an open request from FindOpenRequest, arrange the
 * player's stock of that card and call DonateCard on the row. That stock exists twice, in the
 * client's records (Me) and in the account on the server, and a test has to set the one its step
 * depends on. Time passes only by AdvanceClock, after which the page is watched or opened again.
 */
using static EmberAndOath.Rules.LocKey;

namespace EmberAndOath.Client.Tests;

public sealed class ClanCardsTests : ClanTest
{
    /// <summary>
    /// Checks both sides of the limit. If 4 cards are missing, a player with 4 may give none,
    /// because the last copy would go. With 5 he offers 10, but 4 are taken and 1 stays.
    /// </summary>
    [Fact]
    public void A_gift_is_no_larger_than_what_is_missing_and_never_the_last_copy()
    {
        (ClanCardRequestItem row, CardType card, int missing) = FindOpenRequest();
        int donated = OwnClan.FindMember(Me.accountInfo.userId)!.userClan.donatedCards;

        Me.newDeckInfo.cards[card].quantity = missing;
        row.DonateCard(10);
        Confirm(CARD_REQUEST_NOT_ENOUGH_CARDS, OK);
        AssertGreyed(true);

        Me.newDeckInfo.cards[card].quantity = missing + 1;
        AssertGreyed(false);
        var cards = new Dictionary<string, object> { [$"{card}"] = new { quantity = missing + 1 } };
        // So far only the client's record was altered. The server's account gets the same quantity
        // before the donation is sent to it.
        Server.Change(Accounts.VETERAN, new { newDeckInfo = new { cards } });
        row.DonateCard(10);
        WaitForAnswer();

        Assert.True(row.cardRequest.IsComplete());
        Assert.Equal(1, Me.newDeckInfo.cards[card].quantity);
        Assert.Equal(donated + missing, OwnClan.FindMember(Me.accountInfo.userId)!.userClan.donatedCards);

        void AssertGreyed(bool isGreyed)
        {
            // The quantity was written straight into the record, so the change is announced by
            // hand before the button is expected to follow.
            InformationController.Instance.NoteChange();
            WaitUntil(() => row.donate10Button.IsGreyed == isGreyed);
        }
    }

    [Fact]
    public void A_tab_that_is_chosen_shows_what_others_have_done_meanwhile()
    {
        (_, _, int missing) = FindOpenRequest();
        OwnClan.Info.cardRequests.Clear();   // as if it had come since the page was opened
        Stage.Press(ClanScreen.view.tabs.Tabs[(int)ClanTab.MEMBERS]);
        WaitForAnswer();
        Stage.Press(ClanScreen.view.tabs.Tabs[(int)ClanTab.TRADES]);

        // The client's list was emptied above, so the request can only be back because choosing
        // the tab fetched the clan again.
        WaitUntil(() => OwnClan.Info.cardRequests.Exists(request => request.requestedAmount - request.donatedAmount == missing));
    }

    [Fact]
    public void Whoever_has_asked_for_cards_sees_them_arrive()
    {
        ArriveAsMember();
        ClanTradesViewController page = OpenTab<ClanTradesViewController>(ClanTab.TRADES);
        page.CardSelected(CardType.AIR_RAID);
        Stage.Read(YOUR_CARD_REQUEST);

        Server.AdvanceClock(TimeSpan.FromSeconds(10));   // a made-up member gives them
        WaitUntil(() => page.view.userCardRequestCardIcon.IsPicked);
    }

    [Fact]
    public void A_request_that_was_closed_meanwhile_shows_as_complete_without_an_alert()
    {
        (ClanCardRequestItem row, CardType card, _) = FindOpenRequest();
        Server.Change(Accounts.VETERAN, new { newDeckInfo = new { cards = new Dictionary<string, object> { [$"{card}"] = new { quantity = 5 } } } });
        // Waits until the server's change has reached the client, so that the 5 at the end is
        // measured against a known stock.
        WaitUntil(() => Me.newDeckInfo.cards[card].quantity == 5);
        Server.Refuse(API + "donateCard", ClanServiceResult.CARD_REQUEST_CLOSED);

        row.DonateCard(1);
        WaitForAnswer();

        // The refused donation takes no card from the stock, and the row reacts by hiding its
        // button instead of raising an alert.
        Assert.True(Alert is null && !Eyes.IsShown(row.donate1Button));
        Assert.Equal(5, Me.newDeckInfo.cards[card].quantity);
    }

    [Fact]
    public void A_member_can_ask_again_when_the_request_has_run_out()
    {
        ArriveAsMember();
        // The second round is the real check: it finds the section for a new request only if the
        // first request has run out.
        for (int time = 0; time < 2; time++)
        {
            ClanTradesViewController page = OpenTab<ClanTradesViewController>(ClanTab.TRADES);
            Assert.True(page.view.newCardRequestSection.Active);
            page.CardSelected(CardType.AIR_RAID);
            Stage.Read(YOUR_CARD_REQUEST);
            Assert.DoesNotContain(page.view.cardRequestsPool.Items, row => row.cardRequest.userId == Me.accountInfo.userId);

            Server.AdvanceClock(TimeSpan.FromSeconds(GameData.clanCardRequestDurationInSeconds));
            // Opening the page again brings the clan's present state. The first tab must be
            // showing before the next round opens the trades.
            ClanScreen.Reopen();
            Stage.See<ClanInfoView>();
        }
    }

    private (ClanCardRequestItem Row, CardType Card, int Missing) FindOpenRequest()
    {
        ArriveAsMember();
        // Fewer than 10 missing means that DonateCard(10) offers more than is needed, and more
        // than 0 that the request is open. The card must have an entry in the deck because the
        // tests index it directly. First throws if no row fits.
        return OpenTab<ClanTradesViewController>(ClanTab.TRADES).view.cardRequestsPool.Items
            .Select(row => (row, card: row.cardRequest.cardType, missing: row.cardRequest.requestedAmount - row.cardRequest.donatedAmount))
            .First(open => open.missing is > 0 and < 10 && Me.newDeckInfo.cards.ContainsKey(open.card));
    }
}
