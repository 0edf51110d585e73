using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>
/// One move in a match: who moves, what kind of move, and its targets by id. It is planned on one client, played on
/// all of them, and can therefore come from anywhere: it tests itself against the state before it is applied.
/// </summary>
[JsonConverter(typeof(PlayerActionConverter))]
public abstract class PlayerAction(PlayerActionType type, long userId)
{
    [JsonProperty("userId")] public long UserId = userId;
    [JsonProperty("type")] public PlayerActionType Type { get; } = type;

    /// <summary>The territories that the move names.</summary>
    protected virtual IEnumerable<int> NationIds => [];

    public Player? GetActionOrigin(Game game) => game.GetPlayerWithId(UserId);

    /// <summary>Whether the move is possible now. One that no client of ours would send never is.</summary>
    public bool IsValid(Game game)
    {
        if (GetActionOrigin(game) is not { } player)
        {
            string userIds = string.Join(", ", game.Players.Select(other => other.UserId));
            RulesHost.LogError($"{GetType().Name} actionOrigin is null userId={UserId} playerIds={userIds}");
            return false;
        }

        foreach (int nationId in NationIds)
        {
            if (game.Map.FindNation(nationId) == null)
            {
                string nationIds = string.Join(", ", game.Map.Nations.Select(nation => nation.NationId));
                RulesHost.LogError($"{GetType().Name} target is null targetNationId={nationId} mapNationIds={nationIds}");
                return false;
            }
        }

        if (WhyInvalid(game, player) is { } reason)
            return Refuse(GetType().Name, reason);
        if (game.Finished)
            return Refuse(nameof(PlayerAction), "game finished");
        if (player.Lost && Type != PlayerActionType.END_TURN_ACTION)
            return Refuse(nameof(PlayerAction), "player already lost");
        return true;
    }

    /// <summary>Applies a valid move to the match.</summary>
    public abstract void Execute(Game game);

    public override string ToString() => $"userId = {UserId}  type = {Type}";

    /// <summary>The first rule that the move breaks; null when it breaks none.</summary>
    protected virtual string? WhyInvalid(Game game, Player player) => null;

    /// <summary>Pays for a card and lets it rest.</summary>
    protected void UsedCard(Game game, Card card)
    {
        GetActionOrigin(game)!.Energy -= card.Type.GetEnergyCost();
        card.Cooldown = card.Type.GetCooldown(card.Level);
    }

    protected static bool IsShare(float value) => value is >= 0 and <= 1;

    private static bool Refuse(string who, string reason)
    {
        RulesHost.LogInfo($"{who} invalid: {reason}");
        return false;
    }
}
