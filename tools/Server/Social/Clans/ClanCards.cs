/*
 * Keeps one list of card requests for the whole world and moves cards between clan members. Ask
 * posts a request, Donate fills it from the giver's stock, and both a donation and the later gift
 * of a made-up member end in Deliver. RequestsOf is more than a query: it drops expired requests
 * and invents new ones for made-up members, so describing a clan changes the list. Entries leave
 * the list in DropExpired, which the reading and asking paths call first.
 */
namespace EmberAndOath.Server;

/// <summary>Members' requests for cards, and donations to them. A request is listed until its time is up, even after it was filled.</summary>
public sealed class ClanCards : Area
{
    private const int COINS_FOR_A_CARD = 5, MADE_UP_REQUESTS = 5;

    private List<UserClanCardRequest> Requests => World.Part<ClanCardRequests>().all;
    private long Duration => Time.Seconds(GameData.clanCardRequestDurationInSeconds);

    /// <summary>All requests in the clan. Some made-up members always have one.</summary>
    public List<UserClanCardRequest> RequestsOf(Clan clan)
    {
        // Must come first: a member whose request has expired would otherwise count as still
        // having one, and would not be given another.
        DropExpired();
        List<User> madeUp = [.. World.MembersOf(clan).Where(member => member.isMadeUp)];
        List<User> withoutRequest = madeUp.FindAll(member => !Requests.Exists(request => request.userId == member.Id));
        int requests = madeUp.Count - withoutRequest.Count;
        // Tops up to five. With two made-up members already asking, three more are picked, or
        // fewer if the clan has too few.
        foreach (User member in Chance.PickSome(withoutRequest, MADE_UP_REQUESTS - requests))
        {
            CardType card = Chance.Pick([.. member.Cards.Keys]);
            // Dated back by less than half the duration, so the requests look spread out and none
            // is expired at birth.
            UserClanCardRequest request = Post(member, card, AmountFor(member, card), Now - Chance.NextInt64(Duration / 2));
            // Set directly and not through Deliver, so no cards change hands for this invented
            // progress.
            request.donatedAmount = Chance.Between(0, request.requestedAmount);
        }

        return Requests.FindAll(request => request.clanId == clan.id);
    }

    [Handles("/api/clan/createClanCardRequest")]
    private Reply Ask(User user, CardType cardType, int requestedAmount)
    {
        Clan clan = Get<Clans>().Of(user);
        DropExpired();
        Require(user.Cards.ContainsKey(cardType), Result.CARD_NOT_OWNED);
        // The client sends the amount, but it has to equal the one computed here from the card and
        // its level.
        Require(requestedAmount == AmountFor(user, cardType));
        Require(!Requests.Exists(request => request.userId == user.Id && request.clanId == clan.id), Result.CARD_REQUEST_ALREADY_EXISTS);
        // Clans carries lastRequestDate over when a player leaves or joins, so changing clans does
        // not shorten the wait.
        Require(Now >= user.info.userClan.lastRequestDate + Duration, Result.CARD_REQUEST_IN_COOLDOWN);

        UserClanCardRequest request = Post(user, cardType, requestedAmount, Now);
        if (World.MembersOf(clan).FirstOrDefault(member => member.isMadeUp) is { } giver)
        {
            InAMoment(() =>
            {
                // Other members may have given in the meantime, or the time may be up. What is
                // still missing is therefore worked out now and not when the request was posted.
                if (IsOpen(request))
                    Deliver(request, giver, request.requestedAmount - request.donatedAmount);
            });
        }

        return Reply.Plain(request);
    }

    [Handles("/api/clan/donateCard")]
    private Reply Donate(User user, string clanCardRequestId, int amount)
    {
        Clan clan = Get<Clans>().Of(user);
        UserClanCardRequest? request = Requests.Find(request => request.id == clanCardRequestId && request.clanId == clan.id);
        Require(request != null && IsOpen(request), Result.CARD_REQUEST_CLOSED);
        Require(amount > 0 && request.userId != user.Id);
        Require(user.Cards.TryGetValue(request.cardType, out CardInfo? card), Result.CARD_NOT_OWNED);
        // Strictly greater, so one card stays with the giver: out of 5 cards, 4 can be given.
        Require(card.quantity > amount, Result.NOT_ENOUGH_CARDS);

        // Somebody else may have given since the page was opened.
        int given = Math.Min(amount, request.requestedAmount - request.donatedAmount);
        // For a request of 10 with 8 donated, an offer of 5 gives 2 cards and earns 10 coins.
        // IsOpen has ensured that at least one is missing.
        card.quantity -= given;
        user.Economy.softCurrency += given * COINS_FOR_A_CARD;
        Deliver(request, user, given);
        return Reply.Packed(user.info);
    }

    private void DropExpired() => Requests.RemoveAll(request => Now >= request.creationDate + Duration);

    /// <summary>
    /// A requester who has left the clan can't receive cards any more, though the entry stays
    /// listed until it expires.
    /// </summary>
    private bool IsOpen(UserClanCardRequest request) =>
        Now < request.creationDate + Duration && request.donatedAmount < request.requestedAmount
        && World.FindUser(request.userId)?.ClanId == request.clanId;

    /// <summary>
    /// The user must be in a clan. The date also starts the user's wait for the next request.
    /// </summary>
    private UserClanCardRequest Post(User user, CardType card, int amount, long date)
    {
        var request = new UserClanCardRequest
        {
            id = World.NextTextId(), userId = user.Id, clanId = user.ClanId!, cardType = card, requestedAmount = amount, creationDate = date,
        };
        Requests.Add(request);
        user.info.userClan.lastRequestDate = date;
        user.info.userClan.requestedCards += amount;
        return request;
    }

    /// <summary>
    /// The receiver must own the card type already, as the lookup would throw otherwise. Ask checks
    /// this, and invented requests pick from the cards the member owns.
    /// </summary>
    private void Deliver(UserClanCardRequest request, User giver, int amount)
    {
        User receiver = World.GetUser(request.userId);
        request.donatedAmount += amount;
        giver.info.userClan.donatedCards += amount;
        receiver.Cards[request.cardType].quantity += amount;
        Push.UserInfo(receiver);
    }

    private int AmountFor(User user, CardType card)
    {
        int[] amounts = GameData.Get(card).MaxLevel switch
        {
            4 => GameData.clanCardRequestAmount3Upgrades,
            8 => GameData.clanCardRequestAmount7Upgrades,
            _ => GameData.clanCardRequestAmount5Upgrades,
        };
        // Level 1 takes the first amount. Levels beyond the table take its last one: with 3
        // amounts, level 5 reads index 2.
        return amounts[Math.Min(user.Cards[card].level, amounts.Length) - 1];
    }

    private sealed class ClanCardRequests
    {
        public List<UserClanCardRequest> all = [];
    }
}
