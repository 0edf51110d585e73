namespace EmberAndOath.Rules;

/// <summary>What a card will be like after the moves already planned.</summary>
public static class CardUtils
{
    public static int GetCooldown(Game game, List<PlayerAction> actions, int cardId)
    {
        Card card = game.GetCardWithId(cardId)!;
        bool planned = actions.Exists(action => card.Type.IsPlayedBy(action.Type));
        return planned ? card.Type.GetCooldown(card.Level) : card.Cooldown;
    }
}
