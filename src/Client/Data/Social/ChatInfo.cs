/*
 * Carries a message and works out its channel from the ids that are set: first a recipient, then a
 * match, then a clan, and otherwise the global chat.
 */
namespace EmberAndOath.Client;

/// <summary>A chat message with its sender.</summary>
public sealed class ChatInfo : NamedUser
{
    public string text = "";
    public long creationDate;
    public bool admin;
    public string? userClanName;

    // The channel that it was sent to
    public long recipientUserId;
    public long matchId;
    public int teamId;
    public bool spectator;
    public string? clanId;

    public ChatSource GetSource()
    {
        // The conversation is named after the other player: for local user 7, messages from 7 to 9
        // and from 9 to 7 both give 9.
        if (recipientUserId != 0)
            return new() { type = ChatMessageSourceType.USER, userId = userId == InformationController.LocalUserId ? recipientUserId : userId };
        if (matchId == 0)
            return new() { type = clanId is null ? ChatMessageSourceType.GLOBAL : ChatMessageSourceType.CLAN, clanId = clanId };
        // Checked before the team, so a spectator's teamId is ignored.
        if (spectator)
            return new() { type = ChatMessageSourceType.MATCH_SPECTATORS, matchId = matchId };
        bool isForTeam = teamId != ChatSource.NO_TEAM;
        return new() { type = isForTeam ? ChatMessageSourceType.MATCH_TEAM : ChatMessageSourceType.MATCH, matchId = matchId, teamId = teamId };
    }
}
