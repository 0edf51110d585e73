/*
 * Join checks a request, drops the user's former places and adds a ticket to one shared list, then
 * Invite calls the team-mates who are missing. Tick splits that list by queue and pairing and
 * passes each line to Match or MatchPairing. Once these have enough players or have waited long
 * enough, they take the tickets out and begin a draft. Tickets stay in order of arrival, which
 * decides who is seated first.
 */
using static EmberAndOath.Rules.PenaltyType;

namespace EmberAndOath.Server;

/// <summary>
/// Makes matches of the users who wait. Empty seats go to computer players, but a user who waits for team-mates stays in the queue
/// until they have come.
/// </summary>
public sealed class Queues : Area
{
    private const int SECONDS_TO_FILL = 3;

    /// <summary>How long a seat is kept for a clan member who is online, before a made-up member takes it.</summary>
    private const int SECONDS_FOR_THE_CLAN = 20;

    private static readonly PenaltyType[] ONLINE_BANS =
        [BEHAVIOR_ONLINE_BAN, BEHAVIOR_PERMANENT_BAN, CHEAT_ONLINE_BAN, CHEAT_PERMANENT_BAN, SURRENDER_ONLINE_BAN];

    private readonly List<QueueTicket> waiting = [];

    [Handles("JOIN_QUEUE")]
    private void Join(
        User user, QueueType queue, bool force, List<CardType> deck, bool clan, List<long> teammateUserIds,
        string? eliminationMatchId, bool notify)
    {
        GameSettings rules = GameData.NewSettings($"{queue}");
        // PartyOf waits for as many tickets as there are ids, so a duplicate or the user's own id
        // would keep the party incomplete for ever.
        List<User> teammates = [.. teammateUserIds.Where(id => id != user.Id).Distinct().Select(id => World.GetUser(id))];
        Require(teammates.Count < rules.teamPlayerAmount && (!clan || rules.teamGame && user.ClanId != null));
        Require(!IsBanned(user), Result.YOU_HAVE_BAN);
        Require(!teammates.Exists(IsBanned), Result.TEAMMATE_HAS_BAN);
        if (user.RunningMatchId != 0 && !force)
            throw new Refusal(Result.ALREADY_IN_MATCH, Reply.Plain(new { matchId = user.RunningMatchId }));

        CheckEventEntry(user, rules.gameEventType, eliminationMatchId);
        // Comes after the checks, so a refused request does not cost the user a running match.
        Get<Matches>().Forfeit(user);
        // Has to precede Add: Leave takes out the user's ticket, and would remove the new one.
        Realm.Tell(area => area.Leave(user));
        var ticket = new QueueTicket(user, queue, eliminationMatchId, deck, clan, teammates.ConvertAll(mate => mate.Id), Now);
        Add(ticket);
        if (PartyOf(ticket, waiting) == null)
            Invite(ticket, clan ? [.. World.MembersOf(World.ClanOf(user)).Where(member => member != user)] : teammates, notify);
    }

    [Handles("LEAVE_QUEUE")]
    private void Leave(User user, QueueType queue)
    {
        Check(user, queue);
        Leave(user);
    }

    [Handles("CHECK_QUEUE")]
    private void Check(User user, QueueType queue) =>
        Require(waiting.Exists(ticket => ticket.User == user && ticket.Queue == queue), Result.NOT_IN_QUEUE);

    /// <summary>Also removes the made-up players who have queued as the user's team-mates.</summary>
    public override void Leave(User user)
    {
        if (waiting.Find(ticket => ticket.User == user) is not { } own)
            return;

        // Made-up team-mates name the user in TeammateIds, also on clan tickets, which is how they
        // are found here.
        waiting.RemoveAll(ticket => ticket == own || ticket.User.isMadeUp && ticket.TeammateIds.Contains(user.Id));
        Announce(own.Line);
    }

    public override void Disconnected(User user)
    {
        if (!Realm.KeepsPlaces)
            Leave(user);
    }

    public override void Forget(User user) => Leave(user);

    public override void Tick()
    {
        // Copied to lists, because matching removes tickets from waiting during the loop.
        foreach (List<QueueTicket> line in waiting.GroupBy(ticket => ticket.Line).Select(line => line.ToList()).ToList())
        {
            if (line[0].EliminationMatchId is { } pairingId)
                MatchPairing(line, pairingId);
            else
                Match(line);
        }
    }

    private void CheckEventEntry(User user, GameEventType type, string? eliminationMatchId)
    {
        GameEvent? gameEvent = GameData.gameEvents.Find(each => each.type == type);
        if (gameEvent is { IsElimination: true })
            Get<Eliminations>().CheckEntry(gameEvent, user, eliminationMatchId);
        else if (gameEvent != null)
            Get<Tournaments>().CheckEntry(gameEvent, user);
    }

    public bool IsBanned(User user) => user.info.policyInfo.IsUnder(Now, ONLINE_BANS);

