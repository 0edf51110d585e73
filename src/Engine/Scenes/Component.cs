using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace EmberAndOath.Engine;

/// <summary>
/// Gives a scene object behaviour. Order of life: constructed and filled, then <see cref="Awake"/> and
/// <see cref="OnEnable"/> as soon as its object is alive, <see cref="Start"/> before its first update, then each frame's updates.
/// </summary>
public abstract class Component : SceneItem
{
    private static readonly ConcurrentDictionary<Type, Callbacks> CALLBACKS = new();
    private static readonly Action<Component> AWAKE = component => component.Awake();
    private static readonly Action<Component> ENABLE = component => component.OnEnable();
    private static readonly Action<Component> DISABLE = component => component.OnDisable();
    private static readonly Action<Component> DESTROY = component => component.OnDestroy();

    private bool on = true;
    private bool awoken;
    private List<Routine>? routines;
    private Lifetime? whileAlive, whileEnabled;

    [Flags]
    internal enum Callbacks { NONE = 0, START = 1, UPDATE = 2, LATE_UPDATE = 4, FIXED_UPDATE = 8 }

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    /// <summary>The component's own switch; a control is switched by its Interactable instead.</summary>
    public bool enabled
    {
        get => on;
        set
        {
            if (on == value)
                return;

            on = value;
            if (on)
                ComeAlive();
            else
                Sleep();
        }
    }

    public bool IsActiveAndEnabled { get; private set; }

    /// <summary>For listeners that stay until it is destroyed.</summary>
    public Lifetime WhileAlive => whileAlive ??= new Lifetime();

    /// <summary>For listeners that <see cref="OnEnable"/> adds; they end when it is disabled.</summary>
    public Lifetime WhileEnabled => whileEnabled ??= new Lifetime();

    /// <summary>When it woke, compared with all others: updates run in this order.</summary>
    internal long Order { get; private set; }

    internal bool Started { get; set; }

    internal Callbacks Wants => CALLBACKS.GetOrAdd(GetType(), FindCallbacks);

    /// <summary>Starts a routine that runs its first step at once and ends when this object is switched off.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        var routine = new Routine(this, steps);
        if (SceneObject is null || !SceneObject.ActiveInHierarchy)
        {
            Log.Error($"{this}: a routine can't start on an inactive object");
            routine.Stop();
            return routine;
        }

        routines ??= [];
        routines.Add(routine);
        RoutineRunner.Start(routine);
        return routine;
    }

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines()
    {
        if (routines is null || routines.Count == 0)
            return;

        Routine[] all = [.. routines];
        routines.Clear();
        foreach (Routine routine in all)
            routine.Stop();
    }

    /// <summary>Removes this component alone, at the end of the frame.</summary>
    public void Destroy() => Scenes.DestroyLater(this);

    public override string ToString() => SceneObject is null ? GetType().Name : $"{SceneObject.Path} ({GetType().Name})";

    protected virtual void Awake() { }

    protected virtual void OnEnable() { }

    protected virtual void Start() { }

    protected virtual void Update() { }

    protected virtual void LateUpdate() { }

    /// <summary>Runs in steps of equal game time before the frame's updates.</summary>
    protected virtual void FixedUpdate() { }

    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    /// <summary>The object's rectangle got another size.</summary>
    protected virtual void OnResized() { }

    internal void ComeAlive()
    {
        if (IsDestroyed || SceneObject is not { ActiveInHierarchy: true })
            return;

        if (!awoken)
        {
            awoken = true;
            Order = Scenes.NextOrder();
            Run(AWAKE, nameof(Awake));
            if (!SceneObject.ActiveInHierarchy)
                return;
        }

        if (!on || IsActiveAndEnabled)
            return;

        IsActiveAndEnabled = true;
        SceneObject.Rect?.LookChanged();
        Scenes.Register(this);
        Run(ENABLE, nameof(OnEnable));
    }

    /// <summary>The object was switched off, so its routines end as well.</summary>
    internal void GoToSleep()
    {
        StopAllRoutines();
        Sleep();
    }

    internal void EndLife()
    {
        if (IsDestroyed)
            return;

        GoToSleep();
        if (awoken)
            Run(DESTROY, nameof(OnDestroy));
        Run(static component => component.whileAlive?.End(), nameof(WhileAlive));
        IsDestroyed = true;
    }

    internal void Forget(Routine routine) => routines?.Remove(routine);

    internal void RunStart() => Run(static component => component.Start(), nameof(Start));

    internal void RunUpdate() => Run(static component => component.Update(), nameof(Update));

    internal void RunLateUpdate() => Run(static component => component.LateUpdate(), nameof(LateUpdate));

    internal void RunFixedUpdate() => Run(static component => component.FixedUpdate(), nameof(FixedUpdate));

    internal void RunResized()
    {
        (this as Widget)?.ForgetLook();
        Run(static component => component.OnResized(), nameof(OnResized));
    }

    private void Sleep()
    {
        if (!IsActiveAndEnabled)
            return;

        IsActiveAndEnabled = false;
        (this as Widget)?.ForgetLook();
        SceneObject.Rect?.LookChanged();
        Scenes.Unregister(this);
        Run(static component => component.whileEnabled?.End(), nameof(WhileEnabled));
        Run(DISABLE, nameof(OnDisable));
    }

    private void Run(Action<Component> callback, string name)
    {
        try
        {
            callback(this);
        }
        catch (Exception error)
        {
            Log.Error($"{this}.{name}", error);
        }
    }

    private static Callbacks FindCallbacks(Type type)
    {
        return Has(nameof(Start), Callbacks.START) | Has(nameof(Update), Callbacks.UPDATE)
            | Has(nameof(LateUpdate), Callbacks.LATE_UPDATE) | Has(nameof(FixedUpdate), Callbacks.FIXED_UPDATE);

        Callbacks Has(string name, Callbacks callback)
        {
            MethodInfo? method = type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []);
            return method is not null && method.DeclaringType != typeof(Component) ? callback : Callbacks.NONE;
        }
    }
}
