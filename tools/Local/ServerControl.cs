using System.Text;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Local;

/// <summary>
/// Steers the stand-in server; every call returns when it is done. An account is one of <see cref="Accounts"/>, an id or an alias.
/// </summary>
public sealed class ServerControl(string address) : IDisposable
{
    private readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false, UseCookies = false });

    public string Address => address;

    /// <summary>Milliseconds since 1970.</summary>
    public long Now => (long)Ask("clock")["time"]!;

    /// <summary>The requests that it didn't know or couldn't read, and its own errors, since the world began.</summary>
    public IReadOnlyList<string> Problems => Ask("journal")["problems"]!.ToObject<List<string>>()!;

    public static bool IsListening(string address)
    {
        using var control = new ServerControl(address);
        try
        {
            return control.Now > 0;
        }
        catch (Exception nobody) when (nobody is HttpRequestException or InvalidOperationException or Newtonsoft.Json.JsonException)
        {
            return false;
        }
    }

    public void NewWorld(int seed = 1, long? time = null, bool clockRuns = true) => Ask("newWorld", new { seed, time, clockRuns });

    /// <summary>The value of a "Set-Cookie" header for a new session of the account.</summary>
    public string OpenSession(string account) => (string)Ask("signIn", new { account })["cookie"]!;

    /// <summary>Stores a session for the game in this process, as if the account had signed in on this device before.</summary>
    public void SignInThisGame(string account)
    {
        PersistentData.SetAccountAside();
        PersistentData.SetString(SessionCookie.KEY, OpenSession(account));
        PersistentData.SetBool(Variables.SHOWN_ONBOARDING_FINISHED, true);
        PersistentData.SetBool(Variables.GAMEMODE_AVAILABLE_SHOWN, true);
        PersistentData.Save();
    }

    /// <summary>Does everything that becomes due by then, and tells clients the new time.</summary>
    public void AdvanceClock(TimeSpan span) => Ask("clock", new { advanceSeconds = span.TotalSeconds });

    public void SetClock(long time, bool? runs = null) => Ask("clock", new { time, runs });

    /// <summary>Moves a stopped clock without telling the clients, because their own clocks have moved as far.</summary>
    public void LetPass(double seconds) => Ask("pass", new { seconds });

    /// <summary>The user's record as the server holds it.</summary>
    public UserInfo Read(string account) => SharedJson.Read<UserInfo>(Ask("account", new { account }));

    /// <summary>Merges into the user's record and pushes it: <c>new { economyInfo = new { softCurrency = 5 } }</c>.</summary>
    public void Change(string account, object change) => Ask("account", new { account, change });

    /// <summary>Grants <c>new { chestType = ChestType.FREE }</c> and the like, or holds it for the menu to claim. Nothing is pushed.</summary>
    public RewardInfo Give(string account, object reward, bool holds = false) =>
        SharedJson.Read<RewardInfo>(Ask("give", new { account, reward, holds }));

    /// <summary>Merges into the configuration. A running game only takes over its offers and events, when it fetches its records again.</summary>
    public void ChangeGameData(object change) => Ask("gameData", new { change });

    /// <summary>Begins a match by a queue's rules, with the accounts on its first seats and computers on the rest. Returns its id.</summary>
    public long StartMatch(QueueType queue, params string[] accounts) => (long)Ask("startMatch", new { queue, accounts })["matchId"]!;

    /// <summary>Merges into the rules of a queue's next matches: <c>new { maxAttackRounds = 2 }</c>.</summary>
    public void ChangeRules(QueueType queue, object change) => Ask("rules", new { queue, change });

    /// <summary>Plans and commits the running round for an account whose client isn't running.</summary>
    public void CommitFor(string account) => Ask("commit", new { account });

    public ServedMatch ReadMatch(long matchId) => SharedJson.Read<ServedMatch>(Ask("match", new { matchId }));

    /// <summary>Replaces a name in everything that is sent, to simulate a newer server. Null ends it.</summary>
    public void Rename(string name, string? newer) => Ask("rename", new { name, newer });

    public void Push(string account, string text) => Ask("push", new { account, text });

    public void Push(string account, Message message) => Push(account, SharedJson.Write(message));

    /// <param name="account">Null for all.</param>
    public void CutLink(string? account = null) => Ask("cut", new { account });

    /// <summary>Starts the server again. It still knows the accounts, but no queue, draft, lobby or match.</summary>
    public void Restart() => Ask("restart");

    /// <summary>From now on, players stay in their queue or lobby when their link is cut.</summary>
    public void KeepPlaces() => Ask("keepPlaces");

    public void ExpireSessions(string account) => Ask("expire", new { account });

    // What happens to the next request of a kind ("CLAIM_REWARD") or path ("/api/chest/openFreeChest").

    public void Delay(string request, double seconds) => Ask("fault", new { request, fault = "LATE", seconds });

    /// <summary>Handles the request at once, but answers later. Nothing is pushed.</summary>
    public void HoldAnswer(string request, double seconds) => Ask("fault", new { request, fault = "HELD", seconds });

    /// <summary>Handles the request twice, as if another device of the player had been faster.</summary>
    public void Repeat(string request) => Ask("fault", new { request, fault = "REPEATED" });

    public void Lose(string request) => Ask("fault", new { request, fault = "LOST" });

    public void LoseAnswer(string request) => Ask("fault", new { request, fault = "UNANSWERED" });

    public void Refuse(string request, Enum result) => Ask("fault", new { request, fault = "REFUSED", result });

    public void AnswerWithNonsense(string request) => Ask("fault", new { request, fault = "NONSENSE" });

    /// <summary>Pushes the player's whole record after the request was handled, but before it is answered.</summary>
    public void Overtake(string request, double seconds = 0.3) => Ask("fault", new { request, fault = "OVERTAKEN", seconds });

    public void CutLinkAt(string request) => Ask("fault", new { request, fault = "CUT" });

    /// <param name="seed">Null ends it.</param>
    public void StartMischief(int? seed) => Ask("mischief", new { seed });

    /// <summary>How often a kind or path was asked for since the world began.</summary>
    public int CountOf(string request) => (int?)Ask("journal")["requests"]![request] ?? 0;

    public void ThrowOnProblems()
    {
        if (Problems is [_, ..] problems)
            throw new InvalidOperationException($"The server complains: {string.Join('\n', problems)}");
    }

    /// <summary>Any path below /control/, also one that an area has added.</summary>
    public JObject Ask(string command, object? members = null)
    {
        using HttpResponseMessage answer = http.Send(new(HttpMethod.Post, $"{address}/control/{command}")
        {
            Content = new StringContent(SharedJson.Write(members ?? new { }), Encoding.UTF8, "application/json"),
        });
        using var body = new StreamReader(answer.Content.ReadAsStream());
        return answer.IsSuccessStatusCode
            ? SharedJson.Read<JObject>(body.ReadToEnd())
            : throw new InvalidOperationException($"The server refused /control/{command} with {(int)answer.StatusCode}.");
    }

    public void Dispose() => http.Dispose();
}
