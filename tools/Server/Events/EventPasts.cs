/*
 * Gives the veteran a history by entering teams in past editions and then letting the normal event
 * code work on them. Invent puts a team in the edition before the current one, while the hunt
 * points and the invitation go to the latest edition. Only after that is the calendar opened, and
 * the last loop marks rewards as claimed. Record then samples what the players and the bracket
 * look like.
 */
namespace EmberAndOath.Server;

/// <summary>Seeds the veteran's events: one of each kind, some of them over, one with an unclaimed reward, and an invitation.</summary>
public sealed class EventPasts : Area
{
    /// <summary>After the friendships are seeded, because the veteran's teams consist of friends.</summary>
    public override int Order => 1;

    private Editions Editions => Get<Editions>();

    public override void SeedAccount(User user, Account account)
    {
        // Needs at least two made-up friends. With fewer, or for another account, nothing is
        // seeded.
        if (account != Account.VETERAN || World.FriendsOf(user).Where(friend => friend.isMadeUp).ToList() is not [var first, var second, ..])
            return;

        // The veteran is second in this team, so the loop below looks up their index instead of
        // taking the first reward list. As the team is invented, Tournaments carries its 58 points
        // into each phase that it qualifies for.
        Invent(GameEventType.TOURNAMENT_2V2, [first.Id, user.Id]).phases[0].points = 58;
        Invent(GameEventType.ELIMINATION_3V3, [user.Id, first.Id, second.Id]);
        GameEvent hunt = GameData.Get(GameEventType.EASTER_RUSH);
        Get<Hunts>().Collect(hunt, Editions.Latest(hunt), user, 58);
        Get<EventTeams>().Invite(Editions.Latest(GameData.Get(GameEventType.ELIMINATION_2V2)), second, [user.Id]);

        Get<EventCalendar>().Open();
        foreach (UserGameEvent entry in user.info.userGameEvents.Values.SelectMany(series => series.Values))
        {
            // Skips one reward of the 2v2 tournament, which so stays unclaimed. All other events
            // skip none.
            int unclaimed = entry.gameEventType == GameEventType.TOURNAMENT_2V2 ? 1 : 0;
            foreach (UserGameEventReward reward in entry.rewards[entry.userIds.IndexOf(user.Id)].Skip(unclaimed))
                reward.claimed = true;
        }
    }

    public override void Record(Recorder recorder)
    {
        GameEvent cup = GameData.Get(GameEventType.ELIMINATION_3V3);
        recorder.Keep("bracket", Account.VETERAN, "GET_GAME_EVENT_ELIMINATION_MATCHES",
            new { gameEventType = cup.type, serie = cup.series[^1].serie });
        recorder.Keep("eventPlayers", World.FindUsers(GameData.gameEvents.SelectMany(each => each.series).SelectMany(serie => serie.winnerIds))
            .Union(World.FriendsOf(World.UserOf(Account.VETERAN)))
            .Union(World.Users.OrderByDescending(user => user.Stats.points).Take(2))
            .Select(user => user.AsSeenByOthers()));
    }

    private EventTeam Invent(GameEventType type, List<long> userIds)
    {
        GameEvent gameEvent = GameData.Get(type);
        EventTeam team = Editions.Enter(gameEvent, Editions.Of(gameEvent, gameEvent.currentSerie - 1), userIds);
        // Set after Enter, and read when a tournament's phase closes.
        team.isInvented = true;
        return team;
    }
}
