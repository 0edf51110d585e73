/*
 * Turns the signed-in user's bans into yes-or-no checks that explain a refusal themselves. Each
 * public check reads Policy and gives true when nothing forbids the step; otherwise a Refuse
 * overload builds the text, shows it as an alert and gives false. The chat check falls through to
 * the online check, but the mode checks look only at their own bans.
 */
namespace EmberAndOath.Client;

/// <summary>Checks for bans before the player enters a chat or an online match. A check that gives false has shown the reason.</summary>
public static class PolicyController
{
    /// <summary>
    /// With nobody signed in, a new PolicyInfo is judged instead, so the checks need no null test.
    /// </summary>
    private static PolicyInfo Policy => InformationController.SignedInUser?.policyInfo ?? new PolicyInfo();

    public static bool CheckChatBan() =>
        Policy.HasChatBan() ? Refuse(LocKey.POLICY_CHAT_BAN, Policy.GetChatBanRemainingSeconds()) : CheckOnlineBan();

    public static bool CheckOnlineBan() =>
        Policy.HasTemporaryOnlineBan() ? Refuse(LocKey.POLICY_ONLINE_BAN, Policy.GetOnlineBanRemainingSeconds())
        : !Policy.HasPermanentOnlineBan() || Refuse(LocKey.POLICY_PERMANENT_BAN);

    /// <summary>
    /// The permanent ban comes first, and &amp;&amp; stops there, so a player with both bans sees
    /// one alert.
    /// </summary>
    public static bool CheckFfaBan() => CheckModeBan(PenaltyType.FFA_PERMANENT_BAN)
        && (!Policy.HasTemporaryFfaBan() || Refuse(LocKey.POLICY_GAME_MODE_TEMPORARY_BAN, Policy.GetFfaBanRemainingSeconds()));

    public static bool CheckTeamBan() => CheckModeBan(PenaltyType.TEAM_PERMANENT_BAN);

    public static bool Check1V1Ban() => CheckModeBan(PenaltyType.ONEVONE_PERMANENT_BAN);

    private static bool CheckModeBan(PenaltyType ban) =>
        !Policy.penalties.Exists(penalty => penalty.penaltyType == ban) || Refuse(LocKey.POLICY_GAME_MODE_BAN);

    private static bool Refuse(LocKey reason, int seconds) =>
        Refuse(Localization.Say(reason, StringUtils.GetTimeString(seconds, showZeros: true, spaces: Localization.SelectedLanguageCursive)));

    private static bool Refuse(LocKey reason) => Refuse(Localization.Say(reason));

    private static bool Refuse(string reason)
    {
        AlertViewController.Instance.Tell(reason);
        return false;
    }
}
