using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>Writes a match's id in the short form that players share: "#" and a few letters.</summary>
public static class MatchNumber
{
    public const string EXAMPLE = "#PGNGRW";

    public static string Write(long matchId) => "#" + Constants.matchIdHash.EncodeLong(matchId);

    /// <summary>Reads the short form or the plain id. Null for any other text.</summary>
    public static long? Read(string text)
    {
        if (text.StartsWith('#'))
            return Constants.matchIdHash.DecodeLong(text[1..].ToUpperInvariant()) is [long first, ..] ? first : null;

        return long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long matchId) ? matchId : null;
    }
}
