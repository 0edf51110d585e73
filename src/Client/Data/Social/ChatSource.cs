using static System.FormattableString;
using static EmberAndOath.Client.ChatMessageSourceType;

namespace EmberAndOath.Client;

/// <summary>Identifies a chat channel. Two objects for the same channel are equal.</summary>
public sealed record ChatSource
{
    public const int NO_TEAM = -1;

    public ChatMessageSourceType type;
    public string? clanId;
    public long matchId;
    public int teamId = NO_TEAM;

    /// <summary>The other player of a private channel.</summary>
    public long userId;

    public static ChatSource OfUser(long userId) => new() { type = USER, userId = userId };

    public static ChatSource OfClan(string? clanId) => new() { type = ChatMessageSourceType.CLAN, clanId = clanId };

    /// <summary>The key for the channel's number of unread messages and for its mute setting.</summary>
    public string GetAlertKey() => type switch
    {
        NONE => "chats_none",
        GLOBAL => "chats_global",
        CLAN => $"chats_clan_{clanId}",
        MATCH => Invariant($"chats_match_{matchId}"),
        MATCH_TEAM => Invariant($"chats_match_{matchId}_team_{teamId}"),
        MATCH_SPECTATORS => Invariant($"chats_match_{matchId}_spectators"),
        USER => Invariant($"chats_user_{userId}"),
        _ => "",
    };
}
