/*
 * Moves troops between two connected territories, as a transfer if their owners are on the same
 * team and otherwise as an attack. WhyInvalid and Execute each work this out from the owners at
 * the time they run, so a move checked as an attack can be carried out as a transfer. The chance
 * in an attack comes from a seed drawn when the action is created, unless an outcome was given.
 * The result is left in one of the two outcome fields.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>
/// Sends troops to a neighbour. Whether they attack or join is decided by who holds the neighbour when they arrive.
/// </summary>
public sealed class AttackOrTransferAction : PlayerAction
{
    /// <summary>Attacks and moves in a turn, before any blitzkrieg.</summary>
    public const int BASE_ATTACK_COUNT = 3;

    public int fromNationId;
    public int toNationId;
    public int troops;
    /// <summary>
    /// Drawn by the constructor and not in Execute, so the chance is settled before the attack
    /// runs. It stays 0 when an outcome is given.
    /// </summary>
    public long seed;

    /// <summary>
    /// Execute sets one of these two, depending on the owners, and neither is written to JSON.
    /// </summary>
    [JsonIgnore] public AttackOutcome? AttackOutcome;
    [JsonIgnore] public TransferOutcome? TransferOutcome;

    /// <summary>
    /// Null unless the action was made with a given outcome, which then takes precedence over the
    /// seed.
    /// </summary>
    private readonly AttackOutcome? scriptedOutcome;

    public AttackOrTransferAction() : base(PlayerActionType.ATTACK_OR_TRANSFER_ACTION, 0) { }

    public AttackOrTransferAction(Game _, long userId, int fromNationId, int toNationId, int troops) : this()
    {
        UserId = userId;
        this.fromNationId = fromNationId;
        this.toNationId = toNationId;
        this.troops = troops;
        seed = RulesHost.Random.NextSeed();
    }

    /// <summary>An attack with a given outcome, in place of a random one.</summary>
    public AttackOrTransferAction(Game _, long userId, int fromNationId, int toNationId, int troops, AttackOutcome outcome) : this()
    {
        UserId = userId;
        this.fromNationId = fromNationId;
        this.toNationId = toNationId;
        this.troops = troops;
        scriptedOutcome = outcome;
    }

    protected override IEnumerable<int> NationIds => [fromNationId, toNationId];

    public Nation GetFromNation(Game game) => game.Map.GetNationWithId(fromNationId);

    public Nation GetToNation(Game game) => game.Map.GetNationWithId(toNationId);

    /// <summary>The planned troops, but one always stays behind.</summary>
    public int GetClampedTroops(Game game) => Math.Min(troops, GetFromNation(game).Troops - 1);

    public override void Execute(Game game)
    {
        Player player = GetActionOrigin(game)!;
        Nation from = GetFromNation(game);
        Nation to = GetToNation(game);
        // Worked out on arrival at this move, since earlier ones may have changed the garrison: 10
        // planned from a territory with 6 sends 5.
        int sent = GetClampedTroops(game);

        if (Player.SameTeam(from.Owner, to.Owner))
            TransferOutcome = game.DoTransfer(player, from, to, sent);
        else if (scriptedOutcome != null)
            AttackOutcome = game.DoAttack(player, from, to, sent, scriptedOutcome);
        else
            AttackOutcome = game.DoAttack(player, from, to, sent, new SeedRandom(seed));

        // Attacks and transfers count alike towards the limit that WhyInvalid checks.
        player.AttackOrMoveCount++;
    }

    public override string ToString() => $"{base.ToString()} from = {fromNationId} to = {toNationId}";

    protected override string? WhyInvalid(Game game, Player player)
    {
        Nation from = GetFromNation(game);
        Nation to = GetToNation(game);
        bool transfer = Player.SameTeam(from.Owner, to.Owner);

        // The first reason that applies is returned. A garrison of 1 can't move, as one troop
        // stays behind. Too large a number isn't refused, because GetClampedTroops cuts it.
        return from.Owner != player ? "fromNation not owned by player"
            : from.Troops < 2 ? "not enough troops in fromNation"
            : !transfer && !player.CanUseNationToAttack(from) ? "cannot use fromNation to attack"
            : !transfer && !player.CanAttackNationFromGround(to) ? "cannot attack toNation from ground"
            : transfer && !player.CanUseNationToTransfer(from) ? "cannot use fromNation to transer"
            : !from.IsConnectedTo(to) ? "nations not connected"
            : player.AttackOrMoveCount >= player.MaxAttackOrMoveCount ? "max attack or move count reached"
            : troops < 1 ? "fewer than 1 troop"
            : null;
    }
}
