/*
 * Compares matches played on the screen with the same matches played by the rules alone, so that
 * display code cannot alter a result. PlayOn runs a match on a stage and PlayAlone runs it without
 * one, both from the same settings and seed, and both return the final state as text. The other
 * tests cover a fogged match with an idle local player and the card draft as a spectator sees it.
 */
using EmberAndOath.Tools.Match;

namespace EmberAndOath.Client.Tests;

public class WholeMatchTests
{
    private const int MATCHES = 50;
    private const long MEGABYTE = 1 << 20;

    private static readonly MapType[] MAPS = [MapType.CLASSIC_WORLD, MapType.EUROPEAN_THEATER, MapType.PACIFIC_THEATER, MapType.STALINGRAD, MapType.OPERATION_OVERLORD];

    [Fact]
    public void Fifty_matches_end_on_the_screen_as_they_do_without_one()
    {
        // One stage serves all matches, so what one leaves behind would show up in a later result
        // or in the memory measured at the end.
        using var stage = new MatchStage();
        CustomInputModule.Instance!.BlockAll(CustomInputModule.Instance);   // there is no input, and looking for widgets under the pointer takes long
        long memory = 0;
        for (int seed = 1; seed <= MATCHES; seed++)
        {
            // Five maps and a fog that alternates with the seed: the European map comes with seed
            // 1 without fog and with seed 6 in fog. After seed 10, each map has been played both
            // ways.
            MapType map = MAPS[seed % MAPS.Length];
            Assert.Equal(PlayAlone(map, seed), PlayOn(stage, map, seed));
            // Measured only now, so whatever the maps and both fog types load once is already
            // included. The 40 matches that follow may add one megabyte at most.
            if (seed == 2 * MAPS.Length)
                memory = MeasureMemory();
        }

        Assert.InRange(MeasureMemory(), 0, memory + MEGABYTE);
    }

    // Fog hides nothing from spectators, so this match has a local player, who does nothing.
    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void What_the_fog_hides_of_a_match_happens_all_the_same(int seed)
    {
        GameSettings settings = Settings(MapType.CLASSIC_WORLD, seed);
        settings.slotInfos[0].slotState = SlotState.HUMAN;
        using var stage = new MatchStage(settings, seed);
        Assert.True(stage.Hand.WaitForTurn());
        // Makes sure that something is hidden at all, as the comparison would prove little
        // otherwise.
        Assert.Contains(stage.Game.Map.Nations, nation => !nation.IsVisible(null));
        // A second game, made from the written state, that shares no objects with the one on the
        // stage.
        Game alone = Game.Read(stage.Game.Write(), BuiltInMaps.Read(settings.mapType), GameContext.LOCAL);
        for (int round = 0; round < 6 && stage.Hand.WaitForTurn(); round++)
        {
            int number = stage.Game.RoundNumber;
            stage.Match.PlayAction(new EndTurnAction(stage.Game.GetLocalPlayer()!.UserId, false));
            stage.StepUntil(() => stage.Game.RoundNumber > number);
            // The last entry holds the orders of the round just played, so the copy is given the
            // same ones and does not plan for itself.
            RoundPlay.Play(alone, RulesJson.Read<List<PlayerAction>>(stage.Match.MatchActions[^1]));
            // The round number rises before the simulation has ended on the screen, so the states
            // are compared only after this wait.
            stage.StepUntil(() => !stage.Match.IsSimulating);
            Assert.Equal(alone.Write(), stage.Game.Write());
        }

        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Who_only_watches_sees_the_draft_dealt_with_the_first_player_at_the_left()
    {
        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        settings.selectCards = true;
        settings.excludedCardTypes = [];
        settings.slotInfos = [.. settings.slotInfos.Take(2)];
        using var stage = new MatchStage(settings, seed: 1);
        CardDraftViewController draft = stage.Match.cardDraftViewController;

        stage.StepUntil(() => draft.IsOpen() && draft.view.dismissButton.Active);
        Assert.Equal(stage.Game.Players[0].Cards.Select(card => card.Type),
            draft.view.Tuples.SelectMany(pair => pair.Cards).Select(card => card.CardType));
        // Both players must have a full deck, not only the one whose cards are compared above.
        Assert.All(stage.Game.Players, player => Assert.Equal(Card.DECK_SLOTS, player.Cards.Count));
        Assert.Empty(stage.Errors);
    }

    // All players have cards, and every second match has fog.
    private static GameSettings Settings(MapType map, int seed)
    {
        GameSettings settings = WatchedMatch.CreateSettings(map);
        settings.fogType = seed % 2 == 0 ? FogType.BASIC : FogType.NONE;
        return settings;
    }

    private static long MeasureMemory()
    {
        Thread.Sleep(500);   // the threads that decode music end a little later
        // The forced collection leaves only objects that are still referenced, so garbage does not
        // count as growth.
        return GC.GetTotalMemory(forceFullCollection: true);
    }

    private static string PlayOn(MatchStage stage, MapType map, int seed)
    {
        stage.Begin(Settings(map, seed), seed);
        stage.StepUntil(() => stage.Game.Finished);
        Assert.Empty(stage.Errors);
        // The state is taken before the match is left, while the game is still there to be
        // written.
        string state = stage.Game.Write();
        stage.Leave();
        return state;
    }

    // Plays a match without a screen, as tools/Match does.
    private static string PlayAlone(MapType map, int seed)
    {
        // The rules draw from this shared source, so it is seeded anew before each match is set
        // up; the same seed then leads to the same match.
        RulesHost.Random = new Random(seed);
        var setup = new MatchSetup(BuiltInMaps.Read(map), Settings(map, seed), new Dictionary<long, AIDifficulty>());
        string state = "";
        // Overwritten after each round, so the state of the last round is what remains when Play
        // returns.
        new MatchRun(setup, new ComputerPlanner(), check: false) { RoundPlayed = game => state = game.Write() }.Play();
        return state;
    }
}
