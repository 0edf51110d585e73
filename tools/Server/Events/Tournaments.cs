/*
 * Runs tournaments from entry to final. Join enters a player, CheckEntry and the ticket requests
 * guard their matches, and PlayerFinished adds the points to the current phase. Advance closes
 * each phase whose time is over, which moves the best teams on or finishes the event. Rivals'
 * scores aren't stored: Board computes them from seeded dice and the time, so rankings agree
 * between requests. A later phase finds its rivals by computing the boards of the phase before.
 */
namespace EmberAndOath.Server;

/// <summary>
/// Events in which players collect points in several phases, and the best of each group enter the next one. Real players are in
/// the first group. The points of their made-up rivals grow evenly with the time.
/// </summary>
public sealed class Tournaments : Area
{
    /// <summary>
    /// GROUPS applies to the first phase only. The seats are subtracted from its group size to get
    /// the number of rival teams.
    /// </summary>
    private const int GROUPS = 2, SEATS_FOR_PEOPLE = 4;

    /// <summary>The most that a made-up rival can reach in a phase. Most reach far less, so that a few wins are enough for the next phase.</summary>
    private const int MOST_POINTS = 160;

    private Editions Editions => Get<Editions>();

    /// <summary>The best first. Empty for a phase that the tournament hasn't reached.</summary>
    public List<BoardRow> Board(GameEvent gameEvent, Edition edition, int phase, int group)
    {
        // The number of closed phases is also the index of the running one, so a higher phase
        // hasn't begun.
        if (phase < 0 || phase >= gameEvent.phases.Count || phase > edition.closedPhases || group < 0 || group >= GroupsIn(phase))
            return [];

        long length = Time.Minutes(gameEvent.phases[phase].durationInMinutes);
        // Grows from 0 at the phase's start to 1 at its end, and stays 1 afterwards. With 600
        // minutes in all and 150 left, it is 0.75.
        double share = Math.Clamp(1 - (double)(EndOf(gameEvent, edition, phase) - Now) / length, 0, 1);
        IEnumerable<BoardRow> people = edition.teams
            .Where(team => group == 0 && team.phases.ContainsKey(phase))
            .Select(team => new BoardRow(team.entry.userIds, team.phases[phase].points));
        // Leaves out rivals with a member in an entered team, who would otherwise appear twice.
        // The fourth power keeps most scores low: a draw of 0.5 ends at 160 / 16 = 10 points, and
        // has 5 at half time.
        IEnumerable<BoardRow> rivals = Rivals(gameEvent, edition, phase, group)
            .Where(userIds => userIds.TrueForAll(userId => edition.TeamOf(userId) == null))
            .Select(userIds => new BoardRow(userIds, (int)(MOST_POINTS * share * Math.Pow(Dice(edition, phase, userIds[0]).NextDouble(), 4))));
        // The sort is stable, so entered teams come before rivals with the same score.
        return [.. people.Concat(rivals).OrderByDescending(row => row.Score)];
    }

    public void Advance(GameEvent gameEvent, Edition edition)
    {
        // A loop, because a clock that jumps can pass the ends of several phases. ClosePhase gets
        // the old number, while closedPhases is already one higher when it runs.
        while (edition.closedPhases < gameEvent.phases.Count && Now >= EndOf(gameEvent, edition, edition.closedPhases))
            ClosePhase(gameEvent, edition, edition.closedPhases++);
    }

    /// <summary>Refuses the request unless the user may play in the tournament now.</summary>
    public void CheckEntry(GameEvent gameEvent, User user)
    {
        EventTeam team = TeamOf(gameEvent, user, out int own);
        Require(gameEvent.state == GameEventState.ACTIVE && team.phases.ContainsKey(gameEvent.currentPhase));
        // Only checks for a ticket. It is taken by UseTicket.
        Require(team.entry.tickets[own] > 0 || user.IsVip);
    }

    /// <summary>A team's match is counted once, with the result of its first real player.</summary>
    public override void PlayerFinished(RunningMatch match, User user, MatchResultData result)
    {
        if (GameData.gameEvents.Find(each => each.type == match.Settings.gameEventType)
            is not { IsTournament: true, state: GameEventState.ACTIVE } gameEvent
            || Editions.Latest(gameEvent).TeamOf(user.Id) is not { } team
            || team.phases.GetValueOrDefault(gameEvent.currentPhase) is not { } standing
            || Editions.People(team).First() != user)
        {
            return;
        }

        // A loss can have negative points, but the sum stops at 0: 3 points and a result of -5
        // give 0.
        standing.points = Math.Max(0, standing.points + result.pointsEarned);
        standing.updateDate = Now;
        standing.positions.Add(result.position);
        Editions.Announce(team);
    }

    private static int GroupsIn(int phase) => phase == 0 ? GROUPS : 1;

    /// <summary>
    /// Adds up the earlier phases with their breaks, then this phase without its break. With phases
    /// of 60 minutes and breaks of 30, the second ends 150 minutes after the start.
    /// </summary>
    private static long EndOf(GameEvent gameEvent, Edition edition, int phase) => gameEvent.series[edition.serie].startDate + Time.Minutes(
        gameEvent.phases.Take(phase).Sum(each => each.durationInMinutes + each.breakDurationInMinutes)
        + gameEvent.phases[phase].durationInMinutes);

