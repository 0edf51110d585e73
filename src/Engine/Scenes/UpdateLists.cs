/*
 * Sorts components into lists by the callbacks they want, and runs those lists. Add queues a
 * component for its start and enters it for its updates; Start must run before it is updated, as
 * Run passes over those not started. Each UpdateList runs from a sorted copy of its members, so
 * components may come and go during a run.
 */
namespace EmberAndOath.Engine;

/// <summary>Who is called each frame, in the order in which they woke. Only those who have something to do are listed.</summary>
internal static class UpdateLists
{
    private static readonly List<Component> TO_START = [];
    private static readonly UpdateList UPDATES = new(static component => component.RunUpdate());
    private static readonly UpdateList LATE_UPDATES = new(static component => component.RunLateUpdate());
    private static readonly UpdateList FIXED_UPDATES = new(static component => component.RunFixedUpdate());

    /// <summary>
    /// Counts members that are inactive or not yet started as well.
    /// </summary>
    public static bool HasFixedUpdates => !FIXED_UPDATES.IsEmpty;

    public static void Add(Component component)
    {
        Component.Callbacks wants = component.Wants;
        if (wants == Component.Callbacks.NONE)
            return;

        // One that comes back after its start isn't started again.
        if (!component.Started)
            TO_START.Add(component);
        if (wants.HasFlag(Component.Callbacks.UPDATE))
            UPDATES.Add(component);
        if (wants.HasFlag(Component.Callbacks.LATE_UPDATE))
            LATE_UPDATES.Add(component);
        if (wants.HasFlag(Component.Callbacks.FIXED_UPDATE))
            FIXED_UPDATES.Add(component);
    }

    public static void Remove(Component component)
    {
        // Wants must be as it was at Add, or the component stays in a list. TO_START isn't
        // touched; Start passes over what is no longer active.
        Component.Callbacks wants = component.Wants;
        if (wants.HasFlag(Component.Callbacks.UPDATE))
            UPDATES.Remove(component);
        if (wants.HasFlag(Component.Callbacks.LATE_UPDATE))
            LATE_UPDATES.Remove(component);
        if (wants.HasFlag(Component.Callbacks.FIXED_UPDATE))
            FIXED_UPDATES.Remove(component);
    }

    public static void Start()
    {
        // A start may add components that start in the same frame.
        for (int i = 0; i < TO_START.Count; i++)
        {
            Component component = TO_START[i];
            // Those passed over are dropped by the Clear below and need another Add to be started.
            if (component.Started || !component.IsActiveAndEnabled)
                continue;

            // Set before the call, so that an Add during RunStart doesn't queue it again.
            component.Started = true;
            component.RunStart();
        }

        TO_START.Clear();
    }

    public static void FixedUpdate() => FIXED_UPDATES.Run();

    public static void Update() => UPDATES.Run();

    public static void LateUpdate() => LATE_UPDATES.Run();

    public static void Reset()
    {
        TO_START.Clear();
        UPDATES.Clear();
        LATE_UPDATES.Clear();
        FIXED_UPDATES.Clear();
    }

    private sealed class UpdateList(Action<Component> call)
    {
        private readonly List<Component> members = [];
        private Component[] ordered = [];
        private int count;
        private bool changed;

        public bool IsEmpty => members.Count == 0;

        public void Add(Component component)
        {
            members.Add(component);
            changed = true;
        }

        public void Remove(Component component)
        {
            members.Remove(component);
            changed = true;
        }

        public void Run()
        {
            if (changed)
                Sort();

            for (int i = 0; i < count; i++)
            {
                // Asked at each one's turn, since a component called earlier in this run may have
                // switched it off.
                if (ordered[i].IsActiveAndEnabled && ordered[i].Started)
                    call(ordered[i]);
            }
        }

        public void Clear()
        {
            members.Clear();
            changed = true;
        }

        private void Sort()
        {
            changed = false;
            // The sort isn't stable, so components with equal Order have no fixed sequence.
            members.Sort(static (one, other) => one.Order.CompareTo(other.Order));
            count = members.Count;
            if (ordered.Length < count)
                ordered = new Component[Math.Max(16, count * 2)];
            members.CopyTo(ordered);
            // Empties the places past the last member, so the array doesn't keep removed
            // components alive.
            Array.Clear(ordered, count, ordered.Length - count);
        }
    }
}
