/*
 * Carries just one rolled number, which decides at play time whether a flak tower stops the gas.
 * The deaths are computed in Play from the defenders present then, so strikes played earlier in
 * the round lower them. PlayerUtils uses the same GetDamage for its forecast.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>Kills a share of the defenders, at least one. Only a flak tower can stop it.</summary>
public sealed class ChemicalWarfareAction : TerritoryCardAction
{
    public float random;

    [JsonIgnore] public bool Failed;
    [JsonIgnore] public DamageOutcome? Outcome;

    public ChemicalWarfareAction() : base(PlayerActionType.CHEMICAL_WARFARE_ACTION, 0, 0, 0) { }

    public ChemicalWarfareAction(long userId, int targetNationId, int cardId)
        : base(PlayerActionType.CHEMICAL_WARFARE_ACTION, userId, targetNationId, cardId) =>
        random = RulesHost.Random.NextFloat();

    /// <summary>How many of the defenders the gas kills.</summary>
    public static int GetDamage(Card card, int defenders) =>
        Math.Max(1, (int)(card.Read(Card.CHEMICAL_WARFARE_PERCENTAGE) * defenders));

    /// <summary>
    /// No damage is sent with this action, so there is none to check, unlike in the other strikes.
    /// </summary>
    protected override string? WhyInvalid(Game game, Player player, Card card, Nation target) =>
        !player.CanAttackNationFromAir(target) ? "cannot attack target from air"
        : !IsShare(random) ? "random outside 0 to 1"
        : null;

    protected override void Play(Game game, Player player, Card card, Nation target)
    {
        Failed = FlakTower.Stops(target.Owner, () => random);
        // The share is cut to a whole number, then raised to at least 1: at 0.25, 10 defenders
        // lose 2 and 3 defenders lose 1.
        if (!Failed)
            Outcome = game.DoDamage(player, target, GetDamage(card, target.TotalDefensiveTroops));
    }
}
