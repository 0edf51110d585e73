namespace EmberAndOath.Client;

public static class ChatMessageSourceTypeExtensions
{
    /// <summary>The channel's title. Private channels have none, as they are named after the other player.</summary>
    public static LocKey GetLocKey(this ChatMessageSourceType type) => type switch
    {
        ChatMessageSourceType.GLOBAL => LocKey.CHAT_GLOBAL,
        ChatMessageSourceType.CLAN => LocKey.CHAT_CLAN,
        ChatMessageSourceType.MATCH => LocKey.CHAT_MATCH,
        ChatMessageSourceType.MATCH_TEAM => LocKey.CHAT_TEAM,
        ChatMessageSourceType.MATCH_SPECTATORS => LocKey.CHAT_SPECTATORS,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
