namespace EmberAndOath.Server;

/// <summary>Decides what goes wrong with a request: what a test has ordered, or with "--mischief" something random.</summary>
public sealed class Faults
{
    private const int MISCHIEF_ONE_IN = 12;
    private const double LATEST_SECONDS = 7;   // the client gives up on a message after five

    private readonly Lock turn = new();
    private readonly List<(string Request, Fault Fault)> ordered = [];
    private Random? mischief;

    public void Order(string request, Fault fault)
    {
        lock (turn)
            ordered.Add((request, fault));
    }

    /// <param name="seed">Null ends it.</param>
    public void StartMischief(int? seed)
    {
        lock (turn)
            mischief = seed == null ? null : new Random(seed.Value);
    }

    public void Clear()
    {
        lock (turn)
        {
            ordered.Clear();
            mischief = null;
        }
    }

    public Fault? TakeFor(string request)
    {
        lock (turn)
        {
            int index = ordered.FindIndex(order => order.Request == request);
            if (index < 0)
                return request.StartsWith("/control/", StringComparison.Ordinal) ? null : Invent();
            Fault fault = ordered[index].Fault;
            ordered.RemoveAt(index);
            return fault;
        }
    }

    private Fault? Invent() => mischief != null && mischief.OneIn(MISCHIEF_ONE_IN)
        ? new(mischief.Pick(Enum.GetValues<FaultType>().Except([FaultType.REPEATED]).ToArray()), Result.UNKNOWN_ERROR, TimeSpan.FromSeconds(mischief.NextDouble() * LATEST_SECONDS))
        : null;
}
