namespace EmberAndOath.Rules;

/// <summary>Extra income for this round. It grows with the number of territories that the player lost in the last one.</summary>
public sealed class MoraleBoostAction(long userId, int cardId)
    : CardAction(PlayerActionType.MORALE_BOOST_ACTION, userId, cardId)
{
    public MoraleBoostAction() : this(0, 0) { }

    public static int GetTroops(Game game, long playerId, int cardId)
    {
        int lostTerritories = game.GetPlayerWithId(playerId)!.PreviousLostTerritoriesByConquest;
        return Card.MORALE_TROOP_COUNT[game.GetCardWithId(cardId)!.Level - 1, Math.Clamp(lostTerritories, 1, 6) - 1];
    }

    protected override void Play(Game game, Player player, Card card) =>
        player.MoraleBoostTroops = GetTroops(game, UserId, cardId);
}
