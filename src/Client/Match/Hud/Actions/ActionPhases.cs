namespace EmberAndOath.Client;

public static class ActionPhases
{
    /// <summary>
    /// Begins a new group with each action of a later phase than all before it. An action of an earlier phase joins the current group.
    /// </summary>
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
