/*
 * Stores and delivers chat lines for private, match, team, spectator, clan and world channels. A
 * request's ids become a ChatAddress, whose key finds the channel's list in the world's shared
 * ChatLines. Send checks membership and the recipient's wishes, then Say stores the line, updates
 * both sides' conversations and passes it to Tell for delivery. Say can also be called directly,
 * in which case the caller must have done the checks.
 */
namespace EmberAndOath.Server;

/// <summary>The latest messages of each channel, who may read and write there, and who is sent new ones.</summary>
public sealed class Chats : Area
{
    private const int KEPT_LINES = 200;

    private static readonly string[] ANSWERS =
        ["Well met!", "One more battle, then I'm yours.", "Ha! Next time I take Australia first.", "Agreed. See you on the map."];

    public override void Forget(User user)
    {
        foreach (User other in World.Users)
            other.info.userConversations.Remove(user.Id);
    }

    /// <summary>Keeps the message and sends it to the channel, without checking whether the sender may write there.</summary>
    public void Say(User sender, ChatAddress to, string text, long date)
    {
        List<ChatInfo> lines = LinesOf(sender, to);
        var line = new ChatInfo
        {
            userId = sender.Id, alias = sender.Alias, avatarType = sender.Account.avatarType, country = sender.Account.displayCountry,
            admin = sender.Account.admin, userClanName = World.ClanOf(sender)?.name, text = text,
            recipientUserId = to.OtherUserId, matchId = to.MatchId, teamId = to.TeamId, spectator = to.Spectator, clanId = to.ClanId,

            // Clients find unread messages by their dates, so no two may have the same date.
            creationDate = lines is [.., var last] ? Math.Max(date, last.creationDate + 1) : date,
        };
        lines.Add(line);
        // One line is added per call, so dropping the oldest is enough to stay at 200.
        if (lines.Count > KEPT_LINES)
            lines.RemoveAt(0);

        if (World.FindUser(to.OtherUserId) is { } recipient)
        {
            ConversationOf(recipient, sender).lastMessageDate = line.creationDate;
            UserConversation own = ConversationOf(sender, recipient);
            // Senders have read their own message, so for them both dates move. The recipient's
            // read date stays behind, which marks the conversation as unread.
            own.lastMessageDate = own.lastReadDate = line.creationDate;
        }
        Tell(sender, to, new { chatJson = Json.Write(line) });
    }

    [Handles("GET_CHAT")]
    private Reply GetLines(User user, long userId, long matchId, int teamId, bool spectator, string? clanId)
    {
        var address = new ChatAddress(userId, matchId, teamId, spectator, clanId);
        RequireMember(user, address);
        return Reply.Packed(new { chats = LinesOf(user, address) });
    }

    [Handles("SEND_CHAT")]
    private void Send(User user, string text, long recipientUserId, long matchId, int teamId, bool spectator, string? clanId)
    {
        var address = new ChatAddress(recipientUserId, matchId, teamId, spectator, clanId);
        Require(text.Length > 0);
        RequireMember(user, address);
        if (World.FindUser(recipientUserId) is { } recipient)
        {
            RequireWelcome(user, recipient);
            // Made-up users answer by themselves. The answer goes straight to Say, without the
            // checks above, and its date is read when the delayed call runs.
            if (recipient.isMadeUp)
                InAMoment(() => Say(recipient, new ChatAddress(user.Id), Chance.Pick(ANSWERS), Now));
        }
        Say(user, address, text, Now);
    }

    [Handles("UPDATE_CONVERSATION")]
    private static void UpdateConversation(User user, long userId, bool close)
    {
        // Closing removes the user's own entry; the other side's entry and the stored lines
        // remain. Otherwise the conversation is marked as read up to its last message.
        if (close)
            user.info.userConversations.Remove(userId);
        else if (user.info.userConversations.GetValueOrDefault(userId) is { } conversation)
            conversation.lastReadDate = conversation.lastMessageDate;
    }

    [Handles("VOICE_CHAT_REQUEST")]
    private void Ring(User user, long recipientUserId, JObject voiceChatRequest)
    {
        User recipient = World.GetUser(recipientUserId);
        // The request is passed on as it came, so the caller named inside it must be the user who
        // sent it.
        Require((long?)voiceChatRequest["userId"] == user.Id);
        RequireWelcome(user, recipient);
        Push.To(recipient, "VOICE_CHAT_REQUEST", new { recipientUserId, voiceChatRequest });
    }

    /// <summary>
    /// A private chat needs an existing user other than oneself, a clan chat one's own clan, and a
    /// match chat a place among its players. Spectator and world channels have no such condition.
    /// </summary>
    private void RequireMember(User user, ChatAddress address)
    {
        if (address.OtherUserId != 0)
            Require(World.GetUser(address.OtherUserId) != user);
        else if (address.ClanId != null)
            Require(address.ClanId == user.ClanId);
        else if (address is { MatchId: not 0, Spectator: false } && PlayersOf(address) is { } players)
            Require(players.Contains(user));
    }

    private void RequireWelcome(User sender, User recipient)
    {
        // A block is tested first and holds between friends too. Friendship matters only if the
        // recipient refuses messages from strangers.
        Require(!recipient.info.policyInfo.blockedUserIds.Contains(sender.Id), Result.BLOCKED_BY_RECIPIENT);
        Require(recipient.info.userSetting.allowMessagesFromNonFriends || World.FriendsOf(recipient).Contains(sender), Result.NEED_FRIENDSHIP);
    }

    private void Tell(User sender, ChatAddress to, object members)
    {
        if (to.Spectator)
            Push.ToChannel($"spectatorChat_{to.MatchId}", "CHAT", members);
        else if (to.OtherUserId != 0)
            Push.To(World.FindUsers([sender.Id, to.OtherUserId]), "CHAT", members);
        else if (to.ClanId != null)
            Push.To(World.MembersOf(World.ClanOf(sender)), "CHAT", members);
        else
            Push.To(PlayersOf(to) ?? World.Users, "CHAT", members);
    }

    /// <summary>
    /// Looks for a running match first and then for a lobby. NO_TEAM selects the players of each
    /// team, and a lobby returns its users whatever the team. Null means that neither was found,
    /// and Tell then sends to all users, as the world's chat needs.
    /// </summary>
    private IEnumerable<User>? PlayersOf(ChatAddress address) => Get<Matches>().Find(address.MatchId) is { } match
        ? World.FindUsers(match.Settings.slotInfos
            .Where(slot => address.TeamId == ChatAddress.NO_TEAM || slot.teamId == address.TeamId).Select(slot => slot.userId))
        : Get<Lobbies>().Find(address.MatchId) is { } lobby ? World.FindUsers(lobby.UserIds) : null;

    private List<ChatInfo> LinesOf(User user, ChatAddress address) => World.Part<ChatLines>().byChannel.GetOrAdd(address.KeyFor(user));

    /// <summary>
    /// Each side has its own entry, stored under the other's id and created on first use.
    /// </summary>
    private static UserConversation ConversationOf(User user, User other) =>
        user.info.userConversations.GetOrAdd(other.Id, () => new() { userId = user.Id, otherUserId = other.Id });

    private sealed class ChatLines
    {
        public Dictionary<string, List<ChatInfo>> byChannel = [];
    }
}
