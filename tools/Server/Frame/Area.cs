using System.Diagnostics.CodeAnalysis;

namespace EmberAndOath.Server;

/// <summary>
/// A part of the server: methods marked <see cref="HandlesAttribute"/>, and the hooks that it overrides. Each subclass is found by
/// itself and created once for each world. Its fields aren't saved; for that there is <see cref="Server.World.Part{T}"/>.
/// </summary>
public abstract class Area
{
    /// <summary>The <see cref="Order"/> of areas whose hooks prepare data for those of others.</summary>
    protected const int EARLY = -1;

    public string Name => GetType().Name;

    /// <summary>The areas' hooks are called in this order, and in the order of their names where it is the same.</summary>
    public virtual int Order => 0;

    protected Realm Realm { get; private set; } = null!;
    protected World World => Realm.World;
    protected GameData GameData => Realm.Configuration.GameData;
    protected Links Push => Realm.Links;
    protected Rewards Rewards => Get<Rewards>();

    /// <summary>Milliseconds since 1970, by a clock that tests move.</summary>
    protected long Now => World.clock.Now;

    /// <summary>Seeded from the world's seed and the area's name, so that its numbers don't depend on what other areas draw.</summary>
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

    /// <summary>Called again after each cut link. A client that has just started ignores pushes of records until it has its initial data.</summary>
    public virtual void Connected(User user) { }

    public virtual void Disconnected(User user) { }

    /// <summary>The user wants to be in no queue, lobby or match any more. A match can still be rejoined.</summary>
    public virtual void Leave(User user) { }

    /// <summary>The account is about to be deleted.</summary>
    public virtual void Forget(User user) { }

    /// <summary>Once a second, and after the clock has jumped.</summary>
    public virtual void Tick() { }

    /// <summary>
    /// A match is over for this user, who may have lost or given up long before its end. The result and the user's record are sent
    /// afterwards, so areas can add to both.
    /// </summary>
    public virtual void PlayerFinished(RunningMatch match, User user, MatchResultData result) { }

    /// <summary>An online match has ended. The players who were in it to the end get their results only after this.</summary>
    public virtual void MatchEnded(EndedMatch match) { }

    /// <summary>Records the data that this area's samples show.</summary>
    public virtual void Record(Recorder recorder) { }

    protected static void Require([DoesNotReturnIf(false)] bool condition, Result otherwise = Result.INVALID_DATA)
    {
        if (!condition)
            throw new Refusal(otherwise);
    }

    protected T Get<T>() where T : Area => Realm.Get<T>();

    /// <summary>This area's own section of game.json.</summary>
    protected T Section<T>(string name) where T : class => Realm.Configuration.Section<T>(name);

    /// <summary>Runs the action after this time on the world's clock. Disposing the result cancels it. It isn't saved.</summary>
    protected IDisposable Later(double seconds, Action action) => Realm.Agenda.Add(Now + Time.Seconds(seconds), action);

    /// <summary>Runs the action after the time that a made-up player takes to answer.</summary>
    protected IDisposable InAMoment(Action action) => Later(1.5, action);
}
