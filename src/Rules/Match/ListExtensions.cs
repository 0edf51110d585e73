namespace EmberAndOath.Rules;

public static class ListExtensions
{
    /// <summary>Shuffles in place, differently on every machine.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (int n = list.Count; n > 1; n--)
        {
            int k = RulesHost.Random.Next(n);
            (list[k], list[n - 1]) = (list[n - 1], list[k]);
        }
    }
}
