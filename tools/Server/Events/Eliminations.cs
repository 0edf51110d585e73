/*
 * Runs the bracket kept in an edition's rounds. Advance draws the lots once joining is over, then
 * looks at each round that has begun and settles its pending pairings by match, by lot or by
 * default. CheckEntry and SidesOf serve real players who want to play their pairing, and
 * MatchEnded brings the result back through the pairing's id. Every result goes through Decide,
 * which places the losers and moves the winners into the next round. Announce stores the match id
 * and tells the event's channel.
 */
using static EmberAndOath.Rules.GameEventEliminationMatchState;

namespace EmberAndOath.Server;

/// <summary>
/// Knockout events, whose rounds begin and end by the clock. Real players must come and play. Matches between made-up teams are
/// decided at random, except for one in each round that is really played, so that there is something to watch.
/// </summary>
public sealed class Eliminations : Area
{
    /// <summary>How long after the time for starting a match a pairing stays open, for players who queued in the last second.</summary>
    private const int MINUTES_FOR_THE_DRAFT = 2;

    private Editions Editions => Get<Editions>();

    public Dictionary<int, List<object>>? Describe(Edition edition) => edition.rounds.Count == 0
        ? null
        : edition.rounds.Index().ToDictionary(round => round.Index, round => round.Item.ConvertAll(pairing => Describe(edition, pairing)));

    public void Advance(GameEvent gameEvent, Edition edition)
    {
        // The first round starts when the time for joining is over.
        long start = gameEvent.series[edition.serie].startDate + Time.Minutes(gameEvent.eliminationJoinDurationInMinutes);
        // An empty list of rounds means that no lots were drawn yet, so this happens once for each
        // edition.
        if (Now >= start && edition.rounds.Count == 0)
            DrawLots(gameEvent, edition);

        long window = Time.Minutes(gameEvent.eliminationStartMatchDurationInMinutes);
        long length = window + Time.Minutes(gameEvent.eliminationWaitForMatchesMaxDurationInMinutes);
        // The condition reads start anew for each round, and the loop's last line moves it on.
        // With a window of 5 minutes and a wait of 10, 20 minutes after the first start covers
        // rounds 0 and 1. Going in order lets a late call catch up: a round past its end is fully
        // decided before the next one is looked at.
        foreach (List<Pairing> round in edition.rounds.TakeWhile(_ => Now >= start))
        {
            foreach (Pairing pairing in round.FindAll(pairing => pairing.IsPending))
                Follow(edition, pairing, start + window, start + length);
            // One match between made-up sides is staged for each round, and only within its
            // window. This must follow the loop above, which has already settled pairings with an
            // empty side, so that StageMatch doesn't pick one.
            if (Now < start + window && !round.Exists(pairing => pairing.matchId != 0 && IsMadeUp(edition, pairing)))
                StageMatch(gameEvent, edition, round);
            start += length;
        }
    }

    /// <summary>Refuses the request unless the user can play this match now.</summary>
    public void CheckEntry(GameEvent gameEvent, User user, string? pairingId)
    {
        // Gives null if no lots are drawn yet, if the id belongs to another round, or if the user
        // isn't in the pairing.
        Pairing? pairing = Editions.Latest(gameEvent).rounds.ElementAtOrDefault(gameEvent.series[^1].eliminationCurrentRound)?
            .Find(each => each.id == pairingId && each.top.Concat(each.bottom).Contains(user.Id));
        Require(pairing != null && gameEvent.state == GameEventState.ELIMINATION_START_MATCH, Result.NO_ELIMINATION_MATCH_FOUND);
        // A match id other than 0 means that a match has begun or was played.
        Require(pairing is { IsPending: true, matchId: 0 }, Result.ELIMINATION_MATCH_ALREADY_HAS_RESULT);
        // Follow reads this later: if no match comes about, a side of which somebody came can win
        // by default.
        pairing.came.Add(user.Id);
    }

    /// <summary>The users of both sides. Null once the match is decided.</summary>
    public List<List<User>>? SidesOf(string pairingId) => Find(pairingId) is var (_, pairing) && pairing.IsPending
        ? [.. pairing.Sides.Select(side => World.FindUsers(side).ToList())]
        : null;

    public override void MatchEnded(EndedMatch match)
    {
        // Ignores matches outside of knockouts, and those whose pairing was decided while they
        // were still running.
        if (Find(match.EliminationMatchId) is not var (edition, pairing) || !pairing.IsPending)
            return;

        // Must be set before Decide, which announces the pairing with this id.
        pairing.matchId = match.MatchId;
        // The side with a player at position 0 wins. If that isn't the top side, the bottom wins.
        bool topWins = match.Results.Any(seat => seat.Value.position == 0 && pairing.top.Contains(seat.Key.Id));
        Decide(edition, pairing, topWins ? TOP_WINS : BOTTOM_WINS);
    }

