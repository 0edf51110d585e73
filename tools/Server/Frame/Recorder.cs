namespace EmberAndOath.Server;

/// <summary>
/// Records data for samples: sends requests to a new world, whose clock stands still, and writes the payload of each answer to a file.
/// </summary>
public sealed class Recorder
{
    private static readonly DateTimeOffset MOMENT = new(2026, 6, 10, 18, 0, 0, TimeSpan.Zero);

    private readonly Desk desk = new(World.Empty(seed: 1, MOMENT.ToUnixTimeMilliseconds(), clockRuns: false));
    private readonly Dictionary<string, string> payloads = [];

    /// <summary>False when a request was refused or failed.</summary>
    public static bool RecordAll(string folder)
    {
        var recorder = new Recorder();
        recorder.desk.Realm.Tell(area => area.Record(recorder));

        Directory.CreateDirectory(folder);
        foreach ((string name, string payload) in recorder.payloads)
            File.WriteAllText(Path.Combine(folder, name + ".json"), payload);
        return recorder.desk.Journal.Problems.Count == 0;
    }

    /// <summary>Sends a request as the account's client would, and keeps the payload under the name.</summary>
    public void Keep(string name, Account account, string request, object? members = null) =>
        payloads.Add(name, Ask(account, request, members).Payload ?? "null");

    /// <summary>Keeps what no request answers with, such as the members of a push.</summary>
    public void Keep(string name, object value) => payloads.Add(name, Json.Write(value));

    /// <summary>A request that only prepares another. All areas record in the same world, one after the other.</summary>
    public Reply Ask(Account account, string request, object? members = null)
    {
        User user = desk.Realm.World.UserOf(account);
        Reply reply = desk.Answer(new Call(request, (JObject)Json.ToToken(members ?? new { }))
        {
            Session = desk.Realm.Sessions.Open(user),
            Link = request.StartsWith('/') ? null : new Link(user.Id, hangUp: () => { }),
        })!;
        if (reply.Status != Reply.Ok.Status)
            desk.Journal.NoteProblem($"{request} wasn't recorded for {account}: {reply.Status} {reply.Result}");
        return reply;
    }
}
