/*
 * Rolls the damage when the attack is planned and sends it with the action, so each client applies
 * the same number. WhyInvalid tests the source, the target, the link between them and then the
 * damage, and returns the first fault. Play relies on those checks and stores its result in Failed
 * and Outcome, which are not serialized.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>Sacrifices one troop to hit a neighbouring territory. A bunker stops it.</summary>
public sealed class KamikazeAction : RouteCardAction
{
    public CardDamage? damage;

    [JsonIgnore] public bool Failed;
    [JsonIgnore] public DamageOutcome? Outcome;

    public KamikazeAction() : base(PlayerActionType.KAMIKAZE_ACTION, 0, 0, 0, 0) { }

    public KamikazeAction(Game game, long userId, int fromNationId, int toNationId, int cardId)
        : base(PlayerActionType.KAMIKAZE_ACTION, userId, fromNationId, toNationId, cardId) =>
        damage = Card.CalculateDamage(GetCard(game)!.Read(Card.KAMIKAZE_DAMAGE));

    /// <summary>
    /// Two troops are required so that the source isn't emptied by the sacrifice.
    /// </summary>
    protected override string? WhyInvalid(Game game, Player player, Card card, Nation from, Nation to) =>
        from.Owner != player ? "fromNation not owned by player"
        : from.Troops < 2 ? "not enough troops in fromNation"
        : !player.CanUseNationToAttack(from) ? "cannot use fromNation to attack"
        : !player.CanAttackNationFromGround(to) ? "cannot attack toNation from ground"
        : !from.IsConnectedTo(to) ? "nations not connected"
        : !card.Read(Card.KAMIKAZE_DAMAGE).Allows(damage) ? "impossible damage"
        : null;

    protected override void Play(Game game, Player player, Card card, Nation from, Nation to)
    {
        // The return comes before the sacrifice, so an attack stopped by a bunker costs the source
        // no troops, and Outcome stays null.
        Failed = to.Bunker != null;
        if (Failed)
            return;

        Outcome = game.DoDamage(player, to, damage!.damage);
        from.Troops -= Card.KAMIKAZE_SACRIFICE;
    }
}
