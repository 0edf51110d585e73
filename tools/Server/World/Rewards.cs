namespace EmberAndOath.Server;

/// <summary>Adds rewards to players' records. Pushes nothing.</summary>
public sealed class Rewards : Area
{
    private const int COINS_FOR_A_LEVEL = 100, DIAMONDS_FOR_A_LEVEL = 5;

    public static int XpForNextLevel(int level) => Math.Min(25 * level + 75, 1000);

    /// <summary>Adds the reward to the user's record, without filling its chest, and returns it for the answer. The client does the same.</summary>
    public RewardInfo Grant(User user, RewardInfo reward)
    {
        EconomyInfo economy = user.Economy;
        economy.softCurrency += reward.softReward;
        economy.hardCurrency += reward.hardReward;
        economy.battleChestTokens += reward.battleTokens;
        economy.tokenBoostAmount += reward.tokenBoostAmount;
        AddXp(user, reward.xpReward);
        if (reward.points > 0)
            AddPoints(user, reward.points);

        Unlock(user, reward.newCard);
        foreach ((CardType card, int amount) in reward.cards)
            user.Cards.GetOrAdd(card).quantity += amount;

        Own(economy.ownedMaps, reward.mapType);
        Own(economy.ownedAvatars, reward.avatarType);
        Own(economy.ownedColors, reward.colorType);
        Own(economy.ownedSkins, reward.skinType);
        Own(economy.ownedFrames, reward.frameType);
        if (reward.chestType != ChestType.NONE)
            economy.lastChestRewardInfo = reward;
        if (reward.battlePassSeason > 0)
            user.PassOf(reward.battlePassSeason).paid = true;
        return reward;
    }

    /// <summary>Fills the reward's chest, if it names one, and grants it all.</summary>
    public RewardInfo Give(User user, RewardInfo reward) => Grant(user, Get<ChestFilling>().Fill(user, reward));

    public RewardInfo OpenChest(User user, ChestType chest) =>
        Give(user, new() { id = World.NextId(), type = RewardReasonType.CHEST, chestType = chest });

    /// <summary>Fills the reward's chest, and keeps the reward for the menu. It is granted when the player claims it by its id.</summary>
    public RewardInfo Hold(User user, RewardInfo reward)
    {
        RewardInfo held = Get<ChestFilling>().Fill(user, reward) with { id = World.NextId() };
        user.Economy.availableRewards.Add(held);
        return held;
    }

    /// <summary>Adds trophies, or subtracts lost ones, for the career and the season. Updates the league and the rewards that they unlock.</summary>
    public void AddPoints(User user, int points)
    {
        UserSeason season = user.SeasonOf(GameData.CurrentSeason);
        season.AddPoints(points, Now);
        user.Stats.AddPoints(points, Now);
        user.Stats.league = GameData.LeagueOf(user.Stats.maxPoints);
        foreach (RankedReward step in GameData.rankedRewards.Where(step => step.pointsRequired <= user.Stats.points))
            user.Economy.rankedRewards.TryAdd(step.id, RankedRewardState.UNLOCKED);
    }

    /// <summary>Each new level gives a reward, which is held for the menu.</summary>
    public void AddXp(User user, int xp)
    {
        StatsInfo stats = user.Stats;
        stats.xp += xp;
        while (stats.xp >= XpForNextLevel(stats.level))
        {
            stats.xp -= XpForNextLevel(stats.level);
            stats.level++;
            stats.levelUpdateDate = Now;
            Hold(user, new() { type = RewardReasonType.LEVEL_UP, softReward = COINS_FOR_A_LEVEL, hardReward = DIAMONDS_FOR_A_LEVEL });
        }
    }

    /// <summary>Adds progress to this season's pass. After its last step, progress counts towards the end reward.</summary>
    public UserBattlePass AddPassProgress(User user, int progress)
    {
        List<BattlePassStep> steps = GameData.battlePass.steps;
        UserBattlePass pass = user.PassOf(GameData.CurrentSeason);
        pass.progress += progress;
        while (pass.step + 1 < steps.Count && pass.progress >= steps[pass.step + 1].progressRequired)
        {
            pass.step++;
            pass.progress -= steps[pass.step].progressRequired;
        }

        return pass;
    }

    /// <summary>
    /// Adds the battle tokens that have grown since the last change, as the client calculates them. Must be called before any are
    /// taken.
    /// </summary>
    public void RegrowTokens(User user)
    {
        EconomyInfo economy = user.Economy;
        long period = Time.Seconds(GameData.tokenRefreshTimeInSeconds);
        long steps = Math.Max(0, Now - economy.tokensChangeDate) / period;
        economy.tokensAvailable = (int)Math.Min(economy.tokensAvailable + steps * GameData.tokenRefreshAmount, GameData.tokenLimit);
        economy.tokensChangeDate = economy.tokensAvailable == GameData.tokenLimit ? Now : economy.tokensChangeDate + steps * period;
    }

    private static void Unlock(User user, CardType card)
    {
        if (card == CardType.NONE)
            return;
        user.Cards.GetOrAdd(card);
        DeckInfo decks = user.info.newDeckInfo;
        if (decks.decks.ElementAtOrDefault(decks.selectedDeck) is { } deck && !deck.Contains(card))
        {
            deck.RemoveAll(slot => slot == CardType.NONE);
            if (deck.Count < Card.DECK_SLOTS)
                deck.Add(card);
        }
    }

    private static void Own<T>(List<T> owned, T item) where T : struct, Enum
    {
        if (!item.Equals(default(T)) && !owned.Contains(item))
            owned.Add(item);
    }
}
