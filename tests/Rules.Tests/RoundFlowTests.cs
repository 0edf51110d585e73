/*
 * Checks how rounds follow each other and how a match ends: by the round limit, sudden death, a
 * draw, a mission, the fall of the last rivals or survival in a challenge. TestMatch.WithNations
 * deals consecutive nations, so 3, 1 gives the first player 1 to 3 and the second 4. Most tests
 * then only end turns and read the places, where 0 is the winner. With two teams the players
 * belong to them alternately.
 */
namespace EmberAndOath.Rules.Tests;

public class RoundFlowTests
{
    [Fact]
    public void The_last_turn_ends_the_round_and_the_next_living_player_comes_first()
    {
        var game = TestMatch.WithNations(TestMatch.Settings(players: 4), 3, 3, 3, 3);
        game.Players[1].SetPlayerLost(LostReason.LOST_REASON_SURRENDERED);

        // The surrender does not shorten the running round, which still takes four turns. Only the
        // next one is set to the three who are left.
        EndTurns(game, 3);
        Assert.Equal((1, 1, 0), (game.RoundNumber, game.AttackRoundNumber, game.RoundStartPlayerIndex));

        EndTurns(game, 1);
        Assert.Equal((2, 2, 2), (game.RoundNumber, game.AttackRoundNumber, game.RoundStartPlayerIndex));
        // The start moves from index 0 to 2, past the fallen player, who nevertheless keeps a seat
        // in the order.
        Assert.Equal([3L, 4L, 1L, 2L], game.GetPlayersInRoundOrder().Select(player => player.UserId));
        Assert.Equal(3, game.RoundEndTurnTarget);
    }

    /// <summary>
    /// Even players share the better place and the next place is skipped: 4, 4, 2, 1 gives 0, 0, 2,
    /// 3. Everyone in place 0 wins.
    /// </summary>
    [Theory]
    [InlineData(new[] { 4, 4, 2, 1 }, new[] { 0, 0, 2, 3 })]
    [InlineData(new[] { 1, 4, 4, 2 }, new[] { 3, 0, 0, 2 })]
    public void At_the_round_limit_the_largest_win_and_even_players_share_a_place(int[] nations, int[] places)
    {
        var settings = TestMatch.Settings(players: 4);
        settings.maxAttackRounds = 2;
        var game = TestMatch.WithNations(settings, nations);

        EndTurns(game, 4);
        Assert.False(game.Finished);
        EndTurns(game, 4);

        Assert.True(game.Finished);
        Assert.Equal(places, game.Players.Select(player => player.Position));
        Assert.Equal(places.Select(place => place == 0), game.Players.Select(player => player.Won));
    }

    [Fact]
    public void Sudden_death_plays_on_while_the_best_are_even()
    {
        var settings = TestMatch.Settings(players: 4, teams: 2);
        settings.maxAttackRounds = 1;
        settings.suddenDeath = true;
        // The teams hold 3 + 2 and 2 + 3 nations, so they are even when the limit is reached.
        var game = TestMatch.WithNations(settings, 3, 2, 2, 3);

        EndTurns(game, 4);
        Assert.False(game.Finished);
        // Now it is 6 against 5, and the end of the next round decides the match.
        game.GiveOutNations(3, 2, 3, 3);
        EndTurns(game, 4);

        Assert.True(game.Finished);
        Assert.False(game.Draw);
        Assert.Equal([true, false, true, false], game.Players.Select(player => player.Won));
    }

    [Fact]
    public void Even_teams_at_the_limit_are_a_draw_that_everybody_wins()
    {
        var settings = TestMatch.Settings(players: 4, teams: 2);
        settings.maxAttackRounds = 1;
        var game = TestMatch.WithNations(settings, 3, 2, 2, 3);

        EndTurns(game, 4);

        Assert.True(game.Draw);
        Assert.All(game.Players, player => Assert.True(player.Won));
    }

