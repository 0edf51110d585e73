/*
 * Loads what the player wants to visit from the server and then leaves the menu or opens a screen
 * over it. The answers come later, so each callback checks that its call is still wanted before it
 * acts. Links go through FollowLink, which holds them back until the start flow is over.
 */
namespace EmberAndOath.Client;

// Visits other players, their matches and the chat, also by links.
public sealed partial class MenuViewController
{
    public void ViewLive(long matchId) => Whereabouts.GoElsewhere(() => CallServer(call =>
        PlayerMatchModule.GetResync(matchId, spectator: true, (result, settings, gameJson, turnActionsJson, turnTime) =>
        {
            // Succeeded comes first, so it sees the result even if the call is no longer wanted.
            // Place must still be null, because the player may have gone elsewhere while the
            // answer was on its way.
            if (call.Succeeded(result == PlayerMatchModuleResult.SUCCESS, LocKey.MATCH_SPECTATE_ERROR) && call.IsWanted && Whereabouts.Place is null)
                MatchLoader.LoadLive(matchId, settings!, gameJson!, turnTime, turnActionsJson);
        }).CancelWith(SceneObject)));

    public void ViewReplay(long matchId) => ViewReplay(matchId, profile: null);

    /// <param name="profile">The player in whose profile the replay was chosen. It opens again after the replay.</param>
    public void ViewReplay(long matchId, UserInfo? profile) => CallServer(call => ReplayService.GetMatch(matchId, (result, match) =>
    {
        if (!call.Succeeded(result) || !call.IsWanted)
            return;

        // The version is compared before the stored text is read, so a replay of another version
        // gets its own message and not the unknown error.
        if (match!.version != Constants.REPLAY_VERSION)
            AlertViewController.Instance.Tell(LocKey.ERROR_REPLAY_VERSION_MISMATCH);
        else if (StoredReplay.Read(match.json) is { } replay)
            Whereabouts.GoElsewhere(() => MatchLoader.LoadReplay(matchId, match.gameSettings, replay.GameJson, replay.MatchActions, profile));
        else
            AlertViewController.Instance.Tell(LocKey.ERROR_UNKNOWN_ERROR);
    }));

    public void ViewUser(long userId) => CallServer(call => UserModule.GetBasicUserInfo(userId, (result, user) =>
    {
        if (call.Succeeded(result) && call.IsWanted)
            Screens.Get<ProfileViewController>().Show(user!, this);
    }));

    public void OnViewReplayLink(long matchId) => FollowLink(Variables.REPLAY_ID, () => ViewReplay(matchId));

    public void OnViewUserLink(long userId) => FollowLink(Variables.LINK_USER_ID, () => ViewUser(userId));

    public void OpenChat() => ChatViewController.Instance.Show(this);

    /// <summary>
    /// The user's clan is read only if forceClanTab is true. Otherwise the chat gets null as its
    /// source.
    /// </summary>
    public void OpenChat(bool forceClanTab) => ChatViewController.Instance.Show(
        forceClanTab ? ChatSource.OfClan(User.userClan.clanId.Value) : null, this);

    public void OpenLinkPanel(LinkMode mode)
    {
        // The mode is set before the panel is presented.
        Screens.Get<LinkAccountViewController>().LinkMode = mode;
        PresentOverAll(Screens.Get<LinkAccountViewController>());
    }

    // A link that comes before startFlowDone is stored under its key, and MenuStartFlow follows it.
    private void FollowLink(string key, Action follow)
    {
        if (!startFlowDone)
            return;

        follow();
        // Deleted so that the same link isn't followed again from storage.
        PersistentData.DeleteKey(key);
        PersistentData.Save();
    }
}