    [Handles("JOIN_ELIMINATION_EVENT")]
    private Reply Join(User user, GameEventType gameEventType)
    {
        GameEvent gameEvent = GameData.Get(gameEventType);
        // This request enters a single user, so it only serves events with teams of one.
        Require(gameEvent.IsElimination && Editions.TeamSize(gameEvent) == 1);
        Edition edition = Editions.Admit(gameEvent, [user]);
        user.Pay(diamonds: gameEvent.EntryFee);
        return Reply.Plain(new { userGameEvent = Json.Write(Editions.Enter(gameEvent, edition, [user.Id]).entry) });
    }

    [Handles("GET_GAME_EVENT_ELIMINATION_MATCHES")]
    private Reply GetMatches(GameEventType gameEventType, int serie) =>
        Reply.Packed(new { gameEventEliminationMatches = Describe(Editions.Of(GameData.Get(gameEventType), serie)) ?? [] });

    /// <summary>
    /// Rivals drawn from the made-up users are never entered as teams, so a missing team marks
    /// them. The first member stands for the whole side.
    /// </summary>
    private static bool IsMadeUp(Edition edition, List<long> side) => edition.TeamOf(side[0]) is null or { isInvented: true };

    private static bool IsMadeUp(Edition edition, Pairing pairing) => pairing.Sides.All(side => IsMadeUp(edition, side));

    /// <summary>
    /// Searches the editions that aren't over. The cast to a nullable tuple makes FirstOrDefault
    /// return null when nothing is found, instead of a tuple of nulls.
    /// </summary>
    private (Edition, Pairing)? Find(string? pairingId) =>
        (from edition in Editions.Open
         from pairing in edition.rounds.SelectMany(round => round)
         where pairing.id == pairingId
         select ((Edition, Pairing)?)(edition, pairing)).FirstOrDefault();

    private object Describe(Edition edition, Pairing pairing) => new
    {
        _id = pairing.id, gameEventType = edition.type, edition.serie, pairing.round, pairing.index, pairing.state, pairing.matchId,
        topUserIds = pairing.top, topUserInfos = World.FindUsers(pairing.top).Select(user => user.AsRow()),
        bottomUserIds = pairing.bottom, bottomUserInfos = World.FindUsers(pairing.bottom).Select(user => user.AsRow()),
    };

    /// <summary>
    /// Fills the free places with made-up users and builds all rounds at once. With 8 places and 3
    /// teams entered, 5 rivals are added, and the rounds get 4, 2 and 1 pairings.
    /// </summary>
    private void DrawLots(GameEvent gameEvent, Edition edition)
    {
        int size = Editions.TeamSize(gameEvent);
        IEnumerable<long> free = World.MadeUpUsers.Select(user => user.Id).Where(userId => edition.TeamOf(userId) == null);
        IEnumerable<List<long>> rivals =
            Chance.PickSome(free, size * (gameEvent.maxTeams - edition.teams.Count)).Chunk(size).Select(team => team.ToList());
        List<List<long>> sides = Chance.PickSome(edition.teams.Select(team => team.entry.userIds).Concat(rivals), gameEvent.maxTeams);

        for (int round = 0, count = gameEvent.maxTeams / 2; count > 0; round++, count /= 2)
        {
            // Sides not known yet, or missing for lack of rivals, are lists of zeros. Follow
            // recognizes an empty side by its first id being 0.
            List<long> Side(int place) => (round == 0 ? sides.ElementAtOrDefault(place) : null) ?? [.. new long[size]];
            edition.rounds.Add([.. Enumerable.Range(0, count).Select(index => new Pairing
            {
                id = $"{edition.type}-{edition.serie}-{round}-{index}",
                round = round,
                index = index,
                top = Side(2 * index),
                bottom = Side(2 * index + 1),
            })]);
        }
    }

