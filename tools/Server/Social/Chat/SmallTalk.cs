/*
 * Fills the world chat, the clan chats and the veteran's private conversations through a single
 * helper, Talk, which spreads a list of lines over some speakers and hands each line to Chats.Say.
 * SeedWorld covers the channels that many share. SeedAccount does its work for the veteran alone,
 * and also writes the two entries of the support conversation.
 */
namespace EmberAndOath.Server;

/// <summary>Seeds the chats with messages, so that no channel is empty.</summary>
public sealed class SmallTalk : Area
{
    private const int VETERANS_CONVERSATIONS = 6;

    private static readonly string[] IN_THE_WORLD =
    [
        "Anybody up for two against two?", "Кто со мной в командный бой?", "I held Madagascar for nine rounds with one troop.",
        "오늘 토너먼트 같이 하실 분?", "Wer Australien nicht nimmt, ist selber schuld.", "حظًا موفقًا للجميع في البطولة", "Good luck tonight, all of you!",
    ];

    private static readonly string[] IN_A_CLAN =
    [
        "Thanks for the Artillery copies. Level 3 at last!",
        "The team tournament opens tonight. Who still needs a partner? Speak up before the lists close, I won't ask a third time.",
        "I'm in. We hold the north, as always.", "As always, he says. Last time you lost Iceland in round two.", "That was a feint.",
        "Bring Paratroopers, they never guard the coast.", "Third in the season ranking, everyone. One more push!",
    ];

    private static readonly string[] BETWEEN_FRIENDS = ["That last round was close.", "You had it until the air raid.", "Revenge tonight?"];

    public override void SeedWorld()
    {
        Talk([.. Chance.PickSome(World.MadeUpUsers, IN_THE_WORLD.Length)], _ => new ChatAddress(), IN_THE_WORLD, hoursAgo: 1);
        // Made-up members do the talking here, five at most. In a clan without them the array is
        // empty and Talk writes nothing.
        foreach (Clan clan in World.clans.Values)
            Talk([.. World.MembersOf(clan).Where(member => member.isMadeUp).Take(5)],
                _ => new ChatAddress(ClanId: clan.id), IN_A_CLAN, hoursAgo: 2);
    }

    /// <summary>The veteran's newest conversation is unread, and so is the reply of the support.</summary>
    public override void SeedAccount(User user, Account account)
    {
        if (account != Account.VETERAN)
            return;

        foreach ((int number, User friend) in World.FriendsOf(user).Take(VETERANS_CONVERSATIONS).Index())
        {
            // Each speaker addresses the other one, so both sides land in one conversation. The
            // friend has the first and the third line. Conversations start 1, 21, 41 hours ago and
            // so on, which makes number 0 the newest.
            Talk([friend, user], speaker => new ChatAddress(speaker == user ? friend.Id : user.Id), BETWEEN_FRIENDS, hoursAgo: 1 + 20 * number);
            if (number > 0)
                user.info.userConversations[friend.Id].lastReadDate = user.info.userConversations[friend.Id].lastMessageDate;
        }
        user.info.userFeedbacks =
        [
            new() { userId = user.Id, text = "My chest didn't open after the last battle.", creationDate = Now - Time.Days(3) },
            new() { userId = user.Id, text = "Sorry about that! It waits on your home page.", reply = true, creationDate = Now - Time.Days(2) },
        ];
    }

    public override void Record(Recorder recorder) => recorder.Keep("clanChat", Account.VETERAN, "GET_CHAT",
        new { userId = 0, matchId = 0, teamId = ChatAddress.NO_TEAM, spectator = false, clanId = World.UserOf(Account.VETERAN).ClanId });

    private void Talk(User[] speakers, Func<User, ChatAddress> address, string[] lines, int hoursAgo)
    {
        // Without speakers the loop must not start, since the remainder by a length of zero would
        // throw.
        for (int i = 0; i < lines.Length && speakers.Length > 0; i++)
        {
            User speaker = speakers[i % speakers.Length];
            // Lines are 8 minutes apart. The seventh (i = 6) comes 48 minutes after the first, so
            // with hoursAgo 1 it is 12 minutes old. A ninth line there would be dated 4 minutes in
            // the future.
            Get<Chats>().Say(speaker, address(speaker), lines[i], Now - Time.Hours(hoursAgo) + Time.Seconds(8 * 60 * i));
        }
    }
}
