namespace EmberAndOath.Server;

public sealed class Season
{
    public int season;
    public long startDate, endDate;

    /// <summary>For each group of the leaderboard a list that begins with its league.</summary>
    public List<List<int>> groups = [];
    public string protocolVersion = SignIn.PROTOCOL_VERSION;
}
