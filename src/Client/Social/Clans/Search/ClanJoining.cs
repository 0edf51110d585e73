namespace EmberAndOath.Client;

/// <summary>Joins a clan, asks to join it, or answers its invitation. Used by the lists of clans and by a clan's card.</summary>
/// <param name="joined">Called when the player has joined a clan.</param>
/// <param name="pendingChanged">Called when a request or an invitation has changed; null if none is left.</param>
public sealed class ClanJoining(UIViewController screen, Action? joined, Action<Clan, ClanRequestType?> pendingChanged)
{
    /// <summary>The message for players who try to join but have a clan already.</summary>
    public LocKey AlreadyInClan { get; init; } = LocKey.ERROR_YOU_ALREADY_HAVE_CLAN;

    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>Why the player can neither join nor ask to; null if there is no obstacle.</summary>
    public static string? ObstacleToJoin(Clan clan, LocKey alreadyInClan = LocKey.ERROR_YOU_ALREADY_HAVE_CLAN) =>
        Obstacle(clan, alreadyInClan, clan.requiredPoints);

    /// <summary>Invited players need no trophies.</summary>
    public static string? ObstacleToAccept(Clan clan) => Obstacle(clan, LocKey.ERROR_YOU_ALREADY_HAVE_CLAN, requiredPoints: null);

    /// <summary>If the clan isn't open to everybody, the server turns this into a request to join.</summary>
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

    /// <summary>Connects the buttons. Each acts on the clan that the widget shows at the time of the click.</summary>
    public void Connect(ClanActions actions)
    {
        actions.joinButtonGo.onClick += () => JoinClan(actions.Clan);
        actions.requestButtonGo.onClick += () => JoinClan(actions.Clan);
        actions.cancelRequestButtonGo.onClick += () => CancelJoinRequest(actions.Clan);
        actions.answer.yesButton.onClick += () => AcceptInvitation(actions.Clan);
        actions.answer.noButton.onClick += () => RejectInvitation(actions.Clan);
    }

    // The first obstacle that applies.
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
