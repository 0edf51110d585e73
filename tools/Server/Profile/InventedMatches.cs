namespace EmberAndOath.Server;

/// <summary>
/// Invents past matches for users that were seeded with a career. The server really plays them with computer players, so that they
/// can be replayed.
/// </summary>
public sealed class InventedMatches : Area
{
    private const int ROUNDS = 6;

    private static readonly (QueueType Queue, MapType Map, int HoursAgo)[] PAST =
    [
        (QueueType.EMBER_AND_OATH, MapType.EUROPEAN_THEATER, 50), (QueueType.EMBER_AND_OATH_2V2, MapType.PACIFIC_THEATER, 27),
        (QueueType.EMBER_AND_OATH, MapType.CLASSIC_WORLD, 3),
    ];

    /// <summary>Plays the user's past matches at the first call, because most are never asked for. Returns none at later calls.</summary>
    public List<PlayedMatch> TakeFor(User user)
    {
        bool hasPast = (Account)user.Id is Account.VETERAN or Account.ADMIN || World.MadeUpUsers.Contains(user);
        return hasPast && World.Part<Told>().userIds.Add(user.Id)
            ? [.. PAST.Select(past => Play(user, past.Queue, past.Map, past.HoursAgo))]
            : [];
    }

    private PlayedMatch Play(User user, QueueType queue, MapType mapType, int hoursAgo)
    {
        GameSettings settings = GameData.NewSettings($"{queue}");
        settings.mapType = mapType;
        settings.maxAttackRounds = ROUNDS;
        settings.suddenDeath = false;
        List<SlotInfo> slots = [];
        int seats = settings.teamAmount * settings.teamPlayerAmount;
        foreach (User player in Chance.PickSome(World.MadeUpUsers.Where(other => other != user), seats - 1).Prepend(user))
            slots.Add(Get<Seating>().SlotFor(player, slots.Count % settings.teamAmount, slots, player.info.newDeckInfo.decks.FirstOrDefault()));
        settings.slotInfos = [.. slots];

        MapData map = BuiltInMaps.Read(mapType);
        Game dealt = Game.Create(map, settings, GameContext.ONLINE);
        dealt.StartGame();
        string start = dealt.Write();
        Game game = Game.Read(start, map, GameContext.ONLINE);
        List<string> rounds = [];
        while (!game.Finished)
        {
            var plans = game.GetPlayersAlive()
                .ToDictionary(player => player.UserId, player => TurnTable.Plan(game, player, AIDifficulty.MEDIUM));
            rounds.Add(RulesJson.Write(RoundMerge.Merge(game, plans)));
            RoundPlay.Play(game, RulesJson.Read<List<PlayerAction>>(rounds[^1]));
        }
        return PlayedMatch.Of(World.NextId(), Now - Time.Hours(hoursAgo), settings, game, start, rounds);
    }

    public sealed class Told
    {
        public HashSet<long> userIds = [];
    }
}
