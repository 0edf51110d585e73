/*
 * Places the card's troops on the target, less the part that sabotage takes, and records the
 * number that arrived.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>Fresh troops on an own territory, fewer when the player is sabotaged.</summary>
public sealed class ReinforcementsAction(long userId, int targetNationId, int cardId)
    : OwnTerritoryCardAction(PlayerActionType.REINFORCEMENTS_ACTION, userId, targetNationId, cardId)
{
    [JsonIgnore] public int PlacedTroops;

    public ReinforcementsAction() : this(0, 0, 0) { }

    public static int GetReinforcements(Card card) => card.Read(Card.REINFORCEMENTS_COUNT);

    protected override void Play(Game game, Player player, Card card, Nation target)
    {
        int troops = GetReinforcements(card);
        // Sabotage takes at least 1: a share of 0.25 of 3 troops is 0.75, cut to 0 and raised to
        // 1, so 2 arrive.
        int sabotaged = player.Sabotaged > 0 ? Math.Max(1, (int)(player.Sabotaged * troops)) : 0;
        PlacedTroops = troops - sabotaged;
        target.Troops += PlacedTroops;
    }
}
