namespace EmberAndOath.Client;

/// <summary>
/// Holds back what observables tell while a record is being filled. Whoever listens to one value may read others of the same
/// record, and would find half of them old.
/// </summary>
internal static class HeldNews
{
    // Records may be read on any thread; what is told there concerns nobody else.
    [ThreadStatic] private static List<Action>? held;

    /// <summary>Tells the news now, or at the end of the fill that is going on.</summary>
    public static void Tell(Action news)
    {
        if (held is null)
            news();
        else
            held.Add(news);
    }

    /// <summary>A fill inside another one is part of it.</summary>
    public static void DuringFill(Action fill)
    {
        if (held is not null)
        {
            fill();
            return;
        }

        List<Action> news = held = [];
        try
        {
            fill();
        }
        finally
        {
            held = null;
            news.ForEach(static tell => tell());
        }
    }
}
