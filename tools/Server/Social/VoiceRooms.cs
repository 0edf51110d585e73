namespace EmberAndOath.Server;

/// <summary>
/// Issues the tokens of the voice chat. It also keeps who is in which channel, for the pretend voice service: the games on this
/// machine share only this server.
/// </summary>
public sealed class VoiceRooms : Area
{
    // The user and the channel for which each token is valid. The channel is null for a login. A token can be used once.
    private readonly Dictionary<string, (long UserId, string? Channel)> tokens = [];
    private readonly Dictionary<long, string> channelOf = [];

    public override void Disconnected(User user) => channelOf.Remove(user.Id);

    [Handles("/api/social/getLoginAccessToken")]
    private Reply GetLoginToken(User user) => Issue(user, null);

    [Handles("/api/social/getJoinChannelAccessToken")]
    private Reply GetChannelToken(User user, string channelName)
    {
        Require(MayJoin(user, channelName));
        return Issue(user, channelName);
    }

    [Handles("/control/voice/admit")]
    private Reply Admit(long userId, string token, string? channel = null)
    {
        bool admitted = tokens.Remove(token, out (long, string?) issued) && issued == (userId, channel);
        if (admitted && channel != null)
            channelOf[userId] = channel;
        return Reply.Body(new { admitted });
    }

    [Handles("/control/voice/leave")]
    private Reply LeaveChannel(long userId) => Reply.Body(new { left = channelOf.Remove(userId) });

    [Handles("/control/voice/participants")]
    private Reply ListParticipants(string channel) =>
        Reply.Body(new { userIds = channelOf.Where(entry => entry.Value == channel).Select(entry => entry.Key) });

    private bool MayJoin(User user, string channel) => channel.Split('_', 2) switch
    {
        ["p2p", var userIds] => userIds.Split('_').Contains($"{user.Id}"),
        ["clan", var clanId] => clanId == user.ClanId,
        _ => Get<Matches>().Running.Any(match =>
            match.Game.GetPlayerWithId(user.Id) is { } player && channel == $"match_{match.Id}_team_{player.TeamId}"),
    };

    private Reply Issue(User user, string? channel)
    {
        string token = Guid.NewGuid().ToString("N");
        tokens[token] = (user.Id, channel);
        return Reply.Text(token);
    }
}
