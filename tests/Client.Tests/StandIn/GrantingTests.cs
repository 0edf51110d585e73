/*
 * Compares the rewards that the server hands out with what the client makes of them. Server.Give
 * changes the stored account and returns the reward, which the tests then add to the client's copy
 * or check against the configuration.
 */
namespace EmberAndOath.Client.Tests;

public class GrantingTests : OnlineTest
{
    [Fact]
    public void The_server_grants_what_the_client_adds_for_the_same_reward()
    {
        ConnectAs(Accounts.RECRUIT);
        // Each reward is granted on the server first, and the client then adds that same result,
        // so both sides should stay level.
        foreach (ChestType chestType in Enum.GetValues<ChestType>().Skip(2))
            Me.AddReward(Server.Give(Accounts.RECRUIT, new { chestType, points = 25, battleTokens = 3, skinType = SkinType.ORCS }));

        UserInfo kept = Server.Read(Accounts.RECRUIT);
        Me.economyInfo.newCardCounter = kept.economyInfo.newCardCounter;   // only the server counts it
        Assert.Equal(Belongings(kept), Belongings(Me));
        Assert.Equal(2, Me.statsInfo.league);

        // Written as JSON, the records can be compared by content although they are different
        // objects.
        static string Belongings(UserInfo user) =>
            SharedJson.Write(new object[] { user.economyInfo, user.statsInfo.points, user.statsInfo.league, user.newDeckInfo.cards });
    }

    [Fact]
    public void Most_chests_of_the_first_evening_hold_a_new_card_and_all_hold_what_they_promise()
    {
        ConnectAs(Accounts.RECRUIT);
        GameData game = InformationController.Instance.GameData;

        List<RewardInfo> chests = game.chestSequenceList.ConvertAll(chestType => Server.Give(Accounts.RECRUIT, new { chestType }));

        // The division rounds down, so of 7 chests at least 4 need a new card.
        Assert.True(chests.Count(chest => chest.newCard != CardType.NONE) > chests.Count / 2);
        Assert.All(chests, chest =>
        {
            Chest promised = game.chestsMap[chest.chestType];
            Assert.Equal((promised.cardAmount, promised.cardTypeAmount), (chest.cards!.Values.Sum(), chest.cards.Count));
            Assert.InRange(chest.softReward, promised.minSoftCurrency, promised.maxSoftCurrency);
        });
    }

    [Fact]
    public void A_new_level_leaves_a_reward_to_claim()
    {
        // Enough for levels 1 and 2 with 7 left over, hence level 3 with 7 points and one reward
        // for each level gained.
        Server.Give(Accounts.GUIDED, new { xpReward = GameData.GetXpCeilingForLevel(1) + GameData.GetXpCeilingForLevel(2) + 7 });

        ConnectAs(Accounts.GUIDED);
        Assert.Equal((3, 7), (Me.statsInfo.level.Value, Me.statsInfo.xp.Value));
        Assert.Equal(2, Me.economyInfo.availableRewards.DistinctBy(reward => reward.id).Count());
    }
}
