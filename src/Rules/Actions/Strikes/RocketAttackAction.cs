using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>Fires one rocket from a launcher. A bunker stops it.</summary>
public sealed class RocketAttackAction : PlayerAction
{
    private const int RANGE = 3;

    /// <summary>The territory with the launcher.</summary>
    public int nationId;
    public int targetId;

    [JsonIgnore] public bool Failed;
    [JsonIgnore] public DamageOutcome? Outcome;

    public RocketAttackAction() : base(PlayerActionType.ROCKET_ATTACK_ACTION, 0) { }

    public RocketAttackAction(Game _, long userId, int nationId, int targetId) : base(PlayerActionType.ROCKET_ATTACK_ACTION, userId)
    {
        this.nationId = nationId;
        this.targetId = targetId;
    }

    protected override IEnumerable<int> NationIds => [nationId, targetId];

    /// <summary>
    /// Whether the target is at most three territories away. This is only checked while planning, not when the move is played.
    /// </summary>
    public static bool IsInRange(Nation from, Nation to) => Reaches(from, to, RANGE);

    public Nation GetNation(Game game) => game.Map.GetNationWithId(nationId);

    public Nation GetTarget(Game game) => game.Map.GetNationWithId(targetId);

    /// <summary>Whether a planned shot still fits after its launcher was moved to another territory.</summary>
    public bool IsAttackedNationValid(Game game)
    {
        if (game.Map.FindNation(nationId) is not { } launcher || launcher.OwnerId != UserId)
            return false;

        Nation target = GetTarget(game);
        return !Player.SameTeam(target.Owner, launcher.Owner) && IsInRange(launcher, target);
    }

    public override void Execute(Game game)
    {
        Nation nation = GetNation(game);
        Nation target = GetTarget(game);
        Rockets rockets = nation.Rockets!;

        Failed = target.Bunker != null;
        if (!Failed)
            Outcome = game.DoDamage(GetActionOrigin(game), target, Card.ROCKET_DESTRUCTION[rockets.level - 1].baseDamage);

        rockets.ammo--;
        if (rockets.ammo <= 0)
            nation.Rockets = null;
    }

    protected override string? WhyInvalid(Game game, Player player)
    {
        Nation nation = GetNation(game);
        return nation.Owner?.TeamId != player.TeamId ? "nation owner not in the same team as player"
            : nation.Rockets == null ? "no rockets in the territory!"
            : nation.GeneralKilledDuration > 0 ? "general killed"
            : !player.CanAttackNation(GetTarget(game)) ? "cannot attack target"
            : null;
    }

    private static bool Reaches(Nation from, Nation to, int steps) =>
        steps > 0 && from.ConnectingNations.Exists(neighbour => neighbour == to || Reaches(neighbour, to, steps - 1));
}
