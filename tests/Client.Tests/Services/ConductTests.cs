/*
 * Checks what penalties forbid, which words the filter hides and which presence is shown or sent.
 * The penalty test runs all the checks in CHECKS against one penalty and compares the names of
 * those that fail, then the alert that they opened. The presence tests connect an account, because
 * they depend on what the server says or is told.
 */
using static EmberAndOath.Rules.PenaltyType;

namespace EmberAndOath.Client.Tests;

public sealed class ConductTests : ServiceTest
{
    /// <summary>
    /// A check returns false when it stops the player. The expected lists name the checks in this
    /// order.
    /// </summary>
    private static readonly Dictionary<string, Func<bool>> CHECKS = new()
    {
        ["chat"] = PolicyController.CheckChatBan, ["online"] = PolicyController.CheckOnlineBan, ["all"] = PolicyController.CheckFfaBan,
        ["team"] = PolicyController.CheckTeamBan, ["duel"] = PolicyController.Check1V1Ban,
    };

    /// <summary>
    /// With -1 a penalty has already ended: the chat ban no longer holds, but the permanent bans
    /// do.
    /// </summary>
    [Theory]
    [InlineData(BEHAVIOR_CHAT_BAN, 3600, "chat", LocKey.POLICY_CHAT_BAN)]
    [InlineData(BEHAVIOR_CHAT_BAN, -1, "", LocKey.OK)]
    [InlineData(SURRENDER_ONLINE_BAN, 3600, "chat online", LocKey.POLICY_ONLINE_BAN)]
    [InlineData(CHEAT_PERMANENT_BAN, -1, "chat online", LocKey.POLICY_PERMANENT_BAN)]
    [InlineData(FFA_TEMPORARY_BAN, 3600, "all", LocKey.POLICY_GAME_MODE_TEMPORARY_BAN)]
    [InlineData(FFA_PERMANENT_BAN, -1, "all", LocKey.POLICY_GAME_MODE_BAN)]
    [InlineData(TEAM_PERMANENT_BAN, -1, "team", LocKey.POLICY_GAME_MODE_BAN)]
    [InlineData(ONEVONE_PERMANENT_BAN, -1, "duel", LocKey.POLICY_GAME_MODE_BAN)]
    [InlineData(CHEAT_WARNING, 3600, "", LocKey.OK)]
    public void A_ban_stops_what_it_is_about_and_says_so(PenaltyType ban, int secondsLeft, string stopped, LocKey reason)
    {
        Stage.SignIn().policyInfo.penalties = [new() { penaltyType = ban, endDate = ServerClock.Now + secondsLeft * 1000 }];
        Assert.Equal(stopped, string.Join(' ', CHECKS.Where(check => !check.Value()).Select(check => check.Key)));
        Assert.Equal(stopped == "" ? null : Localization.Say(reason, StringUtils.GetTimeString(3600, showZeros: true, spaces: false)), AlertText);
    }

    /// <summary>
    /// A star at the end takes in the rest of the word, so BADLY becomes five stars, but one in
    /// front does not make grass match. A question mark is exactly one character, which spares
    /// coat, and a dot is only a dot. Case is ignored.
    /// </summary>
    [Theory]
    [InlineData("bad*", "So BADLY done", "So ***** done")]
    [InlineData("?at", "a cat, a coat", "a ***, a coat")]
    [InlineData("*ass", "ass in the grass", "*** in the grass")]
    [InlineData("a.b", "a.b axb", "*** axb")]
    public void Listed_words_are_hidden(string word, string text, string shown)
    {
        FilterManager.Instance.words = [word];
        Assert.Equal(shown, FilterManager.Instance.Filter(text));
    }

    [Fact]
    public void The_player_is_shown_where_he_is_even_if_the_server_has_told_it_earlier()
    {
        long own = ConnectAs(Accounts.VETERAN).accountInfo.userId;
        PresenceManager.Instance.UpdatePresence(PresenceState.MENU);
        // The server's word about the player himself must not replace what the client knows.
        InformationController.Instance.SetUserPresence(own, """{"state": "RANKED_MATCH"}""");
        Assert.Equal(PresenceState.MENU, InformationController.Instance.GetPresence(own)!.state);
    }

    [Fact]
    public void Who_hides_tells_the_server_only_what_is_forced()
    {
        ConnectAs(Accounts.VETERAN).userSetting.hideOnlineStatus = true;
        PresenceManager.Instance.UpdatePresence(PresenceState.QUEUE);
        PresenceManager.Instance.UpdatePresence(PresenceState.OFFLINE, forceUpdate: true);
        Ask<bool, UserInfo?>(done => CacheManager.Instance.GetUserInfo(1, done));   // answered after both
        Assert.Equal(1, Server.CountOf("UPDATE_PRESENCE"));
        // QUEUE was not sent but is remembered, and going offline does not overwrite it.
        Assert.Equal(PresenceState.QUEUE, PresenceManager.Instance.LastOnlineState);
    }
}
