/*
 * Checks the planning functions of the computer player one at a time: reinforcement, attack,
 * fortification and the choice of a territory. Each test sets troops and owners by hand and
 * compares the returned plan, where null means that nothing is worth doing. Planning leaves the
 * match as it is, so several cases follow each other on one match and build on the changes before
 * them.
 */
namespace EmberAndOath.Rules.Tests;

public sealed class TroopPlanTests : IDisposable
{
    public void Dispose()
    {
        // The flag is static and would otherwise make later tests write to the log.
        AIAlgorithms_PlaySameTime.DEBUG_PRINT = false;
        RulesHost.Reset();
    }

    [Fact]
    public void Computer_players_explain_themselves_when_asked_to()
    {
        var (game, anna, _) = CardPlay.Start();
        var log = new List<string>();
        RulesHost.Log = (_, message) => log.Add(message);
        AIAlgorithms_PlaySameTime.PlanReinforcements(game, anna.UserId, []);
        // Nothing is logged until the flag is set, even though a log is attached.
        Assert.Empty(log);

        AIAlgorithms_PlaySameTime.DEBUG_PRINT = true;
        AIAlgorithms_PlaySameTime.PlanReinforcements(game, anna.UserId, []);
        Assert.Contains("PlanReinforcements:nationToDefend = 4 with 8", log);
    }

    [Fact]
    public void Reinforcements_go_to_the_command_centre_then_to_the_border_then_to_the_next_conquest()
    {
        var (game, anna, _) = CardPlay.Start();
        game.Nation(5).Troops = 6;
        // Territory 4 is both command centre and border here and gets 5; once the centre lies
        // inland on 2, the border gets 8.
        anna.CommandCenterNationId = 4;
        Assert.Equal(new PlanReinforcementsResult(4, 5), Plan(game));

        anna.CommandCenterNationId = 2;
        Assert.Equal(new PlanReinforcementsResult(4, 8), Plan(game));

        // A new match in which player 1 holds only 1 and 2, so the plan strengthens 2 for the next
        // conquest.
        game = TestMatch.WithNations(TestMatch.Settings(2), 2, 4);
        Assert.Equal(new PlanReinforcementsResult(2, 9), Plan(game));

        static PlanReinforcementsResult? Plan(Game game) => AIAlgorithms_PlaySameTime.PlanReinforcements(game, 1, []);
    }

    [Fact]
    public void An_easy_opponent_leaves_the_best_continents_to_the_human()
    {
        var game = TestMatch.WithNations(TestMatch.Settings(2), 2, 4);
        // Strong garrisons on 3 and 7 weigh on the first two continents alike.
        game.Nation(3).Troops = game.Nation(7).Troops = 20;

        Assert.Equal(1, Best(easyBot: false));
        Assert.Equal(2, Best(easyBot: true));

        int Best(bool easyBot) =>
            AIAlgorithms_PlaySameTime.GetBestContinentToConquer(game, game.Players[1], [], easyBot)!.ContinentId;
    }

    /// <summary>
    /// Few defenders give one fixed answer, 1, 2 and 3 asking for 3, 5 and 7; ten give a range from
    /// 15 to 20.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 3, 3)]
    [InlineData(2, 5, 5)]
    [InlineData(3, 7, 7)]
    [InlineData(10, 15, 20)]
    public void The_more_defenders_the_more_attackers(int defenders, int least, int most)
    {
        var (game, _, _) = CardPlay.Start();
        game.Nation(5).Troops = defenders;

        // The number can vary within the range, so it is drawn repeatedly.
        for (int i = 0; i < 20; i++)
            Assert.InRange(AIAlgorithms_PlaySameTime.GetOptimalTroopsToAttack(game.Nation(4), game.Nation(5)), least, most);
    }

