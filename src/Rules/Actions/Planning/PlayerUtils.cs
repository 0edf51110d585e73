/*
 * Projects a player's resources and limits by taking the value stored in the match and adding or
 * subtracting what each planned move would change. Nothing is cached: each call goes through the
 * list again, so callers pass the current plan every time. The moves aren't filtered by player, so
 * the list must belong to the user asked about. GetCardsReadyToUse joins the energy forecast here
 * with the cooldown forecast of CardUtils.
 */
namespace EmberAndOath.Rules;

/// <summary>What a player will have and may do after the moves already planned. Asking changes nothing.</summary>
public static partial class PlayerUtils
{
    /// <summary>
    /// The last planned choice wins. Without one, the null from LastOrDefault makes ?? fall back to
    /// the stored id.
    /// </summary>
    public static int GetCommandCenterNationId(Game game, List<PlayerAction> actions, long userId) =>
        actions.OfType<SetCommandCenterAction>().LastOrDefault()?.nationId ?? game.RequirePlayer(userId).CommandCenterNationId;

    public static int GetObjectiveId(Game game, List<PlayerAction> actions, long userId) =>
        actions.OfType<SelectObjectiveAction>().LastOrDefault()?.objectiveId ?? game.RequirePlayer(userId).ObjectiveId;

    /// <summary>Troops still to place.</summary>
    public static int GetReinforcements(Game game, List<PlayerAction> actions, long userId) =>
        GetTotalReinforcements(game, actions, userId) - actions.OfType<PlaceTroopAction>().Sum(placement => placement.troops);

    /// <summary>Troops to place in this round, the placed ones included.</summary>
    public static int GetTotalReinforcements(Game game, List<PlayerAction> actions, long userId)
    {
        Player player = game.RequirePlayer(userId);
        // Placed troops are not subtracted here; GetReinforcements does that. Cards that bring
        // troops straight to a territory are left to NationUtils, as they add nothing to the pool.
        return player.CalculateReinforcements() + player.Reinforcements + actions.Sum(action => action switch
        {
            MoraleBoostAction morale => MoraleBoostAction.GetTroops(game, morale.UserId, morale.cardId),
            WarProductionAction factory => WarProductionAction.GetTroops(factory.GetCard(game)!.Level, 0),
            _ => 0,
        });
    }

    /// <summary>
    /// Gains and placements share one sum, so this is what is left to place: 3 stored + 4 from
    /// support - 5 placed = 2.
    /// </summary>
    public static int GetMilitiaReinforcements(Game game, List<PlayerAction> actions, long userId) =>
        game.RequirePlayer(userId).MilitiaReinforcements + actions.Sum(action => action switch
        {
            MilitiaSupportAction support => MilitiaSupportAction.GetMilitiaTroops(support.GetCard(game)),
            PlaceMilitiaTroopAction placement => -placement.troops,
            _ => 0,
        });

    public static int GetAttackOrMoveCount(Game game, List<PlayerAction> actions, long userId) =>
        game.RequirePlayer(userId).AttackOrMoveCount + actions.OfType<AttackOrTransferAction>().Count();

    /// <summary>
    /// Each planned blitzkrieg raises the limit by an amount that depends on its card, while the
    /// moves themselves count in GetAttackOrMoveCount.
    /// </summary>
    public static int GetMaxAttackOrMoveCount(Game game, List<PlayerAction> actions, long userId) =>
        game.RequirePlayer(userId).MaxAttackOrMoveCount
        + actions.OfType<BlitzkriegAction>().Sum(blitzkrieg => blitzkrieg.GetCard(game)!.Read(Card.BLITZKRIEG_AMOUNT));

    /// <summary>May be below 0 when more was planned than can be paid.</summary>
    public static int GetEnergy(Game game, List<PlayerAction> actions, long userId) =>
        game.RequirePlayer(userId).Energy + actions.OfType<CardAction>().Sum(action =>
        {
            Card card = action.GetCard(game)!;
            int gain = action is PowerplantAction ? card.Read(Card.POWERPLANT_ENERGY) : 0;
            // A power plant pays its own cost too: with 5 energy, a gain of 3 and a cost of 1, the
            // result is 7.
            return gain - card.Type.GetEnergyCost();
        });

    public static List<Card> GetCardsReadyToUse(Game game, List<PlayerAction> actions, long userId)
    {
        int energy = GetEnergy(game, actions, userId);
        // Each card is compared alone with the energy left after the plan, so two cards listed
        // together may not both be affordable. Passive cards are never listed, as they aren't
        // played.
        return game.RequirePlayer(userId).Cards.FindAll(card =>
            !card.Type.IsPassive() && CardUtils.GetCooldown(game, actions, card.Id) <= 0 && card.Type.GetEnergyCost() <= energy);
    }

    /// <summary>One territory can be given away in a turn.</summary>
    public static bool HasTransferAvailable(List<PlayerAction> actions) => !actions.Exists(action => action is GiftNationAction);
}
