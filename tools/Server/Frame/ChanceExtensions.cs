namespace EmberAndOath.Server;

public static class ChanceExtensions
{
    extension(Random chance)
    {
        public T Pick<T>(IReadOnlyList<T> items) => items[chance.Next(items.Count)];

        /// <summary>Different ones, as many as there are at most.</summary>
        public List<T> PickSome<T>(IEnumerable<T> items, int count) => [.. items.OrderBy(_ => chance.Next()).Take(count)];

        /// <summary>Both ends included.</summary>
        public int Between(int least, int most) => chance.Next(least, most + 1);

        public bool OneIn(int count) => chance.Next(count) == 0;
    }
}
