using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>
/// Fires the artillery of a territory at its best defended enemy or neutral neighbours. This move isn't planned, but added automatically in
/// every round.
/// </summary>
public sealed class ArtilleryAttackAction : PlayerAction
{
    public int nationId;

    /// <summary>By nation id. Shots at a bunker are wasted and have no entry.</summary>
    [JsonIgnore] public Dictionary<int, DamageOutcome> Outcomes = [];

    public ArtilleryAttackAction() : base(PlayerActionType.ARTILLERY_ATTACK_ACTION, 0) { }

    public ArtilleryAttackAction(Game _, long userId, int nationId) : base(PlayerActionType.ARTILLERY_ATTACK_ACTION, userId) =>
        this.nationId = nationId;

    protected override IEnumerable<int> NationIds => [nationId];

    public Nation GetNation(Game game) => game.Map.GetNationWithId(nationId);

    /// <summary>The territories that the artillery would hit now, in the order of its shots.</summary>
    public List<Nation> GetTargets(Game game)
    {
        Player player = GetActionOrigin(game)!;
        Nation nation = GetNation(game);
        return [.. nation.ConnectingNations
            .Where(neighbour => player.CanAttackNation(neighbour) && neighbour.TotalDefensiveTroops > 0)
            .OrderByDescending(neighbour => neighbour.TotalDefensiveTroops)
            .Take(Math.Min(nation.ArtilleryAmmo, Card.ARTILLERY_ATTACKS_PER_TURN))];
    }

    public override void Execute(Game game)
    {
        Player player = GetActionOrigin(game)!;
        Nation nation = GetNation(game);
        List<Nation> targets = GetTargets(game);
        int damage = Card.ARTILLERY_DAMAGE[nation.ArtilleryLevel - 1];

        Outcomes = targets
            .FindAll(target => target.Bunker == null)
            .ToDictionary(target => target.NationId, target => game.DoDamage(player, target, damage));
        nation.ArtilleryAmmo -= targets.Count;
    }

    protected override string? WhyInvalid(Game game, Player player)
    {
        Nation nation = GetNation(game);
        return nation.Owner?.TeamId != player.TeamId ? "nation owner not in the same team as player"
            : nation.ArtilleryAmmo <= 0 ? "artillery destroyed or out of ammo"
            : nation.GeneralKilledDuration > 0 ? "general killed"
            : null;
    }
}