    [Fact]
    public void An_attack_needs_enough_troops_and_takes_all_when_it_ends_the_last_threat()
    {
        var (game, anna, _) = CardPlay.Start();
        // Two defenders call for 5 attackers, but 4 can send only 4 of its 5 troops.
        game.Nation(5).Troops = 2;
        game.Nation(4).Troops = 5;
        Assert.Null(Plan());

        // Now 8 of 9 go, all but the one that must stay, because 5 is the only threat to territory
        // 4.
        game.Nation(4).Troops = 9;
        Assert.Equal(new PlanAttackResult(4, 5, 8), Plan());

        // With 3 in foreign hands and 8 troops on it, a threat remains beside 4, so only the 5
        // needed against two defenders leave.
        game.Nation(3).Owner = null;
        game.Nation(3).Troops = 8;
        anna.NationsOwnedIds.Remove(3);
        Assert.Equal(new PlanAttackResult(4, 5, 5), Plan());

        // An empty territory is taken with a single troop, from 1, which borders on 12 because the
        // ring closes there.
        game.Nation(12).Troops = 0;
        Assert.Equal(new PlanAttackResult(1, 12, 1), Plan());

        PlanAttackResult? Plan() => AIAlgorithms_PlaySameTime.PlanAttack(game, anna.UserId, []);
    }

    [Theory]
    [InlineData(0, 30, false)]
    [InlineData(0, 90, true)]
    [InlineData(10, 10, false)]
    [InlineData(10, 30, true)]
    public void Opponents_dare_more_only_once_the_match_should_have_been_over(int limit, int round, bool attacks)
    {
        var (game, anna, _) = CardPlay.Start();
        // Sending 54 against 50 is far below the usual ratio, which asks for at least 15 against
        // 10.
        game.Nation(4).Troops = 55;
        game.Nation(5).Troops = 50;
        // Nine troops keep 1 from attacking 12, so the result rests on 4 and 5 alone.
        game.Nation(12).Troops = 9;
        game.gameSettings.difficulty = (int)AIDifficulty.HARD;
        // With a limit of 10 the bold attack comes by round 30; with 0 it is still missing at
        // round 30 and there at round 90.
        game.gameSettings.maxAttackRounds = limit;
        game.AttackRoundNumber = round;

        Assert.Equal(attacks ? new PlanAttackResult(4, 5, 54) : null, AIAlgorithms_PlaySameTime.PlanAttack(game, anna.UserId, []));
    }

    [Fact]
    public void Spare_troops_help_a_threatened_neighbour_or_move_to_the_front()
    {
        var (game, anna, _) = CardPlay.Start();
        // Leaves 2 with nothing to spare, so 3 is the one that can help.
        game.Nation(2).Troops = 1;
        game.Nation(3).Troops = 10;
        game.Nation(5).Troops = 8;
        Assert.Equal(new PlanFortificationResult(3, 4, 4), Plan());

        // A weaker enemy on 5 still draws troops to the front, but 3 instead of 4.
        game.Nation(5).Troops = 1;
        Assert.Equal(new PlanFortificationResult(3, 4, 3), Plan());

        // A single troop has to stay where it is, so no move is left.
        game.Nation(3).Troops = 1;
        Assert.Null(Plan());

        PlanFortificationResult? Plan() => AIAlgorithms_PlaySameTime.PlanFortification(game, [], anna.UserId);
    }

    [Fact]
    public void A_continent_that_another_nearly_has_is_blocked_before_the_own_one_grows()
    {
        var game = TestMatch.Create(TestMatch.Settings(2), TestMatch.Ring(12, continents: 2));
        // Gives nobody a territory, so each claim below starts from an empty ring split into 1 to
        // 6 and 7 to 12.
        game.GiveOutNations(0, 0);
        Assert.Equal(1, Choose());

        Claim(game.GetPlayerWithId(1)!, 1);
        Claim(game.GetPlayerWithId(2)!, 8, 9, 10);
        // Player 2 has three of six in the second continent, which is not yet enough to be
        // blocked, so player 1 grows from 1 to 2.
        Assert.Equal(2, Choose());

        Claim(game.GetPlayerWithId(2)!, 11);
        // With four of six taken, blocking at 7 comes first.
        Assert.Equal(7, Choose());

        // Takes all that is left, so there is nothing to choose.
        Claim(game.GetPlayerWithId(2)!, 2, 3, 4, 5, 6, 7, 12);
        Assert.Null(AIAlgorithms_PlaySameTime.SelectNation(game, 1));

        int Choose() => AIAlgorithms_PlaySameTime.SelectNation(game, 1)!.nationId;

        void Claim(Player player, params int[] nations)
        {
            // Runs the action directly on the match; the ids are still free, so each claim gets
            // the territory it names.
            foreach (int id in nations)
                new SelectNationAction(player.UserId, id).Execute(game);
        }
    }
}
