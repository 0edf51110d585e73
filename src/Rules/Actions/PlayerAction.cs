using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>
/// One move in a match: who moves, what kind of move, and its targets by id. It is planned on one client and played on all of
/// them. Since it may come from a manipulated client, <see cref="IsValid"/> checks it before it is applied.
/// </summary>
[JsonConverter(typeof(PlayerActionConverter))]
public abstract class PlayerAction(PlayerActionType type, long userId)
{
    [JsonProperty("userId")] public long UserId = userId;
    [JsonProperty("type")] public PlayerActionType Type { get; } = type;

    /// <summary>The territories that the move names.</summary>
    protected virtual IEnumerable<int> NationIds => [];

    /// <inheritdoc cref="NationIds"/>
    public List<int> GetNationIds() => [.. NationIds];

    public Player? GetActionOrigin(Game game) => game.GetPlayerWithId(UserId);

    /// <summary>Whether the rules allow the move now. Values that only a manipulated client can send are never valid.</summary>
    public bool IsValid(Game game)
    {
        string? fault = FindUnknownId(game) ?? FindBrokenRule(game, GetActionOrigin(game)!);
        if (fault != null)
            RulesHost.LogInfo(fault);
        return fault == null;
    }

    /// <summary>Applies a valid move to the match.</summary>
    public abstract void Execute(Game game);

    public override string ToString() => $"userId = {UserId}  type = {Type}";

    /// <summary>The first rule that the move breaks; null when it breaks none.</summary>
    protected virtual string? WhyInvalid(Game game, Player player) => null;

    /// <summary>Pays the card's energy, and starts its cooldown.</summary>
    protected void UsedCard(Game game, Card card)
    {
        GetActionOrigin(game)!.Energy -= card.Type.GetEnergyCost();
        card.Cooldown = card.Type.GetCooldown(card.Level);
    }

    protected static bool IsShare(float value) => value is >= 0 and <= 1;

    private string? FindUnknownId(Game game)
    {
        string name = GetType().Name;
        if (GetActionOrigin(game) == null)
            return $"{name} actionOrigin is null userId={UserId} playerIds={Join(game.Players, player => player.UserId)}";

        foreach (int id in NationIds)
        {
            if (game.Map.FindNation(id) == null)
                return $"{name} target is null targetNationId={id} mapNationIds={Join(game.Map.Nations, nation => nation.NationId)}";
        }

        return null;
    }

    private string? FindBrokenRule(Game game, Player player) =>
        WhyInvalid(game, player) is { } reason ? $"{GetType().Name} invalid: {reason}"
        : game.Finished ? "PlayerAction invalid: game finished"
        : player.Lost && Type != PlayerActionType.END_TURN_ACTION ? "PlayerAction invalid: player already lost"
        : null;

    private static string Join<T>(List<T> items, Func<T, long> getId) => string.Join(", ", items.Select(getId));
}
