namespace EmberAndOath.Client;

/// <summary>What a player does about a clan that isn't theirs, from a list or from the clan's card.</summary>
/// <param name="joined">The player is in the clan now.</param>
/// <param name="pendingChanged">Told what is pending between the player and a clan now.</param>
public sealed class ClanJoining(UIViewController screen, Action? joined, Action<Clan, ClanRequestType?> pendingChanged)
{
    /// <summary>What a member is told who tries to join.</summary>
    public LocKey AlreadyInClan { get; init; } = LocKey.ERROR_YOU_ALREADY_HAVE_CLAN;

    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>None when the player may join, or ask to.</summary>
    public static string? ObstacleToJoin(Clan clan, LocKey alreadyInClan = LocKey.ERROR_YOU_ALREADY_HAVE_CLAN) =>
        Obstacle(clan, alreadyInClan, clan.requiredPoints);

    /// <summary>Who is invited needs no trophies.</summary>
    public static string? ObstacleToAccept(Clan clan) => Obstacle(clan, LocKey.ERROR_YOU_ALREADY_HAVE_CLAN, requiredPoints: null);

    /// <summary>Where the clan doesn't let everybody in, the server makes a request of it.</summary>
    public void JoinClan(Clan clan) => Send(ObstacleToJoin(clan, AlreadyInClan), call =>
        ClanService.JoinClan(clan.id, (result, isIn, userJson, clanJson, presences) =>
        {
            if (isIn)
                Enter(call, result, userJson, clanJson, presences);
            else
                Settle(call, result, clan, ClanRequestType.REQUEST);
        }));

    public void AcceptInvitation(Clan clan) => Send(ObstacleToAccept(clan), call =>
        ClanService.AcceptClanInvitation(clan.id, (result, userJson, clanJson, presences) =>
            Enter(call, result, userJson, clanJson, presences)));

    public void CancelJoinRequest(Clan clan) =>
        ServerCall.Start(screen, call => ClanService.CancelClanJoinRequest(clan.id, result => Settle(call, result, clan, null)));

    public void RejectInvitation(Clan clan) =>
        ServerCall.Start(screen, call => ClanService.RejectClanInvitation(clan.id, result => Settle(call, result, clan, null)));

    /// <summary>Lets the buttons act on the clan that they show when they are pressed.</summary>
    public void Connect(ClanActions actions)
    {
        actions.joinButtonGo.onClick += () => JoinClan(actions.Clan);
        actions.requestButtonGo.onClick += () => JoinClan(actions.Clan);
        actions.cancelRequestButtonGo.onClick += () => CancelJoinRequest(actions.Clan);
        actions.answer.yesButton.onClick += () => AcceptInvitation(actions.Clan);
        actions.answer.noButton.onClick += () => RejectInvitation(actions.Clan);
    }

    // Only the first that applies is told.
    private static string? Obstacle(Clan clan, LocKey alreadyInClan, int? requiredPoints) =>
        !User.CanAccessClans() ? Localization.Say(LocKey.REACH_X_LEAGUE_FOR_CLAN, Constants.MIN_LEAGUE_CLANS + 1)
        : User.userClan.clanId.Value is not null ? Localization.Say(alreadyInClan)
        : clan.IsFull ? Localization.Say(LocKey.CLAN_FULL)
        : User.statsInfo.points < requiredPoints ? Localization.Say(LocKey.NOT_ENOUGH_TROPHIES)
        : null;

    private void Send(string? obstacle, Action<ServerCall> request)
    {
        if (obstacle is null)
            ServerCall.Start(screen, request);
        else
            AlertViewController.Instance.Tell(obstacle);
    }

    private void Enter(
        ServerCall call, ClanServiceResult result, string? userJson, string? clanJson, Dictionary<long, UserPresence>? presences)
    {
        if (!call.Succeeded(result))
            return;

        InformationController.Instance.SetUserInfo(userJson);
        OwnClan.Store(clanJson, presences);
        if (!call.IsWanted)
            return;

        SoundController.Instance.PlayClip(SFX.CARD_UNLOCKED);
        joined?.Invoke();
    }

    private void Settle(ServerCall call, ClanServiceResult result, Clan clan, ClanRequestType? pending)
    {
        if (call.Succeeded(result) && call.IsWanted)
            pendingChanged(clan, pending);
    }
}