    [Handles("JOIN_GAME_EVENT")]
    private Reply Join(User user, GameEventType gameEventType)
    {
        GameEvent gameEvent = GameData.Get(gameEventType);
        Require(gameEvent.IsTournament && Editions.TeamSize(gameEvent) == 1);
        EventTeam team = Editions.Enter(gameEvent, Editions.Admit(gameEvent, [user]), [user.Id]);
        return Reply.Plain(new { userGameEvent = Json.Write(team.entry), userGameEventPhase = Json.Write(team.phases[0]) });
    }

    [Handles("BUY_GAME_EVENT_TICKET")]
    private void BuyTicket(User user, GameEventType gameEventType)
    {
        GameEvent gameEvent = GameData.Get(gameEventType);
        EventTeam team = TeamOf(gameEvent, user, out int own);
        // The price rises with each purchase, and the last one then repeats: with [10, 20], the
        // first ticket costs 10 and all later ones 20. Payment comes before the counts change.
        user.Pay(diamonds: gameEvent.ticketPricesHard[Math.Min(team.entry.ticketsPurchased[own], gameEvent.ticketPricesHard.Length - 1)]);
        team.entry.tickets[own]++;
        team.entry.ticketsPurchased[own]++;
        Editions.Note(team);
    }

    /// <summary>Clients send this at the start of every event match, also for events without tickets.</summary>
    [Handles("USE_GAME_EVENT_TICKET")]
    private void UseTicket(User user, GameEventType gameEventType)
    {
        EventTeam team = TeamOf(GameData.Get(gameEventType), user, out int own);
        // Having no ticket is no error here, since the request also comes for events without any.
        // VIPs keep theirs.
        if (!user.IsVip && team.entry.tickets[own] > 0)
            team.entry.tickets[own]--;
        Editions.Note(team);
    }

    /// <summary>
    /// The index is the user's place in the team's parallel lists, such as tickets and
    /// ticketsPurchased. A user without a team is refused.
    /// </summary>
    private EventTeam TeamOf(GameEvent gameEvent, User user, out int own)
    {
        EventTeam team = Editions.Latest(gameEvent).TeamOf(user.Id) ?? throw new Refusal();
        own = team.entry.userIds.IndexOf(user.Id);
        return team;
    }

    /// <summary>
    /// The same world, edition, phase and user give the same numbers each time. Changing this
    /// formula would change rankings in the middle of a tournament. The id 0 serves for the draw of
    /// the teams.
    /// </summary>
    private Random Dice(Edition edition, int phase, long userId) =>
        new(new Random((int)(World.seed + userId * 7919)).Next() ^ (((int)edition.type * 1009 + edition.serie) * 104_729 + phase * 15_485_863));

    private IEnumerable<List<long>> Rivals(GameEvent gameEvent, Edition edition, int phase, int group)
    {
        if (phase > 0)
        {
            // The earlier phase is over by now, so its scores are final. Its qualifiers include
            // entered teams, which Board filters out again. If 5 qualify per group, the second
            // phase gets 10 from the two groups, and the third gets 5.
            return Enumerable.Range(0, GroupsIn(phase - 1))
                .SelectMany(earlier => Board(gameEvent, edition, phase - 1, earlier).Take(gameEvent.phases[phase - 1].qualifyingCount))
                .Select(row => row.UserIds);
        }

        int count = gameEvent.phases[0].groupSize - SEATS_FOR_PEOPLE;
        // Shuffles all made-up players and cuts them into teams. Each group takes its own stretch:
        // with 16 rival teams per group, group 1 skips the first 16.
        return Dice(edition, phase, 0).PickSome(World.MadeUpUsers.Select(user => user.Id), int.MaxValue)
            .Chunk(Editions.TeamSize(gameEvent)).Skip(group * count).Take(count).Select(team => team.ToList());
    }

    private void ClosePhase(GameEvent gameEvent, Edition edition, int phase)
    {
        List<BoardRow> board = Board(gameEvent, edition, phase, 0);
        bool isFinal = phase == gameEvent.phases.Count - 1;
        if (isFinal)
            edition.winnerIds = board.FirstOrDefault()?.UserIds ?? [];

        foreach (EventTeam team in edition.teams.Where(team => team.phases.ContainsKey(phase)))
        {
            // Compares the lists by reference, which works because Board puts the team's own list
            // into its row. A copy would give -1, and that would count as qualified below.
            int position = board.FindIndex(row => row.UserIds == team.entry.userIds);
            if (isFinal)
            {
                Editions.Finish(gameEvent, team, position);
            }
            else if (position < gameEvent.phases[phase].qualifyingCount)
            {
                Editions.EnterPhase(team, phase + 1);
                // Real teams start each phase at 0. An invented team plays no matches, so it keeps
                // its points.
                team.phases[phase + 1].points = team.isInvented ? team.phases[phase].points : 0;
                Editions.Announce(team);
            }
        }
    }
}
