/*
 * Checks when a running match is kept in storage for a later start and when that entry disappears.
 * Each test plays on a MatchStage built from CreateSettings and then compares the text that Saved
 * reads back under the savegame key. The save is expected to change between rounds only, to vanish
 * once the player has lost, and to stay untouched by a match that is merely watched.
 */
namespace EmberAndOath.Client.Tests;

public class SavingTests
{
    private static string? Saved
    {
        get
        {
            PersistentData.Initialize();   // reads the file again, as the next start of the program does
            return PersistentData.GetString(Variables.OFFLINE_SAVEGAME_KEY, null);
        }
    }

    [Fact]
    public void A_match_goes_on_from_the_running_round_whenever_the_program_dies()
    {
        using var stage = new MatchStage(CreateSettings());
        for (int round = 0; round < 3; round++)
        {
            int number = stage.Game.RoundNumber;
            // Taken before the turn ends, so it must still be the stored text while the round is
            // being simulated.
            string saved = Saved!;
            stage.Match.PlayAction(new EndTurnAction(1, false));
            stage.StepUntil(() => stage.Match.IsSimulating);
            Assert.Equal(saved, Saved);
            Assert.Equal(number, RulesJson.Read<Game>(saved).RoundNumber);
            stage.StepUntil(() => stage.Game.RoundNumber > number && !stage.Match.IsSimulating);
        }

        string last = Saved!;
        // The state read from the last save has to write exactly the same text again.
        using var again = new MatchStage(stage.Game.gameSettings, gameJson: last);
        Assert.Equal(last, again.Game.Write());
    }

    [Fact]
    public void Nothing_is_left_to_continue_once_the_player_is_out()
    {
        using var stage = new MatchStage(CreateSettings());
        Assert.NotNull(Saved);
        stage.Match.PlayAction(new SurrenderAction(1));
        stage.Match.PlayAction(new EndTurnAction(1, false));
        stage.StepUntil(() => stage.Game.Players[0].Lost && !stage.Match.IsSimulating);
        Assert.Null(Saved);
    }

    [Fact]
    public void Watching_computers_play_leaves_the_players_own_match_alone()
    {
        using var stage = new MatchStage(CreateSettings());
        string own = Saved!;
        // Data now describes a watched match, so the explicit update below must not overwrite or
        // remove the save.
        Data.SetData(WatchedMatch.Prepare(MapType.CLASSIC_WORLD));
        stage.Match.Exit.UpdateSavefile();
        Assert.Equal(own, Saved);
    }

    private static GameSettings CreateSettings()
    {
        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        settings.slotInfos[0].slotState = SlotState.HUMAN;
        return settings;
    }
}
