/*
 * Checks what the start of a round does to a player, and how the income of a round is reckoned.
 * StartRound turns conquests into energy and runs down the effects that last for some rounds,
 * while CalculateReinforcements is called on its own with one circumstance changed at a time.
 */
namespace EmberAndOath.Rules.Tests;

public class PlayerRoundTests
{
    /// <summary>
    /// A round gives 10 energy, two conquests add 10 and four add only 15. The sum stops at 100, so
    /// 95 and 20 give 100, but energy that is already above the limit is kept.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10)]
    [InlineData(0, 2, 20)]
    [InlineData(0, 4, 25)]
    [InlineData(95, 2, 100)]
    [InlineData(120, 0, 120)]
    public void Conquests_give_energy_up_to_a_limit(int energy, int conquests, int expected)
    {
        var (game, player) = CreateSecondRound();
        player.Energy = energy;
        player.NumberOfConqueredNationsInTurn = conquests;

        player.StartRound();

        Assert.Equal(expected, player.Energy);
        Assert.Equal((0, conquests), (player.NumberOfConqueredNationsInTurn, player.PreviousConqueredNationsInTurn));
    }

    [Fact]
    public void Effects_run_out_round_by_round_but_cards_rest_through_the_first()
    {
        var game = TestMatch.WithNations(TestMatch.Settings(players: 2), 3, 3);
        var player = game.Players[0];
        var nation = game.Map.GetNationWithId(1);
        nation.MilitiaTroops = 4;
        nation.BlockadeDuration = 2;
        nation.GeneralKilledDuration = 1;
        player.MakeAllianceWith(game.Players[1], 1);
        // One round short of its end, so a single StartRound removes the factory.
        player.warProductionFactories.Add(new WarProductionFactory { level = 1, round = Card.WAR_PRODUCTION_ROUNDS - 1 });
        int resting = player.GetCard(CardType.STEAL_CARD)!.Cooldown;
        Assert.True(game.Players[1].HasAllianceWith(player));

        player.StartRound();
        Assert.Equal((0, 1, 0), (nation.MilitiaTroops, nation.BlockadeDuration, nation.GeneralKilledDuration));
        Assert.False(game.Players[1].HasAllianceWith(player));
        Assert.Empty(player.warProductionFactories);
        Assert.Equal(resting, player.GetCard(CardType.STEAL_CARD)!.Cooldown);

        // Cards start to recover only from the second attack round on, whereas the effects above
        // already ran down in the first.
        game.AttackRoundNumber = 2;
        player.StartRound();
        Assert.Equal(resting - 1, player.GetCard(CardType.STEAL_CARD)!.Cooldown);
    }

    /// <summary>
    /// Each row changes the standard match, which earns 4. With 8 territories the land gives 4 and
    /// the second whole continent adds 2 to the 1 of the first, which makes 7.
    /// </summary>
    public static TheoryData<int, Action<Game, Player>> Incomes => new()
    {
        { 4, (_, _) => { } },
        { 6, (game, _) => game.gameSettings.minReinforcementCount = 6 },
        { 8, (game, _) => game.AttackRoundNumber = 1 },
        { 7, (game, _) => game.GiveOutNations(8, 1) },
        { 3, (_, player) => player.Sabotaged = 0.1f },
        { 4, (_, player) =>
            {
                // Sabotage takes its share after the morale troops are added: 0.45 of 7 is 3.15,
                // so 3 are lost and 4 remain.
                player.Sabotaged = 0.45f;
                player.MoraleBoostTroops = 3;
            }
        },
        { -1, (game, player) =>
            {
                // Sabotage takes at least one troop, even from an income of zero, so the result is
                // negative here.
                game.GiveOutNations(0, 1);
                game.gameSettings.minReinforcementCount = 0;
                player.Sabotaged = 0.5f;
            }
        },
        { 7, (_, player) => player.warProductionFactories.Add(new WarProductionFactory { level = 5 }) },
        { 6, (_, player) => player.Handicap = 2 },
        { 7, (_, player) =>
            {
                // Fixed numbers replace the reckoning: the 7 comes straight from the list, and the
                // handicap is not added to it.
                player.FixedReinforcements = [1, 2, 7];
                player.Handicap = 2;
            }
        },
        { 0, (_, player) => player.Lost = true },
    };

    /// <summary>
    /// The rows hold delegates, which xunit cannot serialize, so they are enumerated when the test
    /// runs and not at discovery.
    /// </summary>
    [Theory]
    [MemberData(nameof(Incomes), DisableDiscoveryEnumeration = true)]
    public void Income_follows_land_continents_and_cards(int expected, Action<Game, Player> change)
    {
        var (game, player) = CreateSecondRound();
        change(game, player);

        Assert.Equal(expected, player.CalculateReinforcements());
    }

    // The first player earns 3 for its 7 territories (3.5 less the half) and 1 for its one whole continent.
    private static (Game Game, Player Player) CreateSecondRound()
    {
        var game = TestMatch.WithNations(TestMatch.Settings(players: 2), 7, 1);
        // The first attack round pays 8 instead of 4, so the rows start from the second.
        game.AttackRoundNumber = 2;
        return (game, game.Players[0]);
    }
}
