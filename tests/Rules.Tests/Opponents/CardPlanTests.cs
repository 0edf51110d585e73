/*
 * Checks which cards a computer player decides to play, and on what target. Each test arranges
 * hands, energy or troops and lets OpponentTurn.Plan collect the planned actions. That table only
 * records them, so a test can change the same match and plan again. Dispose resets the host that
 * the rules share.
 */
namespace EmberAndOath.Rules.Tests;

public sealed class CardPlanTests : IDisposable
{
    public void Dispose() => RulesHost.Reset();

    // Anna's only border with Ben is the one between 4 and 5.
    [Theory]
    [InlineData(CardType.AIR_RAID, 1, "targetNationId", 5)]
    [InlineData(CardType.NUCLEAR_BOMB, 3, "targetNationId", 8)]
    [InlineData(CardType.KILL_THE_GENERAL, 7, "targetNationId", 5)]
    [InlineData(CardType.KILL_THE_GENERAL, 6, null, 0)]
    [InlineData(CardType.CHEMICAL_WARFARE, 8, "targetNationId", 5)]
    [InlineData(CardType.CHEMICAL_WARFARE, 7, null, 0)]
    [InlineData(CardType.KAMIKAZE, 4, "toNationId", 5)]
    [InlineData(CardType.KAMIKAZE, 3, null, 0)]
    [InlineData(CardType.STEAL_CARD, 3, "targetPlayerId", 2)]
    [InlineData(CardType.SABOTAGE, 3, "targetPlayerId", 2)]
    [InlineData(CardType.FORCED_ALIANCE, 3, "targetPlayerId", 2)]
    [InlineData(CardType.WAR_PRODUCTION, 3, "cardId", 100)]
    [InlineData(CardType.ATTACK_BONUS, 3, null, 0)]
    [InlineData(CardType.MEDIC, 3, null, 0)]
    public void A_card_is_played_where_it_is_worth_it(CardType card, int enemyTroops, string? target, int id)
    {
        var (game, anna, ben) = CardPlay.Start();
        anna.Cards.Clear();
        // Set before dealing, so that the card gets the id 100 that the WAR_PRODUCTION row
        // expects.
        game.NextCardId = 100;
        anna.Deal(card);
        // The same number everywhere on Ben's side leaves the threshold to decide:
        // KILL_THE_GENERAL is played against 7 troops but not against 6.
        ben.NationsOwnedIds.ForEach(nation => game.Nation(nation).Troops = enemyTroops);

        var played = OpponentTurn.Plan(game, anna).Find(action => card.IsPlayedBy(action.Type));

        // A row without a target means that the card stays in the hand.
        Assert.Equal(target != null, played != null);
        // The target is read by field name through reflection, so renaming a field in an action
        // breaks its rows. Convert covers both int and long ids.
        if (played != null)
            Assert.Equal(id, Convert.ToInt64(played.GetType().GetField(target!)!.GetValue(played)));
    }

    [Fact]
    public void Heavy_losses_call_for_morale_and_a_last_round_for_no_sabotage()
    {
        var (game, anna, _) = CardPlay.Start();
        anna.Cards.Clear();
        anna.Deal(CardType.ATTACK_BONUS);
        anna.Deal(CardType.SABOTAGE);
        // Three lost territories are what makes the morale card worth playing here.
        anna.PreviousLostTerritoriesByConquest = 3;
        // Puts the match in its last allowed round, where sabotage is no longer planned.
        game.AttackRoundNumber = game.gameSettings.maxAttackRounds;

        var turn = OpponentTurn.Plan(game, anna);

        Assert.Contains(turn, action => action is MoraleBoostAction);
        Assert.DoesNotContain(turn, action => action is SabotageAction);
    }

    [Fact]
    public void A_player_saves_for_the_best_card_and_plays_the_first_of_equals()
    {
        var (game, anna, _) = CardPlay.Start();
        anna.Cards.Clear();
        anna.Deal(CardType.AIR_RAID);
        anna.Deal(CardType.KILL_THE_GENERAL);
        // Nine troops next door make both cards worth playing, so only energy and order decide.
        game.Nation(5).Troops = 9;

        // With 15 energy she plays neither card; with 20 she plays one, the air raid, which was
        // dealt first.
        anna.Energy = 15;
        Assert.DoesNotContain(OpponentTurn.Plan(game, anna), action => action is CardAction);

        anna.Energy = 20;
        Assert.IsType<AirRaidAction>(Assert.Single(OpponentTurn.Plan(game, anna), action => action is CardAction));
    }

    [Fact]
    public void Cards_are_not_stolen_from_the_beaten_and_the_gift_card_never()
    {
        var (game, anna, ben) = CardPlay.Start(players: 3);
        var carl = game.Players[2];
        anna.Cards.Clear();
        anna.Deal(CardType.STEAL_CARD, level: 1);
        // Ben gets extra cards and would be a tempting victim if he were not beaten.
        ben.Deal(CardType.MEDIC);
        ben.Deal(CardType.MEDIC);
        ben.SetPlayerLost(LostReason.LOST_REASON_SURRENDERED);

        var theft = OpponentTurn.Plan(game, anna).OfType<StealCardAction>().Single();
        Assert.Equal(carl.UserId, theft.targetPlayerId);
        Assert.Contains(theft.GetCardToSteal(game), carl.Cards);

        // With the gift card as Carl's whole hand, nobody is left to steal from.
        carl.Cards.Clear();
        carl.Deal(CardType.TRANSFER_TERRITORY);
        Assert.Empty(OpponentTurn.Plan(game, anna).OfType<StealCardAction>());
    }

    [Fact]
    public void A_territory_is_given_to_the_team_mate_who_nearly_has_its_continent_with_all_that_stands_there()
    {
        // The numbers are territories per player, in order: Anna gets 1 to 5, Ben none, her friend
        // 6 to 8 and the fourth player 9 to 12.
        var game = TestMatch.WithNations(TestMatch.Settings(4, teams: 2), 5, 0, 3, 4);
        (Player anna, Player friend) = (game.Players[0], game.Players[2]);
        game.Nation(5).Troops = 40;
        // Freeing 6 takes both steps, the owner on the territory and the friend's own list.
        game.Nation(6).Owner = null;
        friend.LoseNation(6);

        var gift = OpponentTurn.Plan(game, anna).OfType<GiftNationAction>().Single();
        Assert.Equal((5, friend.UserId), (gift.targetNationId, gift.targetPlayerId));

        // The same territory is no longer given away once it is her command centre.
        anna.CommandCenterNationId = 5;
        Assert.Empty(OpponentTurn.Plan(game, anna).OfType<GiftNationAction>());
    }
}
