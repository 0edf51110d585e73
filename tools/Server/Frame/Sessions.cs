using System.Security.Cryptography;
using System.Text;

namespace EmberAndOath.Server;

/// <summary>Finds the user to whom a session cookie belongs. The world saves only digests, so nobody can sign in with what its file holds.</summary>
public sealed class Sessions(World world)
{
    public const string COOKIE = "PLAY_SESSION";

    public static string CookieFor(string session) => $"{COOKIE}={session}; Path=/; HTTPOnly";

    public static string Digest(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    public string Open(User user)
    {
        string session = $"{RandomNumberGenerator.GetHexString(32, lowercase: true)}-userId={user.Id}";
        world.sessions[Digest(session)] = user.Id;
        return session;
    }

    public User? Find(string? session) =>
        session != null && world.sessions.TryGetValue(Digest(session), out long userId) ? world.FindUser(userId) : null;

    public void CloseAll(User user) => world.sessions = world.sessions.Where(session => session.Value != user.Id).ToDictionary();
}
