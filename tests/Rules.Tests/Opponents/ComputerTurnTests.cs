/*
 * Checks whole turns of the computer player: how difficulty limits them, that they end, and that
 * they repeat. Most tests plan through OpponentTurn, which records moves without playing them. The
 * last one plays complete matches with the match tool and compares their hashes.
 */
using EmberAndOath.Tools.Match;

namespace EmberAndOath.Rules.Tests;

public sealed class ComputerTurnTests : IDisposable
{
    public void Dispose() => RulesHost.Reset();

    [Theory]
    [InlineData(AIDifficulty.VERY_EASY, 1, false)]
    [InlineData(AIDifficulty.EASY, 2, true)]
    [InlineData(AIDifficulty.MEDIUM, 3, true)]
    [InlineData(AIDifficulty.HARD, 3, true)]
    public void The_difficulty_limits_attacks_and_cards(AIDifficulty difficulty, int mostAttacks, bool playsCards)
    {
        var (game, anna, _) = CardPlay.Start();
        anna.Deal(CardType.WAR_PRODUCTION);
        // With 40 troops against 1, strength holds no attack back and only the difficulty does.
        foreach (var nation in game.Map.Nations)
            nation.Troops = nation.Owner == anna ? 40 : 1;

        // Only two territories border on those of Anna, so a third move can only be one between her own.
        var turns = Enumerable.Range(0, 20).Select(_ => OpponentTurn.Plan(game, anna, difficulty)).ToList();

        // Anna holds 1 to 4, so a target above 4 is an attack and the rest are transfers. Single
        // turns may attack less often, so the most from 20 turns is compared; an allowance of 3
        // still gives 2.
        Assert.Equal(Math.Min(2, mostAttacks), turns.Max(turn => turn.OfType<AttackOrTransferAction>().Count(attack => attack.toNationId > 4)));
        Assert.All(turns, turn => Assert.Equal(playsCards, turn.Exists(action => action is WarProductionAction)));
        Assert.All(turns, turn => Assert.IsType<EndTurnAction>(turn[^1]));
    }

    [Fact]
    public void A_turn_ends_wherever_the_table_stops_taking_moves()
    {
        var (game, anna, _) = CardPlay.Start();
        anna.Deal(CardType.WAR_PRODUCTION);
        anna.Deal(CardType.SABOTAGE);
        game.Nation(4).Troops = 20;
        // The unlimited turn sets the measure for the limits below.
        int moves = OpponentTurn.Plan(game, anna).Count;

        Assert.InRange(moves, 5, 20);
        // With any lower limit the planner must come to an end by itself and fill the limit
        // exactly; at 0 the table refuses from the start.
        for (int most = 0; most < moves; most++)
            Assert.Equal(most, OpponentTurn.Plan(game, anna, mostMoves: most).Count);
    }

    [Fact]
    public void All_reinforcements_are_placed_and_grow_the_same_placement()
    {
        var (game, anna, _) = CardPlay.Start();

        var turn = OpponentTurn.Plan(game, anna);

        // All 8 troops end up in one action, as further troops for the same territory raise the
        // earlier placement.
        Assert.Equal(8, turn.OfType<PlaceTroopAction>().Sum(placement => placement.troops));
        Assert.Single(turn.OfType<PlaceTroopAction>());
    }

    [Fact]
    public void One_card_is_drafted_from_every_offer()
    {
        var settings = TestMatch.Settings(2);
        // Has to be set before the match is created from these settings.
        settings.selectCards = true;
        var game = TestMatch.Create(settings);
        game.StartGame();
        var player = game.Players[0];

        // The draft must be the first action of the turn, or the cast fails.
        var draft = (SelectCardsAction)OpponentTurn.Plan(game, player)[0];

        Assert.Null(game.WhyRefused(draft));
        Assert.Equal(game.CardDraftTuples[player.UserId].Count, draft.cardTypes.Count);
    }

    // tools/Match plays the long version.
    [Fact]
    public void Computer_players_bring_every_kind_of_match_to_its_end_in_the_same_way_each_time()
    {
        string first = PlayMatches();

        Assert.Equal(first, PlayMatches());

        static string PlayMatches()
        {
            // Both runs start from the same seed, set before the maker is built. The random source
            // is shared, so a draw from elsewhere in between would change the hashes.
            RulesHost.Random = new Random(4);
            var maker = new MatchMaker(new MatchOptions());
            // Concat draws the matches one after another, which keeps the random numbers in order.
            return string.Concat(Enumerable.Range(0, 60).Select(_ =>
            {
                var match = maker.NextMatch();
                return new MatchRun(match, new ComputerPlanner(match.Difficulties), check: false).Play().Hash;
            }));
        }
    }
}
