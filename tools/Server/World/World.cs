namespace EmberAndOath.Server;

/// <summary>Everything that is saved.</summary>
public sealed class World
{
    public int seed;
    public long creationDate;

    /// <summary>
    /// How often the world was read from its file. Part of the areas' random seeds, so that a restart doesn't repeat the same chests.
    /// </summary>
    public int starts;
    public Clock clock = new();
    public Dictionary<long, User> users = [];
    public Dictionary<string, Clan> clans = [];
    public Dictionary<string, long> sessions = [];

    [JsonProperty] private long lastId = 1000;
    [JsonProperty] private Parts parts = [];

    [JsonIgnore] public IEnumerable<User> Users => users.Values;

    /// <summary>Players invented by the server. They are never connected, and accept every request.</summary>
    [JsonIgnore] public IEnumerable<User> MadeUpUsers => Users.Where(user => user.isMadeUp);

    public static World Empty(int seed, long time, bool clockRuns = true)
    {
        var world = new World { seed = seed, creationDate = time };
        world.clock.Set(time, clockRuns);
        return world;
    }

    /// <summary>
    /// The saved data of an area: any class with public fields. It is created when it is first asked for, and saved under its name.
    /// </summary>
    public T Part<T>() where T : class, new() => parts.Get<T>();

    /// <summary>A unique number, for a match, a reward or a request.</summary>
    public long NextId() => ++lastId;

    public string NextTextId() => NextId().ToString("x8");

    public User? FindUser(long userId) => users.GetValueOrDefault(userId);

    public User GetUser(long userId, Result otherwise = Result.INVALID_DATA) => FindUser(userId) ?? throw new Refusal(otherwise);

    /// <summary>Leaves out those that don't exist, such as computer players and deleted accounts.</summary>
    public IEnumerable<User> FindUsers(IEnumerable<long> userIds) => userIds.Select(FindUser).OfType<User>();

    public User UserOf(Account account) => GetUser((long)account);

    /// <param name="name">The name of one of the five accounts, a user id (which <c>TryParse</c> accepts, too) or an alias.</param>
    public User UserNamed(string name) => Enum.TryParse(name, ignoreCase: true, out Account account)
        ? UserOf(account)
        : Users.FirstOrDefault(user => user.Alias == name) ?? throw new Refusal();

    public IEnumerable<User> FriendsOf(User user) =>
        FindUsers(user.info.userFriendships.Where(entry => entry.Value.state == FriendshipState.ACCEPTED).Select(entry => entry.Key));

    public Clan? ClanOf(User user) => user.ClanId == null ? null : clans.GetValueOrDefault(user.ClanId);

    public IEnumerable<User> MembersOf(Clan? clan) => Users.Where(user => clan != null && user.ClanId == clan.id);

    /// <summary>Updates the clan's number of members and its points.</summary>
    public Clan Recount(Clan clan)
    {
        clan.memberCount = MembersOf(clan).Count();
        clan.points = MembersOf(clan).Sum(member => member.Stats.points);
        clan.pointsUpdateDate = clock.Now;
        return clan;
    }
}
