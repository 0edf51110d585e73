namespace EmberAndOath.Server;

/// <summary>Decides what is in a chest: more in higher leagues, and a new card whenever the player's counter is full.</summary>
public sealed class ChestFilling : Area
{
    /// <summary>Returns a copy of the reward, with the contents of its chest. The user only gets a new value of the counter for new cards.</summary>
    public RewardInfo Fill(User user, RewardInfo reward)
    {
        if (reward.chestType == ChestType.NONE)
            return reward;

        Chest chest = GameData.Get(reward.chestType);
        float bonus = chest.tokensRequired > 0 ? GameData.chestRewardMultiplierV2[user.Stats.league] : 1;
        Dictionary<CardType, int> cards = new(reward.cards);
        List<CardType> kinds = PickCards(user, chest.cardTypeAmount);
        int left = (int)(chest.cardAmount * bonus);
        for (int i = 0; i < kinds.Count; i++)
        {
            int amount = i == kinds.Count - 1 ? left : Math.Max(1, left / (kinds.Count - i) * Chance.Between(60, 100) / 100);
            cards[kinds[i]] = cards.GetValueOrDefault(kinds[i]) + amount;
            left -= amount;
        }

        return reward with
        {
            softReward = reward.softReward + (int)(Chance.Between(chest.minSoftCurrency, chest.maxSoftCurrency) * bonus),
            hardReward = reward.hardReward + Chance.Between(chest.minHardCurrency, chest.maxHardCurrency),
            newCard = reward.newCard != CardType.NONE ? reward.newCard : DrawNewCard(user, chest),
            cards = cards,
        };
    }

    /// <summary>Picks different cards that the user has and can still upgrade, or any if all are at their highest levels.</summary>
    public List<CardType> PickCards(User user, int count)
    {
        List<CardType> growing = [.. user.Cards.Where(card => card.Value.level < GameData.Get(card.Key).MaxLevel).Select(card => card.Key)];
        return Chance.PickSome(growing.Count > 0 ? growing : [.. user.Cards.Keys], count);
    }

    private CardType DrawNewCard(User user, Chest chest)
    {
        EconomyInfo economy = user.Economy;
        economy.newCardCounter += chest.newCardCounterIncrease;
        if (!chest.guaranteedNewCard && !(chest.canGiveNewCard && economy.newCardCounter >= economy.newCardThreshold))
            return CardType.NONE;

        List<CardStat> lacking = GameData.cardStats.FindAll(card => card.available && card.chestEnabled && !user.Cards.ContainsKey(card.type));
        List<CardStat> open = lacking.FindAll(card => card.requiredLeague <= user.Stats.league);
        if (open.Count == 0 && chest.guaranteedNewCard)
            open = [.. lacking.OrderBy(card => card.requiredLeague).Take(1)];
        if (open.Count == 0)
            return CardType.NONE;
        economy.newCardCounter = Math.Clamp(economy.newCardCounter - economy.newCardThreshold, 0, economy.newCardThreshold - 1);
        return Chance.Pick(open).type;
    }
}
