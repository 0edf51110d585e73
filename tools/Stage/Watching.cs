namespace EmberAndOath.Engine;

/// <summary>Waits until something is on the screen, or has left it.</summary>
public static class Watching
{
    extension(Hands hands)
    {
        /// <summary>The first view or widget of a type, or the first for which something is true.</summary>
        public T See<T>(Func<T, bool>? isSuch = null) where T : Component =>
            hands.WaitFor(() => Eyes.All<T>().FirstOrDefault(isSuch ?? (_ => true)), typeof(T).Name);

        /// <summary>The row or tile that shows a text.</summary>
        public T See<T>(string text) where T : Component =>
            hands.WaitFor(() => Eyes.All<T>().FirstOrDefault(found => Eyes.Shows(text, found)), $"{typeof(T).Name} with \"{text}\"");

        /// <summary>A text, alone or as a part of a longer one.</summary>
        public void Read(string text, Component? within = null) => hands.WaitFor(() => Eyes.Shows(text, within) ? text : null, $"\"{text}\"");

        public void SeeNo<T>() where T : Component => hands.StepUntil(() => !Eyes.All<T>().Any());

        /// <param name="what">Its name, for the error message if it never comes.</param>
        public T WaitFor<T>(Func<T?> find, string what) where T : class
        {
            T? found = null;
            try
            {
                hands.StepUntil(() =>
                {
                    found = find();
                    return found is not null;
                });
                return found!;
            }
            catch (TimeoutException)
            {
                throw new TimeoutException($"Waited in vain for {what}");
            }
        }
    }
}