    /// <summary>
    /// Settles one pending pairing if it is due. Once roundEnd is reached, one of the cases below
    /// always applies, so no pairing stays pending into the next round.
    /// </summary>
    private void Follow(Edition edition, Pairing pairing, long windowEnd, long roundEnd)
    {
        RunningMatch? running = Get<Matches>().Running.FirstOrDefault(match => match.EliminationMatchId == pairing.id);
        if (running != null && Now < roundEnd)
        {
            // Announces a running match only when it is first seen, not on each tick.
            if (pairing.matchId != running.Id)
                Announce(edition, pairing, running.Id);
            return;
        }

        // An empty side loses at once, without waiting for the window. Otherwise made-up pairings
        // are decided a minute apart: index 3 falls 3 minutes after the window ends. Pairings with
        // real players wait 2 minutes, and then count who came. Both are capped by roundEnd, at
        // which even a running match is cut short by lot.
        bool hasEmptySide = pairing.Sides.Any(side => side[0] == 0);
        if (hasEmptySide)
            DecideByDefault(edition, pairing, side => side[0] != 0);
        else if (running != null || (IsMadeUp(edition, pairing) && Now >= Math.Min(roundEnd, windowEnd + Time.Minutes(pairing.index))))
            DecideByLot(edition, pairing);
        else if (!IsMadeUp(edition, pairing) && Now >= Math.Min(roundEnd, windowEnd + Time.Minutes(MINUTES_FOR_THE_DRAFT)))
            DecideByDefault(edition, pairing, side => IsMadeUp(edition, side) || side.Exists(pairing.came.Contains));
    }

    private void StageMatch(GameEvent gameEvent, Edition edition, List<Pairing> round)
    {
        // Invented teams have an entry in the edition, so they are passed over here, although
        // IsMadeUp counts them.
        if (round.Find(each => each.IsPending && each.Sides.All(side => edition.TeamOf(side[0]) == null)) is not { } pairing)
            return;

        GameSettings settings = GameData.NewSettings(gameEvent.matchSettingsName);
        List<SlotInfo> slots = [];
        // SlotFor is given the slots filled so far, so users must be added one by one.
        foreach ((int teamId, List<long> side) in pairing.Sides.Index())
            side.ForEach(userId => slots.Add(Get<Seating>().SlotFor(World.GetUser(userId), teamId, slots)));
        settings.slotInfos = [.. slots];
        // The name of the match settings must also be the name of a QueueType, or Parse throws.
        // The pairing's id lets MatchEnded find the pairing again.
        RunningMatch match = Get<Matches>().Begin(World.NextId(), settings, Enum.Parse<QueueType>(gameEvent.matchSettingsName), pairing.id);
        // Stores the match id, which keeps Advance from staging a second match in this round.
        Announce(edition, pairing, match.Id);
    }

    private void DecideByLot(Edition edition, Pairing pairing)
    {
        pairing.matchId = 0;   // there is no replay
        Decide(edition, pairing, Chance.OneIn(2) ? TOP_WINS : BOTTOM_WINS);
    }

    /// <summary>
    /// The top side is asked first, so it wins if both are there. If neither is, nobody advances.
    /// </summary>
    private void DecideByDefault(Edition edition, Pairing pairing, Predicate<List<long>> isThere) =>
        Decide(edition, pairing, isThere(pairing.top) ? TOP_WINS_BY_DEFAULT : isThere(pairing.bottom) ? BOTTOM_WINS_BY_DEFAULT : ELIMINATED);

    private void Decide(Edition edition, Pairing pairing, GameEventEliminationMatchState state)
    {
        pairing.state = state;
        Announce(edition, pairing, pairing.matchId);

        // All losers of a round get the same position, counted from 0: 1 in the final, 3 in the semifinals.
        bool isFinal = pairing.round == edition.rounds.Count - 1;
        // The final handles its winners here too, as they have no next round. Sides are compared
        // as list objects, not by content, so a side must not be copied on its way. A round of 4
        // pairings gives its losers position 2 * 4 - 1 = 7.
        foreach (List<long> side in pairing.Sides.Where(side => isFinal || side != pairing.Winners))
        {
            // Drawn rivals have no team, and so no place or rewards to record.
            if (edition.TeamOf(side[0]) is { } team)
                Editions.Finish(GameData.Get(edition.type), team,
                    side == pairing.Winners ? 0 : 2 * edition.rounds[pairing.round].Count - 1);
        }

        if (isFinal)
        {
            edition.winnerIds = pairing.Winners ?? [];
        }
        else if (pairing.Winners is { } winners)
        {
            // Pairings 4 and 5 both lead to pairing 2 of the next round, the even one to its top
            // and the odd one to its bottom. Without winners that side stays zeros, and its
            // opponent later advances by default.
            Pairing next = edition.rounds[pairing.round + 1][pairing.index / 2];
            if (pairing.index % 2 == 0)
                next.top = winners;
            else
                next.bottom = winners;
            Announce(edition, next, 0);
        }
    }

    private void Announce(Edition edition, Pairing pairing, long matchId)
    {
        // Overwrites the stored id, so callers must pass the current one if it is to stay.
        pairing.matchId = matchId;
        Push.ToChannel(edition.Channel, "GAME_EVENT_ELIMINATION_MATCH_UPDATED", new
        {
            gameEventType = edition.type, edition.serie, pairing.round, pairing.index,
            gameEventEliminationMatchJson = Json.Write(Describe(edition, pairing)),
        });
    }
}
