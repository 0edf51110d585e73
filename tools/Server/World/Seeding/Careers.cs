/*
 * Builds a plausible history from a number of trophies. Invent sets the level, then lets
 * Rewards.AddPoints derive the league, on which the season group, cards, past seasons and cups
 * depend. Dress is a separate step that grants cosmetics and puts them on. Amounts are partly
 * random, so two users with the same trophies differ.
 */
namespace EmberAndOath.Server;

/// <summary>Gives a user a past that fits their trophies: level, matches, cards, looks and awards.</summary>
public sealed class Careers : Area
{
    private const int PAST_SEASONS = 3;

    public void Invent(User user, int points)
    {
        StatsInfo stats = user.Stats;
        // Accounts age with trophies: 3460 points give 2 + 288 = 290 days.
        user.info.activityInfo.creationDate = Now - Time.Days(2 + points / 12);
        user.Account.startAppVersion = user.Account.appVersion = GameData.currentAppVersionAndroid;
        user.Economy.usedFreeNameChange = true;
        stats.tutorialComplete = true;
        stats.tutorialStep = 3;
        stats.trainingPositions[0] = 2;
        // The level grows with the square root: 3460 points give 1 + 29 = 30, and 30 points give 1
        // + 2 = 3.
        stats.level = 1 + (int)(Math.Sqrt(points) / 2);
        stats.xp = Chance.Next(Rewards.XpForNextLevel(stats.level));
        // Must come before anything below that reads stats.league, because this call sets it.
        Rewards.AddPoints(user, points);
        CountMatches(stats, points);

        UserSeason season = user.SeasonOf(GameData.CurrentSeason);
        season.group = stats.league;
        // Overwrites the season points that AddPoints has just added, since a long career wasn't
        // earned in one season. For 3460 points the upper bound is 120 + 576 = 696; a beginner's
        // season can't exceed the career.
        season.maxPoints = season.points = Math.Min(points, Chance.Between(40, 120 + points / 6));
        CountMatches(season, season.points);
        CollectCards(user);
        // Counts back from the next to last season, as ^2 is the first one read. League 0 gets no
        // past seasons.
        for (int back = 1; back <= Math.Min(PAST_SEASONS, stats.league); back++)
            AddPastSeason(user, GameData.seasons[^(back + 1)]);
        if (stats.league >= 5)
            AddCups(user);
    }

    /// <summary>Gives the user some cosmetics, and selects the last of each kind.</summary>
    public void Dress(User user, int items)
    {
        AccountInfo look = user.Account;
        look.avatarType = Chance.Pick(user.Economy.ownedAvatars);
        // At least two owned colors are needed, because both entries are read below.
        List<ColorType> colors = Chance.PickSome(user.Economy.ownedColors, 2);
        look.colorType = colors[0];
        look.secondaryColorType = colors[1];
        foreach (VirtualCurrencyProduct product in Chance.PickSome(GameData.virtualCurrencyProducts, items))
        {
            // Coins and chests are stripped, so dressing up leaves the last chest's record alone.
            Rewards.Grant(user, product.RewardFor(user) with { softReward = 0, chestType = ChestType.NONE });
            // A product without an avatar keeps the earlier one, so the last product that has one
            // decides. The other kinds work likewise.
            look.avatarType = product.avatarType ?? look.avatarType;
            look.colorType = product.colorType ?? look.colorType;
            look.skinType = product.skinType ?? look.skinType;
            look.frameType = product.frameType ?? look.frameType;
        }
    }

    private void CountMatches(MatchCounts counts, int points)
    {
        // 3460 points make 86 wins, and under 40 points still make one. The other counts are
        // scaled from this.
        int wins = Math.Max(1, points / 40);
        int About(int count) => count * Chance.Between(60, 120) / 100;
        counts.battlePositions = [wins, About(wins), About(wins / 2), About(wins / 2)];
        counts.teamBattlePositions = [About(wins / 2), About(wins / 3)];
        counts.soloBattlePositions = [About(wins / 3), About(wins / 4)];
        counts.teamBattleDraws = wins / 20;
        // Streaks are capped by the wins in the first position, so they can't exceed them.
        counts.battleLongestWinStreak = Math.Min(wins, Chance.Between(2, 9));
        counts.battleWinStreak = Chance.Between(0, counts.battleLongestWinStreak);
        counts.teamBattleLongestWinStreak = Math.Min(counts.teamBattlePositions[0], Chance.Between(2, 7));
        counts.soloBattleLongestWinStreak = Math.Min(counts.soloBattlePositions[0], Chance.Between(2, 7));
    }

    private void CollectCards(User user)
    {
        const int FIRST_CARDS = 4, MORE_FOR_A_LEAGUE = 3;
        int league = user.Stats.league;
        IEnumerable<CardStat> open = GameData.cardStats.Where(card => card.available && card.requiredLeague <= league);
        foreach (CardStat card in open.Take(FIRST_CARDS + MORE_FOR_A_LEAGUE * league))
        {
            // Cards from lower leagues are further upgraded. With league 6, required league 4 and
            // a highest level of 11, this is 1 + (6 - 2) * 11 / 11 = 5, plus the random part.
            int level = Math.Clamp(1 + (league - card.requiredLeague / 2) * card.MaxLevel / 11 + Chance.Next(2), 1, card.MaxLevel);
            // Past the end of the list the need is 0, and so is the quantity.
            int needed = card.upgradeCards.ElementAtOrDefault(level - 1);
            user.Cards[card.type] = new() { level = level, quantity = Chance.Between(0, needed * 5 / 4) };
        }

        DeckInfo decks = user.info.newDeckInfo;
        // Runs after the loop above, since decks are drawn from the cards it adds. The number of
        // decks stays the same.
        decks.decks = decks.decks.ConvertAll(_ => Chance.PickSome(user.Cards.Keys, Card.DECK_SLOTS));
    }

    private void AddPastSeason(User user, Season past)
    {
        UserSeason season = user.SeasonOf(past.season);
        season.maxPoints = season.points = Chance.Between(40, 120 + user.Stats.points / 4);
        season.position = Chance.Next(40);
        season.rewardClaimed = true;
        CountMatches(season, season.points);
        if (season.position < 20)
            Award(user, AwardType.SEASON, past.season, past.endDate, new { past.season, season.group, season.position });
    }

    private void AddCups(User user)
    {
        foreach (AwardType cup in Chance.PickSome([AwardType.TOURNAMENT, AwardType.TOURNAMENT_2V2, AwardType.ELIMINATION_1V1], 2))
            Award(user, cup, 0, Now - Time.Days(Chance.Between(14, 21)), new { serie = 0, position = Chance.Next(8) });
    }

    private static void Award(User user, AwardType type, int number, long date, object metadata) => user.info.userAwards.Add(new()
    {
        userId = user.Id, awardType = type, identifier = $"{number}", creationDate = date, metadata = (JObject)Json.ToToken(metadata),
    });
}
