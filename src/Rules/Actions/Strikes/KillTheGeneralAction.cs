using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>Shoots the general of an enemy territory, which can then neither attack, transfer nor fire for the rest of the round.</summary>
public sealed class KillTheGeneralAction(long userId, int targetNationId, int cardId)
    : TerritoryCardAction(PlayerActionType.KILL_THE_GENERAL_ACTION, userId, targetNationId, cardId)
{
    [JsonIgnore] public DamageOutcome? Outcome;

    public KillTheGeneralAction() : this(0, 0, 0) { }

    protected override string? WhyInvalid(Game game, Player player, Card card, Nation target) =>
        target.Owner == null ? "target has no owner"
        : !player.CanAttackNation(target) ? "cannot attack target"
        : target.GeneralKilledDuration > 0 ? "general already dead"
        : null;

    protected override void Play(Game game, Player player, Card card, Nation target)
    {
        target.GeneralKilledDuration += Card.KILL_THE_GENERAL_DURATION;
        target.GeneralKilledByPlayerId = UserId;
        Outcome = game.DoDamage(player, target, Card.KILL_THE_GENERAL_DAMAGE);
    }
}
