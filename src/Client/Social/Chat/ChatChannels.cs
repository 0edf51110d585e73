using static EmberAndOath.Client.ChatMessageSourceType;

namespace EmberAndOath.Client;

/// <summary>Knows which channels the player can use at the moment: in the menu, in a lobby or in a match.</summary>
public sealed class ChatChannels
{
    /// <summary>The match of the current scene, or null in other scenes.</summary>
    public static GameViewController? Match => Screens.Find<GameViewController>();

    public long LobbyMatchId { get; set; }

    private static bool IsInMenu => MenuViewController.Current != null;
    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>Opponents in a free-for-all match with a reward can't write to each other in private, so that they don't make deals.</summary>
    public static bool CanChatIn(ChatSource source)
    {
        if (source.type != USER || Match?.Game?.gameSettings is not { teamGame: false } settings || !settings.HasReward())
            return true;

        return !settings.slotInfos.Any(slot => slot.userId == source.userId);
    }

    public List<ChatSource> GetSources() =>
    [
        .. IsInMenu ? InMenu() : Match is { } match ? InMatch(match.Game) : [],
        .. User.userConversations.OrderByDescending(entry => entry.Value.lastMessageDate).Select(entry => ChatSource.OfUser(entry.Key)),
    ];

    /// <summary>Whether messages of this channel are for the player. Those of other matches aren't.</summary>
    public bool Reaches(ChatSource source) => source.type switch
    {
        MATCH or MATCH_TEAM => IsInMatch(source.matchId),
        MATCH_SPECTATORS => IsSpectating(source.matchId),
        _ => true,
    };

    public bool IsInMatch(long matchId) => IsInMenu ? matchId == LobbyMatchId : IsShown(matchId, GameContext.ONLINE);

    public static bool IsSpectating(long matchId) => IsShown(matchId, GameContext.LIVE);

    private static bool IsShown(long matchId, GameContext context) =>
        Match != null && Data.Instance.gameContext == context && Data.Instance.matchId == matchId;

    private static ChatSource[] OfClan() => User.userClan.clanId.Value is { } clanId ? [ChatSource.OfClan(clanId)] : [];

    private List<ChatSource> InMenu()
    {
        List<ChatSource> sources = [new() { type = GLOBAL }, .. OfClan()];
        if (LobbyMatchId != 0)
            sources.Add(new() { type = MATCH, matchId = LobbyMatchId });
        return sources;
    }

    private static List<ChatSource> InMatch(Game? game)
    {
        List<ChatSource> sources = [.. OfClan()];
        GameContext context = Data.Instance.gameContext;
        long matchId = Data.Instance.matchId;
        if (context == GameContext.ONLINE && game is not null && !game.gameSettings.HasReward())
            sources.Add(new() { type = MATCH, matchId = matchId });
        if (context == GameContext.ONLINE && game is { gameSettings.teamGame: true } && game.GetLocalPlayer() is { } player)
            sources.Add(new() { type = MATCH_TEAM, matchId = matchId, teamId = player.TeamId });
        if (context == GameContext.LIVE)
            sources.Add(new() { type = MATCH_SPECTATORS, matchId = matchId });
        return sources;
    }
}
