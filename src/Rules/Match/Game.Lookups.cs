namespace EmberAndOath.Rules;

/// <summary>Finds players and cards. None of this changes the match.</summary>
public sealed partial class Game
{
    public Player? GetPlayerWithId(long userId)
    {
        foreach (var player in Players)
            if (player.UserId == userId)
                return player;
        return null;
    }

    internal Player RequirePlayer(long userId) =>
        GetPlayerWithId(userId) ?? throw new KeyNotFoundException($"Player not found for userId {userId}");

    public Card? GetCardWithId(int cardId)
    {
        foreach (var player in Players)
            if (player.Cards.Find(card => card?.Id == cardId) is { } found)
                return found;
        return null;
    }

    public Player? GetCardOwner(Card card) => Players.Find(player => player.Cards.Contains(card));

    public List<Player> GetPlayersAlive() => Players.FindAll(player => !player.Lost);

    /// <summary>All players, lost ones included, from the one who is first in this round.</summary>
    public List<Player> GetPlayersInRoundOrder() =>
        [.. Players.Select((_, i) => Players[(i + RoundStartPlayerIndex) % Players.Count])];

    public Player GetActivePlayer() => Players[PlayersTurnIndex];

    public List<Player> GetRemainingEnemies(Player localPlayer) =>
        Players.FindAll(player => !player.Lost && player.TeamId != localPlayer.TeamId);

    public List<Player> GetTeamPlayers(int teamId) => Players.FindAll(player => player.TeamId == teamId);

    public bool IsPlayerLocal(Player? player)
    {
        // The demonstration of a card is shown beside a match of any kind, which must not decide about the players in it.
        GameContext context = GameContext == GameContext.PREVIEW ? GameContext : Data.Instance.gameContext;
        return player != null && context switch
        {
            GameContext.ONLINE => player.UserId == RulesHost.LocalUserId(),
            GameContext.REPLAY or GameContext.LIVE => false,
            _ => !player.isAiControlled,
        };
    }

    public Player? GetLocalPlayer() => Players.Find(IsPlayerLocal);

    /// <summary>
    /// The player whose view the map shows. When several people share this device, the last of them whose turn it was.
    /// </summary>
    public Player? GetPointOfViewPlayer()
    {
        if (Data.Instance.gameContext == GameContext.ONLINE)
            return GetLocalPlayer();

        for (int i = 0; i < Players.Count; i++)
        {
            var player = Players[NumberUtils.Mod(PlayersTurnIndex - i, Players.Count)];
            if (!player.Lost && IsPlayerLocal(player))
                return player;
        }

        return null;
    }

    /// <summary>Whether the viewer sees what the team sees.</summary>
    public bool HasTeamPov(int teamId) => GameContext switch
    {
        GameContext.REPLAY or GameContext.PREVIEW => true,
        GameContext.LIVE => false,
        _ => GetLocalPlayer()?.TeamId == teamId,
    };
}
