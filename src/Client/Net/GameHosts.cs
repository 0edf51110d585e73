using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>The addresses of the game's own servers, read from the settings at each use.</summary>
public static class GameHosts
{
    private static ServiceSettings Settings => ServiceSettings.Current;

    /// <summary>Two game servers run side by side, so that a new protocol can start while the old one is still played.</summary>
    public static string GetVersionSuffix() =>
        int.Parse(Constants.PROTOCOL_VERSION, CultureInfo.InvariantCulture) % 2 == 1 ? "a" : "b";

    public static string GameServer => string.Format(Settings.GAME_SERVER_URL, GetVersionSuffix());

    /// <summary>Whether an address belongs to one of our servers. No other server may get the session cookie.</summary>
    public static bool Contains(string address) =>
        new[] { Settings.SERVICES_URL, GameServer, Settings.REPLAYS_URL, Settings.LEADERBOARDS_URL, Settings.ANALYTICS_URL }
            .Any(host => IsSameServer(host, address));

    private static bool IsSameServer(string one, string other) =>
        Uri.TryCreate(one, UriKind.Absolute, out Uri? first) && Uri.TryCreate(other, UriKind.Absolute, out Uri? second)
        && Uri.Compare(first, second, UriComponents.SchemeAndServer, UriFormat.Unescaped, StringComparison.OrdinalIgnoreCase) == 0;
}
