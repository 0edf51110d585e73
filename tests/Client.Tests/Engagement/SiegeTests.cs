/*
 * Plays the same built-in challenge once per seed and counts how often the first player wins
 * against the computer. Holds runs one match: each round it merges the enemy's plan from TurnTable
 * with the defender's troop orders from Gather and, if wanted, his card orders from Fortify.
 * RulesHost.Random is shared state and is set anew for each match, which ties a result to its
 * seed.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>The challenge must be difficult, but possible: troops alone can't defend the headquarters, but troops and cards often can.</summary>
public sealed class SiegeTests : ClientTest
{
    private const int TRIES = 40, MOST_ROUNDS = 12;

    /// <summary>
    /// Both bounds are included. Of 40 matches at most 4 may be won without cards, and 10 to 28
    /// with them, which is 25 to 70 percent.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 4)]
    [InlineData(true, 10, 28)]
    public void The_headquarters_hold_now_and_then_with_cards_and_hardly_ever_without(bool playsCards, int least, int most)
    {
        Data.SetData(new Data { gameContext = GameContext.CHALLENGE });
        var map = RulesJson.Read<MapData>(Resources.ReadText("Maps/STALINGRAD.json")!);
        string json = BuiltInMatch.ReadText("challenge_0");

        // The game is read anew for each seed, so no match inherits troops or cards from the one
        // before; the map object is shared.
        Assert.InRange(Enumerable.Range(0, TRIES).Count(seed => Holds(Game.Read(json, map, GameContext.CHALLENGE), seed, playsCards)), least, most);
    }

    private static bool Holds(Game game, int seed, bool playsCards)
    {
        // Has to come before the game is prepared and started, so that draws made there follow the
        // seed too.
        RulesHost.Random = new Random(seed);
        game.MarkComputerPlayers();
        game.StartGame();
        (Player defender, Player enemy) = (game.Players[0], game.Players[1]);
        for (int round = 0; round < MOST_ROUNDS && !game.Finished; round++)
        {
            // Both sides plan on the same state before anything is played. The sort is stable:
            // card and troop orders of equal rank keep the sequence in which they were made.
            RoundPlay.Play(game, RoundMerge.Merge(game, new Dictionary<long, List<PlayerAction>>
            {
                [enemy.UserId] = TurnTable.Plan(game, enemy, (AIDifficulty)game.gameSettings.difficulty),
                [defender.UserId] = [.. (playsCards ? Fortify(game, defender) : []).Concat(Gather(game, defender)).OrderBy(action => action.Type.GetOrder().order)],
            }));
        }
        // A match cut off after 12 rounds fails the test instead of passing for a defeat.
        Assert.True(game.Finished);
        return defender.Won;
    }

    /// <summary>
    /// Puts the reinforcements on the headquarters, then moves the largest outposts one step closer
    /// and leaves one troop behind: an outpost of 5 sends 4. One that neither touches the
    /// headquarters nor has an own neighbour that does stays put, yet takes up one of the
    /// BASE_ATTACK_COUNT places.
    /// </summary>
    private static IEnumerable<PlayerAction> Gather(Game game, Player player)
    {
        Nation headquarters = player.CommandCenter!;
        yield return new PlaceTroopAction(player.UserId, headquarters.NationId, PlayerUtils.GetReinforcements(game, [], player.UserId));

        IEnumerable<Nation> outposts = game.Map.Nations.Where(nation => nation.Owner == player && nation != headquarters && nation.Troops > 1);
        foreach (Nation from in outposts.OrderByDescending(nation => nation.Troops).Take(AttackOrTransferAction.BASE_ATTACK_COUNT))
        {
            Nation? to = from.ConnectingNations.Contains(headquarters)
                ? headquarters
                : from.ConnectingNations.Find(next => next.Owner == player && next.ConnectingNations.Contains(headquarters));
            if (to is not null)
                yield return new AttackOrTransferAction(game, player.UserId, from.NationId, to.NationId, from.Troops - 1);
        }
        yield return new EndTurnAction(player.UserId, false);
    }

    /// <summary>
    /// Nothing is played while the orders are collected, so player.Energy does not fall; the local
    /// copy keeps the sum of the costs within it. With 5 energy and two cards at 3 each, the second
    /// is left out. A medic needs at least 3 troops lost at the headquarters in the previous turn.
    /// </summary>
    private static IEnumerable<PlayerAction> Fortify(Game game, Player player)
    {
        (int headquarters, int energy) = (player.CommandCenterNationId, player.Energy);
        foreach (Card card in player.Cards)
        {
            PlayerAction? action = card.Type switch
            {
                CardType.REINFORCEMENTS => new ReinforcementsAction(player.UserId, headquarters, card.Id),
                CardType.BUNKER => new BunkerAction(game, player.UserId, headquarters, card.Id),
                CardType.MINEFIELD => new MinefieldAction(player.UserId, headquarters, card.Id),
                CardType.MEDIC when player.PreviousTroopsLostInTurn.GetValueOrDefault(headquarters) > 2 =>
                    new MedicAction(player.UserId, headquarters, card.Id),
                _ => null,
            };
            if (action is null || card.Cooldown > 0 || energy < card.Type.GetEnergyCost() || !action.IsValid(game))
                continue;

            energy -= card.Type.GetEnergyCost();
            yield return action;
        }
    }
}
