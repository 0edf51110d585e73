using static System.FormattableString;
using static EmberAndOath.Client.ChatMessageSourceType;

namespace EmberAndOath.Client;

/// <summary>Names a channel of the chat. Two that name the same one are equal.</summary>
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

    /// <summary>Under which its unread messages are counted, and under which it is muted.</summary>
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
