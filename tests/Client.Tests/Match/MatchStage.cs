namespace EmberAndOath.Client.Tests;

/// <summary>A real match in its scene, with the services that it relies on, and nothing drawn.</summary>
public sealed class MatchStage : IDisposable
{
    private readonly TestStage stage = new();

    public MatchStage()
    {
        Hand = new MatchHand(stage);
        StartScene.BuildServices(Scenes.Active.Root);
        GameScenes.DefineAll();
    }

    public MatchStage(GameSettings settings, int seed = 1, string? gameJson = null) : this() => Begin(settings, seed, gameJson);

    public GameViewController Match { get; private set; } = null!;

    public Game Game => Match.Game;

    /// <summary>Clicks and plans for the local player.</summary>
    public MatchHand Hand { get; }

    public IReadOnlyList<string> Errors => stage.Errors;

    public void Begin(GameSettings settings, int seed = 1, string? gameJson = null, GameContext context = GameContext.LOCAL)
    {
        RulesHost.Random = new Random(seed);
        Data.SetData(new Data { gameSettings = settings, gameJson = gameJson, gameContext = context });
        Scenes.Load(Constants.GAME_SCENE);
        Match = Scenes.FindFirst<GameViewController>()!;
        StepUntil(() => Match.Game != null);
    }

    /// <summary>Ends the match as the program does. Another one can begin afterwards.</summary>
    public void Leave()
    {
        foreach (Scene scene in Scenes.All.Skip(1).ToArray())
            Scenes.Unload(scene);
        Mixer.Main.Skip(0.1f);   // stopped sounds fade out
    }

    /// <summary>Runs a number of frames, each of a quarter of a second.</summary>
    public void Step(int frames) => stage.Step(frames, 0.25);

    public void StepUntil(Func<bool> condition, int steps = 40_000)
    {
        for (; steps > 0; steps--)
        {
            if (condition())
                return;
            Step(1);
        }

        throw new TimeoutException($"Still waiting in round {Match.Game?.RoundNumber}, {Match.Queue.Count} actions to play");
    }

    public void Dispose() => stage.Dispose();
}
