namespace EmberAndOath.Server;

/// <summary>
/// The open connections, and pushes to them. Pushes are sent after the answer to the request that caused them. Those to users who
/// aren't connected, such as made-up players, are dropped.
/// </summary>
public sealed class Links
{
    private readonly List<Link> open = [];
    private readonly List<(Link Link, string Text)> waiting = [];

    public bool IsOnline(User user) => Of(user).Any();

    /// <summary>A message of the kind with these members: <c>Push.To(user, "MATCH_CANCELED", new { matchId })</c>.</summary>
    public void To(User user, string kind, object? members = null) => Queue(Of(user), kind, members);

    public void To(IEnumerable<User> users, string kind, object? members = null) => Queue(users.Distinct().SelectMany(Of), kind, members);

    public void ToEverybody(string kind, object? members = null) => Queue(open, kind, members);

    public void ToChannel(string channel, string kind, object? members = null) =>
        Queue(open.Where(link => link.Channels.Contains(channel)), kind, members);

    /// <summary>Sends the text as it is, even if it is no valid message.</summary>
    public void Text(User user, string text) => waiting.AddRange(Of(user).Select(link => (link, text)));

    public void Flush()
    {
        foreach ((Link link, string text) in waiting)
            link.Send(text);
        waiting.Clear();
    }

    public void Add(Link link) => open.Add(link);

    public bool Remove(Link link) => open.Remove(link);

    public void Cut(User user) => Of(user).ToList().ForEach(link => link.Cut());

    public void CutAll() => open.ToList().ForEach(link => link.Cut());

    private IEnumerable<Link> Of(User user) => open.Where(link => link.UserId == user.Id);

    private void Queue(IEnumerable<Link> links, string kind, object? members) =>
        waiting.AddRange(links.Select(link => (link, link.Frame(kind, members))));
}
