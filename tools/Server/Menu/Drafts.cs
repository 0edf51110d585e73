/*
 * Begin turns queue tickets into a draft with filled seats and starts a timer for the vote.
 * CloseVote then cancels the draft, or fixes the map and starts a second timer, after which
 * StartMatch hands the rules to Matches under the id that the draft already had. Until then the
 * draft stays in one shared list, where requests look it up through DraftOf. A real player who
 * leaves ends it for all.
 */
namespace EmberAndOath.Server;

/// <summary>Between queue and match: seats the players, holds the vote for a map, and lets them change their decks.</summary>
public sealed class Drafts : Area
{
    private const int OFFERED_MAPS = 3;

    /// <summary>Computer players take the names and decks of so many made-up players at most, with the most similar numbers of trophies.</summary>
    private const int NEAREST = 20;

    private static readonly MapType[] MAPS =
    [
        MapType.CLASSIC_WORLD, MapType.EUROPEAN_THEATER, MapType.OPERATION_OVERLORD, MapType.STALINGRAD, MapType.BATTLE_OF_THE_BULGE,
        MapType.LARGE_WORLD, MapType.PACIFIC_THEATER,
    ];

    private readonly List<Draft> drafts = [];

    public bool IsRunning(long matchId) => drafts.Exists(draft => draft.MatchId == matchId);

    /// <param name="teams">One list for each team of the rules. Computer players get the seats that are left.</param>
    public void Begin(GameSettings rules, List<List<QueueTicket>> teams)
    {
        List<QueueTicket> tickets = [.. teams.SelectMany(team => team)];
        rules.slotInfos = Seat(teams, rules.teamPlayerAmount);
        var draft = new Draft(World.NextId(), rules, tickets, Chance.PickSome(MAPS, OFFERED_MAPS));
        drafts.Add(draft);
        // Kept so that Cancel can stop it; otherwise CloseVote would still run for a draft that is
        // gone.
        draft.NextStep = Later(GameData.draftMapVoteTimeInSeconds, () => CloseVote(draft));
        Push.To(draft.Users, "START_DRAFT", new { matchId = draft.MatchId, gameSettings = rules, mapTypes = draft.Maps });
    }

    [Handles("MATCH_CONFIRM")]
    private void Confirm(User user, long matchId) => DraftOf(user, matchId).Confirmed.Add(user);

    [Handles("MAP_VOTE")]
    private void Vote(User user, long matchId, MapType mapType)
    {
        Draft draft = DraftOf(user, matchId);
        // Votes count only until CloseVote has set the map, and only for an offered map. A second
        // vote replaces the user's first.
        Require(draft.ChosenMap == null && draft.Maps.Contains(mapType));
        draft.Votes[user] = mapType;
        Announce(draft);
    }

    /// <summary>The levels of the cards are taken from the user's record.</summary>
    [Handles("CHANGE_MATCH_DECK")]
    private void ChangeDeck(User user, long matchId, List<CardType> deck) =>
        Seating.Deal(DraftOf(user, matchId).Settings.GetUserSlot(user.Id)!, user, deck);

    /// <summary>
    /// FindAll makes a list of its own, so Cancel can remove from drafts during the loop. Made-up
    /// players do not end a draft by leaving.
    /// </summary>
    public override void Leave(User user) =>
        drafts.FindAll(draft => !user.isMadeUp && draft.Users.Contains(user)).ForEach(draft => Cancel(draft, user));

    public override void Forget(User user) => Leave(user);

    private Draft DraftOf(User user, long matchId) =>
        drafts.Find(draft => draft.MatchId == matchId && draft.Users.Contains(user)) ?? throw new Refusal(Result.NOT_IN_DRAFT);

    // Users are seated first, so that they get the colours that they have chosen. Computer players get plain ones, which keep the map
    // easy to read.
    private SlotInfo[] Seat(List<List<QueueTicket>> teams, int teamSize)
    {
        List<SlotInfo> slots = [];
        foreach ((int teamId, List<QueueTicket> team) in teams.Index())
            team.ForEach(ticket => slots.Add(Get<Seating>().SlotFor(ticket.User, teamId, slots, ticket.Deck)));

        // Needs a ticket in the first team, because its first user sets the trophies that computer
        // players are compared with.
        int points = teams[0][0].User.Stats.points;
        IEnumerable<User> strangers = World.MadeUpUsers.Where(user => !slots.Exists(slot => slot.userId == user.Id));
        Queue<User> computers = new(Chance.PickSome(strangers.OrderBy(user => Math.Abs(user.Stats.points - points)).Take(NEAREST), NEAREST));
        foreach ((int teamId, List<QueueTicket> team) in teams.Index())
        {
            for (int taken = team.Count; taken < teamSize; taken++)
            {
                SlotInfo slot = Get<Seating>().SlotFor(computers.Dequeue(), teamId, slots);
                slot.slotState = SlotState.CPU;
                // Replaces the made-up account's colour. The slot is not in the list yet, so its
                // former colour does not count as taken.
                slot.colorType = Seating.FreeColor(slots);
                slots.Add(slot);
            }
        }

        // The sort is stable, so users stay ahead of computer players in their team: seats added
        // for teams 0, 1, 0, 1 come out as 0, 0, 1, 1.
        return [.. slots.OrderBy(slot => slot.teamId)];
    }

    private void Announce(Draft draft) => Push.To(draft.Users, "UPDATE_DRAFT", new
    {
        matchId = draft.MatchId, chosenMapType = draft.ChosenMap,
        mapVotes = draft.Maps.ToDictionary(map => map, map => draft.VotersFor(map).Select(user => new { userId = user.Id, vip = user.IsVip })),
    });

    private void CloseVote(Draft draft)
    {
        if (draft.Users.Exists(user => !user.isMadeUp && !draft.Confirmed.Contains(user)))
        {
            Cancel(draft, null);
            return;
        }

        // MaxBy keeps the first map of the highest weight, so the order from PickSome settles
        // ties, also when nobody has voted. One VIP vote weighs 2, as much as two others.
        MapType map = Chance.PickSome(draft.Maps, OFFERED_MAPS).MaxBy(draft.WeightOf);
        draft.ChosenMap = map;
        draft.Settings.mapType = map;
        draft.NextStep = Later(GameData.draftChooseDeckTimeInSeconds, () => StartMatch(draft));
        Announce(draft);
    }

    private void StartMatch(Draft draft)
    {
        drafts.Remove(draft);
        // Raised only now, because each change of deck deals the cards at the user's own levels
        // again.
        if (draft.Queue == QueueType.MAX_CARDS_EVENT)
        {
            foreach (SlotInfo slot in draft.Settings.slotInfos)
                slot.cardLevels = slot.cards.ConvertAll(card => GameData.Get(card).MaxLevel);
        }

        Get<Matches>().Begin(draft.MatchId, draft.Settings, draft.Queue, draft.EliminationMatchId);
    }

    /// <summary>
    /// Tells all but the one who left; null tells everybody. The tickets were taken out of the
    /// queue before the draft began, so players have to join again.
    /// </summary>
    private void Cancel(Draft draft, User? gone)
    {
        drafts.Remove(draft);
        draft.NextStep?.Dispose();
        Push.To(draft.Users.Where(user => user != gone), "MATCH_CANCELED", new { matchId = draft.MatchId });
    }
}
