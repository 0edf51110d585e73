/*
 * Adds back troops lost on the target territory, limited by the level of the card.
 */
namespace EmberAndOath.Rules;

/// <summary>Revives troops that fell on an own territory in the last round.</summary>
public sealed class MedicAction(long userId, int targetNationId, int cardId)
    : OwnTerritoryCardAction(PlayerActionType.MEDIC_ACTION, userId, targetNationId, cardId)
{
    public MedicAction() : this(0, 0, 0) { }

    /// <summary>
    /// A territory without recorded losses counts as 0; 5 lost with a level 1 card gives
    /// Math.Min(5, 2) = 2.
    /// </summary>
    public static int GetRevivedTroops(Player player, Nation nation, Card card) =>
        Math.Min(player.PreviousTroopsLostInTurn.GetValueOrDefault(nation.NationId), card.Read(Card.MEDIC_TROOP_COUNT));

    protected override void Play(Game game, Player player, Card card, Nation target) =>
        target.Troops += GetRevivedTroops(player, target, card);
}
