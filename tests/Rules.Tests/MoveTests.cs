/*
 * Plays single actions on a small prepared match and checks what they leave behind. CardPlay.Start
 * supplies the game and its first two players; Play carries an action out and hands it back with
 * its results filled in, while WhyRefused gives a reason, or null when the action is allowed. At
 * the start Anna holds 1 to 4 and Ben 5 to 8, and 9 to 12 are free or belong to a third player.
 */
namespace EmberAndOath.Rules.Tests;

public class MoveTests
{
    [Fact]
    public void Placements_take_what_the_pool_still_holds_and_never_less_than_nothing()
    {
        var (game, anna, _) = CardPlay.Start();
        anna.Reinforcements = 5;
        // The pool of 5 gives 3, then only the remaining 2. With the 3 troops that stood there,
        // territory 2 ends at 8, and the negative pool stays at -1.
        Assert.Equal(3, game.Play(new PlaceTroopAction(anna.UserId, 2, 3)).PlacedTroops);
        Assert.Equal(2, game.Play(new PlaceTroopAction(anna.UserId, 2, 3)).PlacedTroops);
        anna.Reinforcements = -1;
        Assert.Equal(0, game.Play(new PlaceTroopAction(anna.UserId, 2, 3)).PlacedTroops);
        Assert.Equal((8, -1), (game.Nation(2).Troops, anna.Reinforcements));
    }

    [Fact]
    public void An_attack_becomes_a_transfer_when_a_teammate_is_there_first()
    {
        var (game, anna, ben) = CardPlay.Start(players: 3, teams: 2);
        Player carl = game.Players[2];
        // Must be built while Ben still holds 5, so that the target changes hands between planning
        // and playing.
        var march = new AttackOrTransferAction(game, anna.UserId, 4, 5, 99);
        // Ownership is kept twice, on the territory and in the player's list, so both are changed
        // by hand.
        ben.LoseNation(5);
        game.Nation(5).Owner = carl;
        carl.AddNationOwned(5);

        game.Play(march);

        // Of the 99 troops asked for only 2 can go, as one of the 3 stays behind; they join Carl's
        // 3 to make 5.
        Assert.Equal((1, 5), (game.Nation(4).Troops, game.Nation(5).Troops));
        Assert.Equal((2, 1), (march.TransferOutcome!.transferringTroops, anna.AttackOrMoveCount));
    }

    [Fact]
    public void An_attack_with_a_scripted_result_ends_as_scripted()
    {
        var (game, anna, _) = CardPlay.Start();
        // The scripted losses remove all 3 defenders and one of the 2 attackers, so a single troop
        // moves in.
        game.Play(new AttackOrTransferAction(game, anna.UserId, 4, 5, 2, new AttackOutcome { attackingLosses = 1, defensiveLosses = 3 }));
        Assert.Equal((anna, 1), (game.Nation(5).Owner, game.Nation(5).Troops));
    }

    /// <summary>
    /// Territories 9 to 12 are free. The results fit an index of the random number times 3, rounded
    /// down: 0.99 gives 2 and so 11, and 12 comes up only at exactly 1.
    /// </summary>
    [Theory]
    [InlineData(0f, 9)]
    [InlineData(0.99f, 11)]
    [InlineData(1f, 12)]
    public void Who_claims_a_taken_territory_gets_a_free_one_by_chance(float random, int received)
    {
        var (game, anna, _) = CardPlay.Start();
        var claim = game.Play(new SelectNationAction(anna.UserId, 5) { random = random });
        Assert.Equal((received, anna), (claim.nationId, game.Nation(received).Owner));
        Assert.Contains(received, anna.NationsOwnedIds);
    }

    [Fact]
    public void Nobody_gets_a_territory_when_none_is_free()
    {
        var (game, anna, _) = CardPlay.Start(players: 3);
        // Id 0 stands for no territory, which works because no territory on the maps may have it.
        Assert.Equal(0, game.Play(new SelectNationAction(anna.UserId, 5)).nationId);
        Assert.Equal(4, anna.NationsOwnedIds.Count);
    }

