namespace EmberAndOath.Server;

/// <summary>Tells everybody in a match who is watching it, and sends spectators its remaining time and each other's emotes.</summary>
public sealed class Spectators : Area
{
    private const int MOST_NAMES = 20, TICK_EVERY = 5;

    /// <summary>By match, its state and audience when it was last sent an update.</summary>
    private readonly Dictionary<long, string> announced = [];

    private int ticks;

    public override void Tick()
    {
        ticks++;
        foreach (RunningMatch match in Get<Matches>().Running.Where(match => match.Spectators.Count > 0 || announced.ContainsKey(match.Id)))
        {
            if (announced.GetValueOrDefault(match.Id) != Describe(match))
                Announce(match);
            if (ticks % TICK_EVERY != 0)
                continue;

            Push.To(match.Spectators, "SPECTATOR_PING", new { matchId = match.Id });
            if (!match.IsSimulating)
                Push.To(match.Spectators, "TURN_TIMER_TICK", new { matchId = match.Id, turnTime = match.SecondsLeft(null, Now) });
        }
    }

    public override void MatchEnded(EndedMatch match) => announced.Remove(match.MatchId);

    /// <summary>The name in the request is ignored: spectators are shown with the name of their account.</summary>
    [Handles("SET_SPECTATOR_INFO")]
    private void Introduce(User user, long matchId) => Announce(WatchedBy(user, matchId));

    [Handles("SPECTATOR_PONG")]
    private void Pong(User user, long matchId) => WatchedBy(user, matchId);

    [Handles("SPECTATOR_EMOTE")]
    private void Emote(User user, long matchId, EmoteType emoteType) =>
        Push.To(WatchedBy(user, matchId).Audience, "SPECTATOR_EMOTE", new { matchId, userId = user.Id, emoteType });

    private static string Describe(RunningMatch match) => $"{match.IsSimulating} {string.Join(' ', match.Audience.Select(user => user.Id))}";

    private RunningMatch WatchedBy(User user, long matchId) =>
        Get<Matches>().Find(matchId) is { } match && match.Spectators.Contains(user) ? match : throw new Refusal(Result.NOT_IN_MATCH);

    private void Announce(RunningMatch match)
    {
        announced[match.Id] = Describe(match);
        Push.To(match.Audience, "UPDATE_SPECTATORS", new
        {
            matchId = match.Id, spectatorCount = match.Spectators.Count, simulating = match.IsSimulating,
            spectatorInfos = match.Spectators.Take(MOST_NAMES).Select(user => new { alias = user.Alias, pingAnswered = true }),
        });
    }
}