    [Fact]
    public void A_finished_mission_wins_and_ranks_the_others_from_second_place()
    {
        var settings = TestMatch.Settings(players: 4);
        settings.objectives = true;
        var game = TestMatch.WithNations(settings, 4, 3, 3, 1);
        // Overwrites the objectives from the setup, so that their draw cannot influence the
        // result. The first player owns 1 to 4, which is the whole of continent 1.
        game.Players.ForEach(player => player.ObjectiveId = 0);
        game.Players[0].ObjectiveId = game.Map.Objectives.First(objective => objective.ConquestTargets[0].ContinentId == 1).Id;

        game.EndGameCheck();

        Assert.True(game.Finished && game.Players[0] is { Won: true, FinishedObjective: true });
        // The winner takes place 0 whatever the land, and the others are ranked by nations from 1:
        // 3 and 3 share it, and 1 nation comes third after them.
        Assert.Equal([0, 1, 1, 3], game.Players.Select(player => player.Position));
        Assert.Equal(3, game.Players[1].NationsOwnedIds.Count);
    }

    [Fact]
    public void A_bomb_that_ends_both_sides_is_won_by_the_one_who_fell_last()
    {
        var game = TestMatch.WithNations(TestMatch.Settings(players: 3), 1, 1, 0);
        game.Players[2].SetPlayerLost(LostReason.LOST_REASON_KILLED);
        // With one troop everywhere, the damage to the neighbours is enough to empty the bomber's
        // own nation too.
        game.Map.Nations.ForEach(nation => nation.Troops = 1);
        var bomber = game.Players[0];
        bomber.Energy = Player.MAX_ENERGY;
        var strike = new NuclearAction(game, 1, 2, bomber.Deal(CardType.NUCLEAR_BOMB));

        RoundPlay.Play(game, [strike, new EndTurnAction(1, false), new EndTurnAction(2, false)]);

        Assert.True(game.Finished);
        Assert.Equal([true, false, false], game.Players.Select(player => player.Won));
        Assert.Equal([false, true, true], game.Players.Select(player => player.Lost));
        // Places run against the order of falling: the player who was out before the strike comes
        // last.
        Assert.Equal([0, 1, 2], game.Players.Select(player => player.Position));
    }

    [Fact]
    public void Team_mates_inherit_in_turn_and_land_without_heirs_becomes_neutral()
    {
        var game = TestMatch.WithNations(TestMatch.Settings(players: 6, teams: 2), 3, 1, 1, 1, 1, 1);

        // The nations 1, 2 and 3 go to the living team mates by turns: 1 and 3 to the third
        // player, 2 to the fifth.
        game.Players[0].SetPlayerLost(LostReason.LOST_REASON_SURRENDERED);
        Assert.Equal([5, 1, 3], game.Players[2].NationsOwnedIds);
        Assert.Equal([7, 2], game.Players[4].NationsOwnedIds);

        game.Players[2].SetPlayerLost(LostReason.LOST_REASON_KILLED);
        // With this player the whole team is gone, so nation 1 loses its owner but keeps its 3
        // troops.
        game.Players[4].SetPlayerLost(LostReason.LOST_REASON_KILLED);
        Assert.Null(game.Map.GetNationWithId(1).Owner);
        Assert.Equal(3, game.Map.GetNationWithId(1).Troops);
    }

    [Fact]
    public void A_challenge_is_won_by_surviving_ten_attack_rounds()
    {
        Data.SetData(new Data { gameContext = GameContext.CHALLENGE });
        try
        {
            var settings = TestMatch.Settings(players: 2);
            // Without a round limit, only the challenge rule can end this match. Ten rounds of two
            // players are 20 turns, so 18 are not enough.
            settings.maxAttackRounds = 0;
            var game = TestMatch.WithNations(settings, 1, 9);

            EndTurns(game, 18);
            Assert.False(game.Finished);
            EndTurns(game, 2);
            Assert.True(game.Finished && game.Players[0].Won && game.Players[1].Lost);
        }
        finally
        {
            // The data is static and outlives the test. Left in place, it would turn later matches
            // into challenges.
            Data.SetData(new Data());
        }
    }

    private static void EndTurns(Game game, int count)
    {
        for (int i = 0; i < count; i++)
            game.EndTurn();
    }
}
