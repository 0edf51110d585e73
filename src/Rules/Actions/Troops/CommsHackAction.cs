/*
 * Makes a territory that the player may attack send its own troops to a connected one. Validation
 * looks at the hacking player and the connection; Play then asks whether the owner could make the
 * move, and picks a transfer or an attack by team.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>False orders: a neutral or enemy territory sends its troops into one of its neighbours.</summary>
public sealed class CommsHackAction : RouteCardAction
{
    /// <summary>
    /// Drawn when the action is planned and stored with it; Play starts the battle's random numbers
    /// from it.
    /// </summary>
    public long seed;

    [JsonIgnore] public AttackOutcome? AttackOutcome;
    [JsonIgnore] public TransferOutcome? TransferOutcome;

    public CommsHackAction() : base(PlayerActionType.COMMS_HACK_ACTION, 0, 0, 0, 0) { }

    public CommsHackAction(long userId, int fromNationId, int toNationId, int cardId)
        : base(PlayerActionType.COMMS_HACK_ACTION, userId, fromNationId, toNationId, cardId) =>
        seed = RulesHost.Random.NextSeed();

    public int GetTroops(Game game) => GetTroops(GetCard(game)!, GetFromNation(game));

    /// <summary>Whether the hacked owner could make that move. Without an owner, only the troops matter.</summary>
    public bool IsValidAttackOrTransfer(Game game)
    {
        Nation from = GetFromNation(game);
        Nation to = GetToNation(game);
        if (from.Troops <= 1)
            return false;

        // An ownerless source passes at once, since there is no player whose limits could apply.
        return from.Owner is not { } owner
            || (Player.SameTeam(owner, to.Owner)
                ? owner.CanUseNationToTransfer(from)
                : owner.CanUseNationToAttack(from) && owner.CanAttackNationFromGround(to));
    }

    protected override string? WhyInvalid(Game game, Player player, Card card, Nation from, Nation to) =>
        !player.CanAttackNation(from) ? "cannot attack target"
        : !from.IsConnectedTo(to) ? "nations not connected"
        : null;

    protected override void Play(Game game, Player player, Card card, Nation from, Nation to)
    {
        // A refused move sets neither outcome. Passing also means at least 2 troops, so the count
        // below is 1 or more.
        if (!IsValidAttackOrTransfer(game))
            return;

        int troops = GetTroops(card, from);
        if (Player.SameTeam(from.Owner, to.Owner))
            TransferOutcome = game.DoTransfer(from.Owner, from, to, troops);
        else
            AttackOutcome = game.DoAttack(from.Owner, from, to, troops, new SeedRandom(seed));
    }

    /// <summary>
    /// A level 1 card moves up to 4: 4 of 6 troops, but 2 of 3, as one must stay.
    /// </summary>
    private static int GetTroops(Card card, Nation from) => Math.Min(from.Troops - 1, card.Read(Card.COMMS_HACK_TROOP_COUNT));
}
