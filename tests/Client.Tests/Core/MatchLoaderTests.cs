/*
 * Checks what MatchLoader leaves behind for the scene of a match: the shared Data, and no result
 * of an earlier match. The constructor needs the stage to exist already, as it builds the services
 * below the active scene's root. It defines the game scene as empty, so that loading can finish
 * without a match being played.
 */
namespace EmberAndOath.Client.Tests;

public sealed class MatchLoaderTests : IDisposable
{
    private readonly TestStage stage = new();

    public MatchLoaderTests()
    {
        StartScene.BuildServices(Scenes.Active.Root);
        Scenes.Define(Constants.GAME_SCENE, _ => { });
    }

    [Fact]
    public void A_match_is_handed_over_before_its_scene_begins()
    {
        GameSettings settings = GameSettings.CreateMockGameSettings();
        Data? handedOver = null;
        // Data is read at the moment the scene is loaded, so settings that were set any later
        // would be missed.
        Scenes.Loaded += _ => handedOver = Data.Instance;
        MatchLoader.LoadOfflineMatch(settings);
        stage.StepUntil(() => handedOver != null);

        // The whole Data is compared by value, so nothing besides the settings may be filled in.
        Assert.Equal(new Data { gameSettings = settings }, handedOver);
    }

    [Fact]
    public void The_time_in_the_queue_counts_only_for_those_who_waited()
    {
        // A start time of 0 means that nobody waited, so the result is null and not the whole
        // reading of the clock.
        MatchLoader.LoadOnlineMatch(7, new GameSettings(), "{}", null, 60, queueStartTime: 0, MapType.RETRO);
        Assert.Null(Data.Instance.timeInQueue);

        // The exact 1500 requires that the clock stands still between this reading and the
        // loader's own.
        MatchLoader.LoadOnlineMatch(7, new GameSettings(), "{}", null, 60, WallClock.Milliseconds - 1500, null);
        Assert.Equal(1500, Data.Instance.timeInQueue);
    }

    [Fact]
    public void The_result_of_a_match_is_never_shown_after_the_next_one()
    {
        PersistentData.SetObject(Variables.MATCH_RESULT_DATA, new MatchResultData());
        MatchLoader.LoadOfflineMatch(GameSettings.CreateMockGameSettings());
        Assert.Null(LastMatch.Result);
    }

    public void Dispose() => stage.Dispose();
}
