using System.Diagnostics.CodeAnalysis;

namespace EmberAndOath.Server;

/// <summary>
/// A part of the server: methods marked <see cref="HandlesAttribute"/>, and the hooks it cares about. Every subclass is found
/// and made once for each world. Its fields end with the process; what must last goes into <see cref="Server.World.Part{T}"/>.
/// </summary>
public abstract class Area
{
    /// <summary>The <see cref="Order"/> of areas that lay what others build on.</summary>
    protected const int EARLY = -1;

    public string Name => GetType().Name;

    /// <summary>Hooks reach the areas by this number, and equal ones by name.</summary>
    public virtual int Order => 0;

    protected Realm Realm { get; private set; } = null!;
    protected World World => Realm.World;
    protected GameData GameData => Realm.Configuration.GameData;
    protected Links Push => Realm.Links;
    protected Rewards Rewards => Get<Rewards>();

    /// <summary>Milliseconds since 1970, by a clock that tests move.</summary>
    protected long Now => World.clock.Now;

    /// <summary>From the world's seed, and this area's alone: what others draw doesn't change it.</summary>
    protected Random Chance { get; private set; } = null!;

    public static Area Create(Type type, Realm realm)
    {
        var area = (Area)Activator.CreateInstance(type)!;
        area.Realm = realm;
        area.Chance = new Random(type.Name.Aggregate(realm.World.seed + realm.World.starts, (seed, letter) => seed * 31 + letter));
        return area;
    }

    /// <summary>The server starts, with a new world (still empty) or a kept one. The place to complete <see cref="GameData"/>.</summary>
    public virtual void Start() { }

    /// <summary>A user is made: a newcomer, a made-up player or one of the five accounts.</summary>
    public virtual void Welcome(User user) { }

    /// <summary>A new world has its players and clans.</summary>
    public virtual void SeedWorld() { }

    /// <summary>After <see cref="SeedWorld"/>, once for each of the five accounts.</summary>
    public virtual void SeedAccount(User user, Account account) { }

    /// <summary>The user's initial data is about to be sent: renew what has run out.</summary>
    public virtual void Refresh(User user) { }

    /// <summary>Also after each cut link. At a game's first link the initial data is still to come, and it drops pushes of records.</summary>
    public virtual void Connected(User user) { }

    public virtual void Disconnected(User user) { }

    /// <summary>The user wants to be in no queue, lobby or match any more. A match can still be rejoined.</summary>
    public virtual void Leave(User user) { }

    /// <summary>The account is about to be deleted.</summary>
    public virtual void Forget(User user) { }

    /// <summary>Once a second, and after the clock has jumped.</summary>
    public virtual void Tick() { }

    /// <summary>
    /// A match is over for this user, who may have fallen or given up long before its end. What is added to the result or to the user's
    /// record is sent along.
    /// </summary>
    public virtual void PlayerFinished(RunningMatch match, User user, MatchResultData result) { }

    /// <summary>An online match has ended. Only those who were in it to the end haven't been sent their results yet.</summary>
    public virtual void MatchEnded(EndedMatch match) { }

    /// <summary>Asks for the lists that this area's samples show.</summary>
    public virtual void Record(Recorder recorder) { }

    protected static void Require([DoesNotReturnIf(false)] bool condition, Result otherwise = Result.INVALID_DATA)
    {
        if (!condition)
            throw new Refusal(otherwise);
    }

    protected T Get<T>() where T : Area => Realm.Get<T>();

    /// <summary>This area's own section of game.json.</summary>
    protected T Section<T>(string name) where T : class => Realm.Configuration.Section<T>(name);

    /// <summary>By the world's clock. Disposing the answer calls it off; a restart of the server forgets it.</summary>
    protected IDisposable Later(double seconds, Action action) => Realm.Agenda.Add(Now + Time.Seconds(seconds), action);

    /// <summary>As long as a made-up player takes to answer.</summary>
    protected IDisposable InAMoment(Action action) => Later(1.5, action);
}