    /// <summary>The ticket, with those of the users it waits for. Null as long as one of them is missing.</summary>
    private static List<QueueTicket>? PartyOf(QueueTicket ticket, List<QueueTicket> tickets)
    {
        // Both sides have to wait for each other. A clan ticket wants one mate; a lone user wants
        // none, so that party is complete at once.
        int wanted = ticket.WithClan ? 1 : ticket.TeammateIds.Count;
        List<QueueTicket> mates = [.. tickets.Where(other => ticket.WaitsFor(other) && other.WaitsFor(ticket)).Take(wanted)];
        return mates.Count == wanted ? [ticket, .. mates] : null;
    }

    private void Add(QueueTicket ticket)
    {
        waiting.Add(ticket);
        Announce(ticket.Line);
    }

    private void Announce((QueueType, string?) line)
    {
        List<User> users = [.. waiting.Where(ticket => ticket.Line == line).Select(ticket => ticket.User)];
        Push.To(users, "UPDATE_QUEUE", new { users = users.Select(user => new { userId = user.Id, alias = user.Alias, clanId = user.ClanId }) });
    }

    private void Invite(QueueTicket ticket, List<User> wanted, bool notify)
    {
        User user = ticket.User;
        if (notify)
            Push.To(wanted, "MATCH_REQUEST",
                new { matchRequest = new MatchRequest { userId = user.Id, alias = user.Alias, clan = ticket.WithClan } });

        List<User> willing = wanted.FindAll(other => other.isMadeUp);
        if (ticket.WithClan && wanted.Exists(Push.IsOnline))
            Later(SECONDS_FOR_THE_CLAN, Come);
        else
            InAMoment(Come);

        void Come()
        {
            // Time has passed since the invitation: the user may have left, or real team-mates may
            // have come.
            if (!waiting.Contains(ticket) || PartyOf(ticket, waiting) != null)
                return;
            // Every mate has to wait for the user and for the other mates. If user 1 waits for 2
            // and 3, mate 2 gets [1, 3] and mate 3 gets [1, 2].
            foreach (User mate in ticket.WithClan ? Chance.PickSome(willing, 1) : willing)
                Add(ticket with { User = mate, Deck = null, TeammateIds = [user.Id, .. ticket.TeammateIds.Except([mate.Id])], Since = Now });
        }
    }

    // The players are those of the pairing in the bracket. The match begins once all of its real players have queued.
    private void MatchPairing(List<QueueTicket> line, string pairingId)
    {
        if (Get<Eliminations>().SidesOf(pairingId) is not { } sides
            || sides.SelectMany(side => side).Any(user => !user.isMadeUp && !line.Exists(ticket => ticket.User == user))
            || Now - line[0].Since < Time.Seconds(SECONDS_TO_FILL))
        {
            return;
        }

        waiting.RemoveAll(line.Contains);
        // Players without a ticket can only be made-up ones here, because of the check above. They
        // get a copy of the first ticket with no deck, so that Seating takes the one they have
        // selected.
        Get<Drafts>().Begin(GameData.NewSettings($"{line[0].Queue}"), sides.ConvertAll(side => side.ConvertAll(user =>
            line.Find(ticket => ticket.User == user) ?? line[0] with { User = user, Deck = null })));
    }

    // Each party goes into the first team that has room for all of it.
    private void Match(List<QueueTicket> line)
    {
        GameSettings rules = GameData.NewSettings($"{line[0].Queue}");
        List<List<QueueTicket>> teams = [.. Enumerable.Range(0, rules.teamAmount).Select(_ => new List<QueueTicket>())];
        // As long as no party is seated, the time waited stays near zero and the method returns
        // below, so Begin gets no empty first team.
        long readySince = Now;
        List<QueueTicket> left = [.. line];
        while (left.Count > 0)
        {
            QueueTicket first = left[0];
            left.Remove(first);
            // A ticket skipped here stays in waiting for the next tick. With two teams of two, a
            // lone user, a pair and another lone user go to teams 0, 1 and 0.
            if (PartyOf(first, left) is not { } party || teams.Find(team => team.Count + party.Count <= rules.teamPlayerAmount) is not { } room)
                continue;

            room.AddRange(party);
            left.RemoveAll(party.Contains);
            // A party is ready when its last member has queued, and the party that was ready first
            // sets the start. If two are ready at 10 and 12 seconds, the match can begin at 13, or
            // at once if the teams are full.
            readySince = Math.Min(readySince, party.Max(ticket => ticket.Since));
        }

        if (teams.Exists(team => team.Count < rules.teamPlayerAmount) && Now - readySince < Time.Seconds(SECONDS_TO_FILL))
            return;

        waiting.RemoveAll(ticket => teams.Exists(team => team.Contains(ticket)));
        Get<Drafts>().Begin(rules, teams);
        Announce(line[0].Line);
    }
}
