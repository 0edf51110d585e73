namespace EmberAndOath.Server;

public static class ChanceExtensions
{
    extension(Random chance)
    {
        public T Pick<T>(IReadOnlyList<T> items) => items[chance.Next(items.Count)];

        /// <summary>So many of the items, or all if there are fewer, in random order.</summary>
        public List<T> PickSome<T>(IEnumerable<T> items, int count) => [.. items.OrderBy(_ => chance.Next()).Take(count)];

        /// <summary>Both ends included.</summary>
        public int Between(int least, int most) => chance.Next(least, most + 1);

        public bool OneIn(int count) => chance.Next(count) == 0;
    }
}
