namespace EmberAndOath.Client;

/// <summary>What the player owned and was offered when a request was sent. If the answer is lost, the reward is computed from the difference.</summary>
internal sealed class Holdings(UserInfo user)
{
    private readonly int coins = user.economyInfo.softCurrency.Value;
    private readonly int diamonds = user.economyInfo.hardCurrency.Value;
    private readonly int tokenDoublers = user.economyInfo.tokenBoostAmount.Value;
    private readonly long? lastChest = user.economyInfo.lastChestRewardInfo?.id;
    private readonly (long?, long?) offers = (user.userOffer.dailyOffers?.id, user.userOffer.cosmeticOffers?.id);
    private readonly Dictionary<CardType, int> copies = user.newDeckInfo.cards.ToDictionary(card => card.Key, card => card.Value.quantity);

    public bool HaveChanged(UserInfo user) => new Holdings(user) is var now
        && ((coins, diamonds, tokenDoublers, lastChest, offers) != (now.coins, now.diamonds, now.tokenDoublers, now.lastChest, now.offers)
            || copies.Count != now.copies.Count || copies.Except(now.copies).Any());

    public RewardInfo CompareWith(UserInfo now)
    {
        EconomyInfo economy = now.economyInfo;
        if (economy.lastChestRewardInfo is { } chest && chest.id != lastChest)
            return SharedJson.Read<RewardInfo>(SharedJson.Write(chest));   // a copy, since the record's object is changed by the next chest

        return new RewardInfo
        {
            softReward = Math.Max(0, economy.softCurrency.Value - coins),
            hardReward = Math.Max(0, economy.hardCurrency.Value - diamonds),
            tokenBoostAmount = Math.Max(0, economy.tokenBoostAmount.Value - tokenDoublers),
            cards = now.newDeckInfo.cards
                .Select(card => (card.Key, Gained: card.Value.quantity - copies.GetValueOrDefault(card.Key)))
                .Where(card => card.Gained > 0)
                .ToDictionary(card => card.Key, card => card.Gained),
        };
    }
}
