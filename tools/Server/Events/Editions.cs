/*
 * Keeps one Edition for each serie of an event and moves it along. EventCalendar calls Advance on
 * its ticks, which passes a running edition on to Tournaments or Eliminations and closes it at its
 * end date. Teams come in through Admit, which only checks, and then Enter, which stores them.
 * Award and Finish add rewards to a team's entry, from where players collect them with Claim.
 * Changes reach the players through Note, which writes their records, and Announce, which also
 * pushes them.
 */
namespace EmberAndOath.Server;

/// <summary>What all events share: their series, the teams that enter them, and their rewards.</summary>
public sealed class Editions : Area
{
    private const int FIRST_TICKETS = 3;

    /// <summary>How many of an event's latest series are played. Older ones stay without winners, unless somebody has asked for them.</summary>
    private const int SERIES_TO_FOLLOW = 4;

    private Dictionary<string, Edition> Kept => World.Part<KeptEditions>().editions;

    /// <summary>
    /// Evaluated lazily over the live dictionary. Don't call Of for a new serie while looping over
    /// it, since adding an entry breaks the enumeration.
    /// </summary>
    public IEnumerable<Edition> Open => Kept.Values.Where(edition => !edition.isOver);

    /// <summary>
    /// Creates the edition when it is first asked for, even by a mere query, and from then on
    /// Advance follows it.
    /// </summary>
    public Edition Of(GameEvent gameEvent, int serie)
    {
        // Also refuses Latest for an event without series, which asks for serie -1.
        Require(serie >= 0 && serie < gameEvent.series.Count);
        return Kept.GetOrAdd($"{gameEvent.type}:{serie}", () => new Edition { type = gameEvent.type, serie = serie });
    }

    public Edition Latest(GameEvent gameEvent) => Of(gameEvent, gameEvent.series.Count - 1);

    public int TeamSize(GameEvent gameEvent) => GameData.NewSettings(gameEvent.matchSettingsName).teamPlayerAmount;

    /// <summary>Does what has become due in each serie, and updates its winners.</summary>
    public void Advance(GameEvent gameEvent)
    {
        foreach (GameEventSerie serie in gameEvent.series)
        {
            // With 10 series, numbered 0 to 9, those below 6 are skipped unless an edition is
            // already kept.
            if (serie.serie < gameEvent.series.Count - SERIES_TO_FOLLOW && !Kept.ContainsKey($"{gameEvent.type}:{serie.serie}"))
                continue;

            Edition edition = Of(gameEvent, serie.serie);
            if (!edition.isOver && gameEvent.IsTournament)
                Get<Tournaments>().Advance(gameEvent, edition);
            else if (!edition.isOver && gameEvent.IsElimination)
                Get<Eliminations>().Advance(gameEvent, edition);
            // Set after the call above, so an edition gets one last Advance at or after its end
            // date. One that is already over stays so.
            edition.isOver |= Now >= serie.endDate;
            // Done for finished editions too, because the calendar creates its series without
            // winners.
            serie.winnerIds = edition.winnerIds;
        }
    }

    /// <summary>Refuses the request unless all of the users can enter the event now.</summary>
    public Edition Admit(GameEvent gameEvent, List<User> users)
    {
        Edition edition = Latest(gameEvent);
        // Entries go to the latest serie only, and TakesEntries judges the event's present state.
        // The calendar must therefore have placed the event before.
        Require(gameEvent.TakesEntries, Result.JOIN_ALREADY_CLOSED);
        if (users.Find(user => edition.TeamOf(user.Id) != null) is { } taken)
            throw new Refusal(Result.ALREADY_HAS_TEAM, Reply.Plain(new { userId = taken.Id }));
        Require(!gameEvent.IsElimination || edition.teams.Count < gameEvent.maxTeams, Result.EVENT_REACHED_MAX_TEAMS);
        // Only checks the balance. The caller has to take the fee, as Eliminations.Join does
        // between Admit and Enter.
        Require(users.TrueForAll(user => user.isMadeUp || user.Economy.hardCurrency >= gameEvent.EntryFee), Result.INSUFFICIENT_HARD_CURRENCY);
        return edition;
    }

    /// <summary>
    /// Tickets, purchases and rewards are lists parallel to userIds: a player's index in userIds
    /// finds their values in the others. The order of userIds must therefore not change later.
    /// Position -1 means that the team has no place yet.
    /// </summary>
    public EventTeam Enter(GameEvent gameEvent, Edition edition, List<long> userIds)
    {
        var team = new EventTeam
        {
            entry = new()
            {
                gameEventType = edition.type, serie = edition.serie, userIds = userIds, position = -1,
                tickets = userIds.ConvertAll(_ => gameEvent.IsTournament ? FIRST_TICKETS : 0),
                ticketsPurchased = userIds.ConvertAll(_ => 0),
                rewards = userIds.ConvertAll(_ => new List<UserGameEventReward>()),
            },
        };
        edition.teams.Add(team);
        // A knockout team has no phases, so code that reads the latest phase must allow for an
        // empty dictionary.
        if (!gameEvent.IsElimination)
            EnterPhase(team, 0);
        Note(team);
        return team;
    }

