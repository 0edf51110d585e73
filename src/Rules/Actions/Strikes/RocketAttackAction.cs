using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>Fires one rocket from a launcher. A bunker withstands it.</summary>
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

    /// <summary>Whether a rocket gets there in three steps from neighbour to neighbour. Only the planning asks.</summary>
    public static bool IsInRange(Nation from, Nation to) => Reaches(from, to, RANGE);

    public Nation GetNation(Game game) => game.Map.GetNationWithId(nationId);

    public Nation GetTarget(Game game) => game.Map.GetNationWithId(targetId);

    /// <summary>Whether a planned shot still fits after its launcher was moved to another territory.</summary>
    public bool IsAttackedNationValid(Game game) =>
        game.Map.FindNation(nationId) is { } launcher
        && launcher.OwnerId == UserId
        && GetTarget(game) is var target
        && !Player.SameTeam(target.Owner, launcher.Owner)
        && IsInRange(launcher, target);

    public override void Execute(Game game)
    {
        Nation nation = GetNation(game);
        Nation target = GetTarget(game);
        Rockets rockets = nation.Rockets!;

        Failed = target.Bunker != null;
        if (!Failed)
            Outcome = game.DoDamage(GetActionOrigin(game), target, Card.ROCKET_DESTRUCTION[rockets.level - 1].baseDamage);

        if (--rockets.ammo <= 0)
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
