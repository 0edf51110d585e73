namespace EmberAndOath.Server;

/// <summary>A world while it runs: its areas, its clock and who is connected.</summary>
public sealed class Realm
{
    private const long TICK_MS = 1000;

    private static readonly Type[] AREA_TYPES =
        [.. typeof(Area).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Area)) && !type.IsAbstract)];

    private readonly List<Area> areas;
    private long tickedAt;

    public Realm(Desk desk, World world)
    {
        Desk = desk;
        World = world;
        Sessions = new Sessions(world);
        areas = [.. AREA_TYPES.Select(type => Area.Create(type, this)).OrderBy(area => area.Order).ThenBy(area => area.Name)];
        Handlers = new Handlers(areas);

        Tell(area => area.Start());
        if (world.users.Count == 0)
            Seed();
    }

    public Desk Desk { get; }
    public World World { get; }
    public Configuration Configuration { get; } = new();
    public Sessions Sessions { get; }
    public Handlers Handlers { get; }
    public Links Links { get; } = new();
    public Agenda Agenda { get; } = new();

    /// <summary>Whether users stay in their queue or lobby when their link is cut, as they may on another server.</summary>
    public bool KeepsPlaces { get; set; }

    public T Get<T>() where T : Area => areas.OfType<T>().Single();

    /// <summary>Calls one of the hooks of <see cref="Area"/> on all of them.</summary>
    public void Tell(Action<Area> news) => areas.ForEach(news);

    /// <summary>Does what has become due. True if anything on the agenda was due.</summary>
    public bool CatchUp()
    {
        long now = World.clock.Now;
        if (Math.Abs(now - tickedAt) >= TICK_MS)
        {
            tickedAt = now;
            Tell(area => area.Tick());
        }

        return Agenda.RunDue(now);
    }

    public void Open(Link link)
    {
        if (World.FindUser(link.UserId) is not { } user)
        {
            link.Cut();
            return;
        }

        link.Send(link.Frame("SOCKET_LINKED"));
        Links.Add(link);
        Tell(area => area.Connected(user));
    }

    public void Close(Link link)
    {
        if (Links.Remove(link) && World.FindUser(link.UserId) is { } user && !Links.IsOnline(user))
            Tell(area => area.Disconnected(user));
    }

    private void Seed()
    {
        Get<Population>().Settle();
        Tell(area => area.SeedWorld());
        foreach (Account account in Enum.GetValues<Account>())
            Tell(area => area.SeedAccount(World.UserOf(account), account));
    }
}
