namespace EmberAndOath.Server;

/// <summary>Fills a new world with made-up players and their clans, so that nobody is alone in it.</summary>
public sealed class Population : Area
{
    private const int PLAYERS = 200, FIRST_ID = 201, MOST_POINTS = 9000;

    /// <summary>The first clan is the veteran's. The second is full, by the limit in game.json.</summary>
    private static readonly int[] CLAN_SIZES = [16, 25, 18, 14, 12, 12, 10, 10, 9, 8, 6, 3];

    private static readonly PresenceState[] PRESENCES =
        [PresenceState.OFFLINE, PresenceState.OFFLINE, PresenceState.MENU, PresenceState.MENU, PresenceState.LOCAL_MATCH];

    public void Settle()
    {
        List<User> players = [.. Enumerable.Range(0, PLAYERS).Select(MakeUp)];
        List<User> free = Chance.PickSome(players.Where(player => player.Stats.league > 0), PLAYERS);
        foreach ((Homeland home, int size) in Homeland.ALL.Zip(CLAN_SIZES))
        {
            List<User> members = [.. free.OrderBy(player => player.language != $"{home.Language}").Take(size)];
            free.RemoveAll(members.Contains);
            Found(home, [.. members.OrderByDescending(member => member.Stats.points)]);
        }

        foreach (Account account in Enum.GetValues<Account>())
            Get<Newcomers>().Create((long)account, $"{account}");
    }

    private User MakeUp(int number)
    {
        Homeland home = Homeland.ALL[number % Homeland.ALL.Length];
        int turn = number / Homeland.ALL.Length;
        string alias = home.Aliases[turn % home.Aliases.Length] + (turn < home.Aliases.Length ? "" : $"{Chance.Between(10, 99)}");
        User user = Get<Newcomers>().Create(FIRST_ID + number, alias);
        user.isMadeUp = true;
        user.language = $"{home.Language}";
        user.Account.displayCountry = Chance.Pick(home.Countries);
        user.Account.countryCode = $"{user.Account.displayCountry}";
        user.Economy.vipSubscriptionActive = Chance.OneIn(6);
        user.presence.state = Chance.Pick(PRESENCES);
        user.presence.lastSeenDate = Now - (user.presence.state == PresenceState.OFFLINE ? Time.Minutes(Chance.Between(5, 9000)) : 0);
        if (user.presence.state == PresenceState.LOCAL_MATCH)
            user.presence.data["matchStart"] = Now - Time.Minutes(1 + number % 30);
        user.info.activityInfo.lastActiveDate = user.presence.lastSeenDate;
        Get<Careers>().Invent(user, points: 10 + (int)(Math.Pow(Chance.NextDouble(), 2) * MOST_POINTS));
        Get<Careers>().Dress(user, items: 2 * user.Stats.league);
        return user;
    }

    private void Found(Homeland home, List<User> members)
    {
        int number = World.clans.Count;
        var clan = new Clan
        {
            id = $"clan{number + 1:00}",
            founderUserId = members[0].Id,
            name = home.ClanName,
            description = home.ClanMotto,
            language = home.Language,
            shieldAvatarType = home.Shield,
            shieldColor = Chance.Between(1, Clans.SHIELD_COLORS),
            joinType = number == CLAN_SIZES.Length - 1 ? ClanJoinType.CLOSED : number % 3 == 0 ? ClanJoinType.INVITE_ONLY : ClanJoinType.OPEN,
            requiredPoints = (number % 4) switch { 0 => 250, 3 => 2000, _ => 0 },
        };
        World.clans.Add(clan.id, clan);
        foreach ((int rank, User member) in members.Index())
            member.info.userClan = new()
            {
                clanId = clan.id,
                role = rank == 0 ? ClanRole.ADMIN : rank < 4 ? ClanRole.ELDER : ClanRole.MEMBER,
                joinDate = Math.Max(member.info.activityInfo.creationDate, Now - Time.Days(Chance.Between(1, 200))),
                requestedCards = Chance.Next(120),
                donatedCards = Chance.Next(200),
            };
        World.Recount(clan);
    }
}
