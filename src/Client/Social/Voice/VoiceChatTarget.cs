using static System.FormattableString;

namespace EmberAndOath.Client;

/// <summary>Whom a voice call reaches.</summary>
public abstract record VoiceChatTarget
{
    public abstract string ChannelName { get; }

    /// <summary>The name to show, prepared for a label.</summary>
    public abstract string Title { get; }
}

public sealed record VoiceChatFriendInfo(long userId, string alias) : VoiceChatTarget
{
    /// <summary>The smaller id comes first, so that both players join the same channel.</summary>
    public override string ChannelName =>
        Invariant($"p2p_{Math.Min(userId, InformationController.LocalUserId)}_{Math.Max(userId, InformationController.LocalUserId)}");

    public override string Title => PlayerText.Line(alias);
}

public sealed record VoiceChatMatchInfo(long matchId, int team) : VoiceChatTarget
{
    public const string PREFIX = "match_";

    public override string ChannelName => Invariant($"{PREFIX}{matchId}_team_{team}");
    public override string Title => Localization.Say(LocKey.CHAT_TEAM);
}

/// <param name="name">Empty while the clan's record hasn't been fetched.</param>
public sealed record VoiceChatClanInfo(string clanId, string name) : VoiceChatTarget
{
    public override string ChannelName => $"clan_{clanId}";
    public override string Title => name.Length > 0 ? PlayerText.Line(name) : Localization.Say(LocKey.CHAT_CLAN);
}
