namespace EmberAndOath.Server;

/// <summary>Counts requests and collects problems, for tests to check.</summary>
public sealed class Journal
{
    private const int MOST_PROBLEMS = 100;

    public Dictionary<string, int> Requests { get; } = [];

    /// <summary>Requests that the server doesn't know or can't read, and its own errors.</summary>
    public List<string> Problems { get; } = [];

    public void NoteRequest(Call call) => Requests[call.Name] = Requests.GetValueOrDefault(call.Name) + 1;

    public void NoteProblem(string problem)
    {
        if (Problems.Count >= MOST_PROBLEMS || Problems.Contains(problem))
            return;
        Problems.Add(problem);
        Console.Error.WriteLine($"server: {problem}");
    }

    public void Clear()
    {
        Requests.Clear();
        Problems.Clear();
    }
}
