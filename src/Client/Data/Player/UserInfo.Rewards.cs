/*
 * Applies a granted reward to the local record. AddReward adds the currencies, passes trophies,
 * cards, cosmetics and the battle pass to the helpers, and calls NoteChange last, when every part
 * is in place. Applying the same reward twice adds currencies, trophies and card copies twice, but
 * owned items, ranked rewards and the pass are not duplicated.
 */
namespace EmberAndOath.Client;

// Adds rewards to the record, so that screens show them at once. The server's next update overwrites these changes.
public sealed partial class UserInfo
{
    public void AddReward(RewardInfo rewardInfo)
    {
        economyInfo.softCurrency.Value += rewardInfo.softReward;
        economyInfo.hardCurrency.Value += rewardInfo.hardReward;
        economyInfo.battleChestTokens += rewardInfo.battleTokens;
        economyInfo.tokenBoostAmount.Value += rewardInfo.tokenBoostAmount;
        if (rewardInfo.points > 0)
            AddPoints(rewardInfo.points);

        UnlockCard(rewardInfo.newCard);
        // These are copies for upgrades. A card without an entry gets one here, but unlike newCard
        // it isn't offered to the deck.
        foreach ((CardType type, int amount) in rewardInfo.cards ?? [])
            newDeckInfo.cards.FindOrCreate(type).quantity += amount;

        Own(economyInfo.ownedMaps, rewardInfo.mapType, MapType.NONE);
        Own(economyInfo.ownedAvatars, rewardInfo.avatarType, AvatarType.NONE);
        Own(economyInfo.ownedColors, rewardInfo.colorType, ColorType.NONE);
        Own(economyInfo.ownedSkins, rewardInfo.skinType, SkinType.NONE);
        Own(economyInfo.ownedFrames, rewardInfo.frameType, FrameType.NONE);

        if (rewardInfo.chestType != ChestType.NONE)
            economyInfo.lastChestRewardInfo = rewardInfo;
        if (rewardInfo.battlePassSeason > 0)
            UnlockBattlePass(rewardInfo.battlePassSeason);
        InformationController.Instance.NoteChange();
    }

    /// <summary>Adds trophies, or takes them if negative. The league depends on the most trophies ever held, so it doesn't fall.</summary>
    public void AddPoints(int points)
    {
        statsInfo.AddPoints(points);
        // Has to follow the line above, because it reads maxPoints from the same stats.
        statsInfo.league = GameData.GetLeagueFromPoints(statsInfo.maxPoints, statsInfo.league);
        GetCurrentUserSeason()?.AddPoints(points);
        UnlockRankedRewards(statsInfo.points);
    }

    public void UnlockCard(CardType cardType)
    {
        if (cardType is CardType.NONE or CardType.UNSUPPORTED)
            return;
        // Only makes sure that an entry exists; the quantity is left as it is.
        newDeckInfo.cards.FindOrCreate(cardType);
        DeckUtils.TryAddCardToDeck(cardType);
    }

    public void UnlockRankedRewards(int points)
    {
        // The limit is inclusive: with 100 points, a reward that requires 100 is unlocked. TryAdd
        // leaves existing entries alone, so a reward that has moved on to another state isn't set
        // back to UNLOCKED.
        foreach (RankedReward reward in GameData.rankedRewards.Where(reward => reward.pointsRequired <= points))
            economyInfo.rankedRewards.TryAdd(reward.id, RankedRewardState.UNLOCKED);
    }

    private void UnlockBattlePass(int season)
    {
        // An existing pass keeps its step, progress and claimed rewards, and only becomes paid.
        userBattlePasses.TryAdd(season, new UserBattlePass { userId = accountInfo.userId, season = season });
        userBattlePasses[season].paid = true;
    }

    private static void Own<T>(List<T> owned, T item, T none) where T : struct, Enum
    {
        // A reward without this kind of item carries the none value, which must not get into the
        // list.
        if (!item.Equals(none) && !owned.Contains(item))
            owned.Add(item);
    }
}