    public void EnterPhase(EventTeam team, int phase) => team.phases[phase] = new()
    {
        gameEventType = team.entry.gameEventType, serie = team.entry.serie, phase = phase, userIds = team.entry.userIds, updateDate = Now,
    };

    /// <summary>Gives each player of the team those of the earned rewards that they don't have yet.</summary>
    public static void Award(EventTeam team, IEnumerable<GameEventReward> earned)
    {
        // Compares by count, not by content: a player with 2 rewards gets the third of 3 earned
        // ones. The earned rewards must therefore come in the same order each time, with new ones
        // at the end.
        foreach (List<UserGameEventReward> own in team.entry.rewards)
            own.AddRange([.. earned.Skip(own.Count).Select(reward => new UserGameEventReward { reward = reward })]);
    }

    /// <summary>A place earns the rewards of all worse places too.</summary>
    public void Finish(GameEvent gameEvent, EventTeam team, int position)
    {
        // Positions count from 0, the best. A team at position 1 earns the rewards listed for
        // positions 1, 3 and 7, but not the one for 0.
        team.entry.position = position;
        Award(team, gameEvent.rewards.Where(reward => position <= reward.position));
        Announce(team);
    }

    /// <summary>Writes the team into the records of its players.</summary>
    public void Note(EventTeam team)
    {
        foreach (User user in People(team))
        {
            user.info.userGameEvents.GetOrAdd(team.entry.gameEventType)[team.entry.serie] = team.entry;
            user.info.userGameEventPhases.GetOrAdd(team.entry.gameEventType)[team.entry.serie] = team.phases;
        }
    }

    public void Announce(EventTeam team, User? except = null)
    {
        // The excepted user gets no push, but their records are still updated.
        Note(team);
        foreach (User user in People(team).Where(user => user != except))
        {
            // The highest key is the team's latest phase.
            if (team.phases.Count > 0)
                Push.EventPhase(user, team.phases[team.phases.Keys.Max()]);
            Push.EventEntry(user, team.entry);
        }
    }

    public IEnumerable<User> People(EventTeam team) => World.FindUsers(team.entry.userIds).Where(user => !user.isMadeUp);

    [Handles("GET_GAME_EVENTS")]
    private Reply GetEvents(User user) =>
        Reply.Packed(new { GameData.gameEvents, userGameEvents = user.info.userGameEvents.Values.SelectMany(series => series.Values) });

    [Handles("GET_ACTIVE_GAME_EVENT")]
    private Reply GetOwnRecords(User user, GameEventType gameEventType, int serie)
    {
        // A user without a team gets an empty list of phases rather than a refusal, so the menu
        // can be shown before joining.
        Edition edition = Of(GameData.Get(gameEventType), serie);
        return Reply.Packed(new
        {
            userGameEventPhases = edition.TeamOf(user.Id)?.phases.Values.ToList() ?? [],
            userGameEventInvitations = edition.invitations.Where(each => each.userId == user.Id || each.invitedUserIds.Contains(user.Id)),
            userGameEventAutoMatch = edition.autoMatches.Find(wish => wish.userId == user.Id),
            gameEventEliminationMatches = Get<Eliminations>().Describe(edition),
        });
    }

    [Handles("CLAIM_GAME_EVENT_REWARD")]
    private Reply Claim(User user, GameEventType gameEventType, int serie, int rewardIndex)
    {
        EventTeam team = Of(GameData.Get(gameEventType), serie).TeamOf(user.Id) ?? throw new Refusal();
        // Finds the player's own list by their index in the team. An index outside that list gives
        // null and is refused, like a reward already claimed.
        UserGameEventReward? own = team.entry.rewards[team.entry.userIds.IndexOf(user.Id)].ElementAtOrDefault(rewardIndex);
        Require(own is { claimed: false });
        // Marked before paying, so the same reward can't be claimed again.
        own.claimed = true;
        Note(team);

        GameEventReward prize = own.reward;
        return Reply.Plain(Rewards.Give(user, new()
        {
            type = prize.chestType == ChestType.NONE ? RewardReasonType.GAME_EVENT_LEADERBOARD_POSITION : RewardReasonType.CHEST,
            chestType = prize.chestType,
            softReward = prize.softCurrency, hardReward = prize.hardCurrency, tokenBoostAmount = prize.tokenBoostAmount,
            points = prize.trophies,
            avatarType = prize.avatarType, colorType = prize.colorType, skinType = prize.skinType,
        }));
    }

    /// <summary>Lets a test set a player's tickets, and the points of their team's latest phase.</summary>
    [Handles("/control/eventTeam")]
    private void ChangeTeam(string account, GameEventType type, int? tickets = null, int? points = null)
    {
        // A value left out stays unchanged. Setting points needs a team with at least one phase,
        // and tickets are set for the named player alone.
        User user = World.UserNamed(account);
        EventTeam team = Latest(GameData.Get(type)).TeamOf(user.Id) ?? throw new Refusal();
        if (tickets != null)
            team.entry.tickets[team.entry.userIds.IndexOf(user.Id)] = tickets.Value;
        if (points != null)
            team.phases[team.phases.Keys.Max()].points = points.Value;
        Announce(team);
    }

    private sealed class KeptEditions
    {
        public Dictionary<string, Edition> editions = [];
    }
}
