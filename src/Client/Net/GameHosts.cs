using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>Where the game's own servers are. Read at each use, so that a change of the settings counts at once.</summary>
public static class GameHosts
{
    private static ServiceSettings Settings => ServiceSettings.Current;

    /// <summary>The game server runs twice, so that a new protocol can start while the old one is still played.</summary>
    public static string GetVersionSuffix() =>
        int.Parse(Constants.PROTOCOL_VERSION, CultureInfo.InvariantCulture) % 2 == 1 ? "a" : "b";

    public static string GameServer => string.Format(Settings.GAME_SERVER_URL, GetVersionSuffix());

    /// <summary>Whether an address belongs to one of our servers, which alone may see the session.</summary>
    public static bool Contains(string address) =>
        new[] { Settings.SERVICES_URL, GameServer, Settings.REPLAYS_URL, Settings.LEADERBOARDS_URL, Settings.ANALYTICS_URL }
            .Any(host => IsSameServer(host, address));

    private static bool IsSameServer(string one, string other) =>
        Uri.TryCreate(one, UriKind.Absolute, out Uri? first) && Uri.TryCreate(other, UriKind.Absolute, out Uri? second)
        && Uri.Compare(first, second, UriComponents.SchemeAndServer, UriFormat.Unescaped, StringComparison.OrdinalIgnoreCase) == 0;
}
