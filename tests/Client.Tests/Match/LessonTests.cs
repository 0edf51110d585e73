/*
 * Plays built-in lessons directly on the game rules, without a match scene, to show that beginners
 * can win them and that hints make sense. Read seeds the dice and loads a match; Play then merges
 * the plans of the living players into one round and carries it out. Repeating a lesson with fifty
 * seeds keeps a lucky roll from deciding the result.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>New players can win the tutorial and the training matches, and get sensible hints.</summary>
public sealed class LessonTests : ClientTest
{
    private const int EAST_AUSTRALIA = 9;

    [Fact]
    public void The_moves_of_the_tutorial_win_it_whatever_the_dice_and_the_computer_do()
    {
        for (int seed = 0; seed < 50; seed++)
        {
            Game game = Read("tutorial_12_0", GameContext.TUTORIAL, seed);
            game.reinforcementsCalculator = new TutorialReinforcementsCalculator();
            Player player = game.Players[0];
            // Each Play call is one round of the lesson, and later rounds attack from territories
            // that earlier ones took, such as 40, so their order matters.
            Play(game, [new PlaceTroopAction(1, 25, 8), Attack(25, 40, 9)]);
            Play(game, [new PlaceTroopAction(1, 38, 8), Attack(38, 37, 4), Attack(38, 42, 6)]);
            // The card is added by hand below, so this checks separately that the player could
            // have paid for it by then.
            Assert.True(player.Energy >= CardType.AIR_RAID.GetEnergyCost());
            player.Cards.Add(new Card(2, CardType.AIR_RAID, 1));
            Play(game, [new PlaceTroopAction(1, 8, 8), new AirRaidAction(game, 1, 41, 2), Attack(8, 9, 5), Attack(8, 11, 6), Attack(40, 41, 99)]);
            Assert.True(player.FinishedObjective, $"seed {seed}");

            PlayerAction Attack(int from, int to, int troops) => new AttackOrTransferAction(game, 1, from, to, troops);
        }
    }

    [Theory]
    [InlineData("fixedGame_12_0")]
    [InlineData("fixedGame_12_1")]
    public void Even_a_weak_player_nearly_always_wins_his_training(string name)
    {
        int wins = Enumerable.Range(0, 50).Count(seed =>
        {
            Game game = Read(name, GameContext.FIXED, seed);
            game.StartGame();
            while (!game.Finished)
                Play(game, TurnTable.Plan(game, game.Players[0], AIDifficulty.EASY));
            return game.Players[0].Won;
        });
        // Up to three losses in fifty are tolerated, which is a win rate of at least 94 percent.
        Assert.InRange(wins, 47, 50);
    }

    [Theory]
    [InlineData(false, FogType.NONE, EAST_AUSTRALIA)]
    [InlineData(true, FogType.NONE, null)]
    [InlineData(false, FogType.BASIC, null)]
    public void A_strike_is_suggested_only_at_an_enemy_who_can_be_seen(bool isTeamMate, FogType fog, int? target)
    {
        Game game = Read("fixedGame_12_1", GameContext.LOCAL, seed: 1);
        Player player = game.Players[0], other = game.Players[3];
        game.gameSettings.fogType = fog;
        other.TeamId = isTeamMate ? player.TeamId : other.TeamId;
        // Gives the rival the ownerless rest of the continent, with 1 troop in East Australia
        // against 2 elsewhere. That makes it the weakest target there, and so the one a hint
        // should name.
        foreach (Nation nation in game.Map.GetNationWithId(EAST_AUSTRALIA).Continent.Nations.Where(nation => nation.Owner is null))
        {
            nation.Owner = other;
            nation.Troops = nation.NationId == EAST_AUSTRALIA ? 1 : 2;
            other.AddNationOwned(nation.NationId);
        }

        player.Energy = Player.MAX_ENERGY;
        player.Cards.Add(new Card(1, CardType.KILL_THE_GENERAL, 1));
        List<Hint> hints = new HintFinder(game, player, []).FindAll();
        Assert.IsType<ContinentHint>(hints[0]);
        // The cast yields null for another kind of hint, so a null target means that no strike is
        // suggested in second place.
        Assert.Equal(target, (hints[1] as StealContinentHint)?.nationId);
    }

    /// <summary>
    /// The seed and the context are set before anything is read. The text is parsed twice: first
    /// only to learn the map type, then as a game on that map.
    /// </summary>
    private static Game Read(string name, GameContext context, int seed)
    {
        RulesHost.Random = new Random(seed);
        Data.SetData(new Data { gameContext = context });
        string json = BuiltInMatch.ReadText(name);
        return Game.Read(json, BuiltInMaps.Read(RulesJson.Read<Game>(json).gameSettings.mapType), context);
    }

    /// <summary>
    /// Computer players plan at the game's own difficulty, others get the given actions. An end of
    /// turn among these is dropped and one is appended, so callers may pass a plan with or without
    /// it.
    /// </summary>
    private static void Play(Game game, List<PlayerAction> own)
    {
        var planned = game.GetPlayersAlive().ToDictionary(player => player.UserId, player => player.isAiControlled
            ? TurnTable.Plan(game, player, (AIDifficulty)game.gameSettings.difficulty)
            : [.. own.Where(action => action is not EndTurnAction), new EndTurnAction(player.UserId, false)]);
        RoundPlay.Play(game, RoundMerge.Merge(game, planned));
    }
}
