/*
 * Lets the player ask for a card and give copies to other members. RequestCard opens the picker,
 * whose choice arrives in CardSelected; a row's donation passes through DonateCard to Donate.
 * Successful answers are written into OwnClan.Info, from which ShowRecords fills the view. The
 * field asked outlives a closing of the page, so that FetchClanAfterGift can notice gifts by
 * comparing numbers of copies.
 */
namespace EmberAndOath.Client;

/// <summary>Members ask for copies of a card here, and give copies to others.</summary>
public sealed class ClanTradesViewController() : UIViewController<ClanTradesView>(ClanTradesLayout.Build)
{
    // The card that the player has asked for, and how many copies he had. Gifts also come while this page is closed.
    private (CardType? Card, int Copies) asked;

    private static UserInfo User => InformationController.Instance.UserInfo;

    public override void Open()
    {
        base.Open();
        view.cardRequestsPool.ScrollToStart();
        ShowRecords();
        // Compares once right away, because gifts that came while the page was closed may cause no
        // further change of records.
        FetchClanAfterGift();
        WhileOpen.Listen(InformationController.Instance.OnRecordsChanged, FetchClanAfterGift);
    }

    public void RequestCard()
    {
        // Tests the same condition that greys the button in UpdateUI, and answers with a message
        // instead of an empty picker.
        List<KeyValuePair<CardType, CardInfo>> candidates = User.GetNonMaxedCards();
        if (candidates.Count == 0)
        {
            AlertViewController.Instance.Tell(LocKey.CARD_REQUEST_ALL_MAXED);
            return;
        }

        CardPickerViewController picker = Screens.Get<CardPickerViewController>();
        picker.OnSelectCard.SetListener(CardSelected);
        picker.Show(candidates.Select(card => (card.Key, (CardInfo?)card.Value)), this);
    }

    /// <summary>
    /// The amount asked for depends on the level of the player's card. The lookup throws for a card
    /// that isn't in the deck, so pass only cards that are.
    /// </summary>
    public void CardSelected(CardType cardType) => CallServer(call => ClanService.CreateClanCardRequest(
        cardType, cardType.GetClanCardRequestAmount(User.newDeckInfo.cards[cardType].level), (result, request) =>
        {
            if (!call.Succeeded(result))
                return;

            OwnClan.Info.cardRequests.Add(request!);
            Sound(call, SFX.CARD_DECK_ADD);
        }));

    /// <summary>
    /// A card that the player doesn't have is treated like one with too few copies, and nothing is
    /// sent.
    /// </summary>
    public void DonateCard(UserClanCardRequest cardRequest, int amount)
    {
        if (User.newDeckInfo.cards.GetValueOrDefault(cardRequest.cardType) is { } card && card.CanGive(amount))
            Donate(cardRequest, amount);
        else
            AlertViewController.Instance.Tell(LocKey.CARD_REQUEST_NOT_ENOUGH_CARDS);
    }

    public void ShowCardRequestInfo() => Present<CardRequestInfoViewController>();

    protected override void ShowRecords() => view.UpdateUI(OwnClan.Info, User);

    protected override void Connect()
    {
        view.requestButton.onClick += RequestCard;
        view.infoButton.onClick += ShowCardRequestInfo;
        // Rows are reused, so the handler is attached when a row is made. Attaching it at each
        // showing would make one press donate several times.
        view.cardRequestsPool.OnNewItem += item => item.OnDonateCard += DonateCard;
    }

    // The server adds a gift to the player's record. The clan's, which says how many cards are still missing, has to be fetched.
    private void FetchClanAfterGift()
    {
        // Null if the player has no request; copies is then 0 and nothing is fetched.
        CardType? card = OwnClan.Info.cardRequests.Find(request => request.userId == User.accountInfo.userId)?.cardType;
        int copies = card is null ? 0 : User.newDeckInfo.cards.GetValueOrDefault(card.Value)?.quantity ?? 0;
        // With asked at (MEDIC, 12) and 14 copies now, the clan is fetched. A different card is
        // only remembered, as its number of copies can't be compared with the old one.
        if (card == asked.Card && copies > asked.Copies)
            RecordFetcher.Instance.FetchClan();
        // Set after the comparison, so the same gift doesn't count again at the next change of
        // records.
        asked = (card, copies);
    }

    private void Donate(UserClanCardRequest cardRequest, int amount) => CallServer(call =>
        ClanService.DonateCard(cardRequest.id, amount, (result, userJson) =>
        {
            UserClanCardRequest? now = OwnClan.Info.cardRequests.Find(each => each.id == cardRequest.id);   // the clan may have been read again
            // Raising the donated amount to the requested one makes the local request complete
            // without another fetch.
            if (result == ClanServiceResult.CARD_REQUEST_CLOSED)   // others have given all copies meanwhile
            {
                call.End();
                now?.donatedAmount = now.requestedAmount;
            }
            else if (call.Succeeded(result))
            {
                // The answer brings the player's own record only, so the amounts in the clan's
                // record are raised by hand below.
                InformationController.Instance.SetUserInfo(userJson);
                now?.donatedAmount += amount;
                OwnClan.FindMember(User.accountInfo.userId)?.userClan.donatedCards += amount;
                Sound(call, SFX.CARD_INCREMENT);
            }
        }));

    private static void Sound(ServerCall call, SFX sound)
    {
        if (call.IsWanted)
            SoundController.Instance.PlayClip(sound);
    }
}
