using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>A match's id as players pass it on: "#" and a few letters.</summary>
public static class MatchNumber
{
    public const string EXAMPLE = "#PGNGRW";

    public static string Write(long matchId) => "#" + Constants.matchIdHash.EncodeLong(matchId);

    /// <summary>Takes the plain id as well. None for any other text.</summary>
    public static long? Read(string text)
    {
        if (text.StartsWith('#'))
            return Constants.matchIdHash.DecodeLong(text[1..].ToUpperInvariant()) is [long first, ..] ? first : null;

        return long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long matchId) ? matchId : null;
    }
}
