namespace EmberAndOath.Client;

public static class ActionPhases
{
    /// <summary>A phase is over once an action has gone beyond it, even if another one of it should follow.</summary>
    public static List<List<T>> GroupByPhase<T>(this IEnumerable<T> actions, Func<T, PlayerActionType> getType)
    {
        List<List<T>> groups = [];
        int last = -1;
        foreach (T action in actions)
        {
            int phase = getType(action).GetOrder().phase;
            if (phase > last)
            {
                last = phase;
                groups.Add([]);
            }

            groups[^1].Add(action);
        }

        return groups;
    }
}