    [Fact]
    public void What_is_left_in_the_draft_goes_to_the_opponent()
    {
        var (game, anna, ben) = CardPlay.Start();
        // Hands are emptied so that the lists below hold nothing but drafted cards.
        game.Players.ForEach(player => player.Cards.Clear());
        // Each inner list is one offer. Anna takes one card from each, and the other card of each
        // goes to Ben.
        game.CardDraftTuples[anna.UserId] = [[CardType.AIR_RAID, CardType.MEDIC], [CardType.BUNKER, CardType.PARATROOPERS]];

        game.Play(new SelectCardsAction(anna.UserId, [CardType.AIR_RAID, CardType.PARATROOPERS]));

        Assert.Equal([(CardType.AIR_RAID, 6), (CardType.PARATROOPERS, 4)], anna.Cards.Select(card => (card.Type, card.Level)));
        Assert.Equal([(CardType.MEDIC, 6), (CardType.BUNKER, 6)], ben.Cards.Select(card => (card.Type, card.Level)));
        Assert.Equal(4, anna.Cards.Concat(ben.Cards).Select(card => card.Id).Distinct().Count());
    }

    [Fact]
    public void A_gift_keeps_its_guns_and_the_last_one_costs_the_match()
    {
        var (game, anna, _) = CardPlay.Start(players: 3, teams: 2);
        Player carl = game.Players[2];
        game.Nation(1).ArtilleryAmmo = 6;
        // Leaves Anna with a single territory, so that giving it away beats her.
        anna.NationsOwnedIds = [1];

        game.Play(new GiftNationAction(anna.UserId, 1, carl.UserId));

        Assert.Equal((carl, 6), (game.Nation(1).Owner, game.Nation(1).ArtilleryAmmo));
        Assert.Equal([9, 10, 11, 12, 1], carl.NationsOwnedIds);
        Assert.True(anna.Lost);
    }

    [Fact]
    public void A_lost_command_centre_loses_the_match_at_the_end_of_the_turn()
    {
        var (game, anna, ben) = CardPlay.Start(players: 3);
        game.gameSettings.withCommandCenter = true;
        game.Play(new SetCommandCenterAction(anna.UserId, 4));
        // Taking the territory by hand triggers no check, so the loss shows only once the turn
        // ends.
        game.Nation(4).Owner = ben;
        anna.NationsOwnedIds.Remove(4);

        game.Play(new EndTurnAction(anna.UserId, false));

        Assert.Equal(LostReason.LOST_REASON_COMMAND_CENTER, anna.LostReason);
        Assert.Contains("already lost", game.WhyRefused(new SurrenderAction(anna.UserId)));
        // A beaten player may still end the turn, though other moves are refused.
        Assert.Null(game.WhyRefused(new EndTurnAction(anna.UserId, false)));
    }

    [Fact]
    public void Nobody_can_pay_his_own_income_or_move_for_others()
    {
        var (game, anna, ben) = CardPlay.Start();
        // Both actions are filed under Anna, although the second one names Ben.
        List<PlayerAction> planned = [new PrepareReinforcementsAction(anna.UserId), new SurrenderAction(ben.UserId)];
        RoundPlay.Play(game, RoundMerge.Merge(game, new Dictionary<long, List<PlayerAction>> { [anna.UserId] = planned }));
        Assert.Equal((8, false), (anna.Reinforcements, ben.Lost));
    }

    [Fact]
    public void Who_wins_by_decree_beats_every_other_team()
    {
        var (game, anna, _) = CardPlay.Start(players: 3, teams: 2);
        game.Play(new WinGameAction(anna.UserId));
        // With two teams Anna and Carl play together, so only Ben is beaten.
        Assert.Equal([false, true, false], game.Players.Select(player => player.Lost));
        game.Play(new EndTurnAction(anna.UserId, false));
        Assert.True(game.Finished);
        Assert.Contains("game finished", game.WhyRefused(new EndTurnAction(anna.UserId, false)));
    }
}
