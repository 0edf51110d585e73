namespace EmberAndOath.Local;

/// <summary>A match as the stand-in server has it.</summary>
public sealed class ServedMatch
{
    public string gameJson = "";

    /// <summary>The actions of each round that was played.</summary>
    public List<string> rounds = [];

    /// <summary>The players who haven't committed the running round.</summary>
    public List<long> awaited = [];

    /// <summary>The player whose client plans for the computer players.</summary>
    public long? botHost;
}
