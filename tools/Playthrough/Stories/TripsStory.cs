using System.Numerics;
using System.Runtime.CompilerServices;

namespace EmberAndOath.Playthrough;

internal sealed class TripsStory : OnlineStory
{
    // During the first trips, memory still grows because code is compiled.
    private const int TRIPS = 20, TRIPS_TO_SETTLE = 3, FRAMES_DRAWN = 3;
    private const double MOST_GROWTH = 1.15;

    private readonly List<WeakReference> left = [];
    private readonly List<(long Menu, long Match)> megabytes = [];

    public override string Title => "Twenty trips from the menu into a match and back leave nothing behind";

    protected override string Account => Accounts.VETERAN;

    public override void Play(LiveGame game)
    {
        Screen.IsDrawnByProcessor = Desktop.Window!.IsDrawnByProcessor;   // as in a normal game, because it decides which pictures are kept in memory
        for (int trip = 0; trip < TRIPS; trip++)
            Travel(game);

        Console.WriteLine($"  megabytes in menu and match: {megabytes[0]} at first, {megabytes[^1]} at last");
        GC.Collect();
        string[] kept = [.. left.SkipLast(2).Select(each => each.Target?.GetType().Name).OfType<string>()];
        Check(kept is [], $"still in memory: {string.Join(", ", kept)}");
        Check(megabytes[^1].Match < megabytes[TRIPS_TO_SETTLE].Match * MOST_GROWTH, $"memory grows: {string.Join(" ", megabytes)}");
    }

    [MethodImpl(MethodImplOptions.NoInlining)]   // so that no variable keeps the menu or the match in memory
    private void Travel(LiveGame game)
    {
        left.Add(new(game.ReachHome()));
        game.Press<HomeView>(home => home.playButton);
        long inMenu = Weigh(game);

        MatchLoader.LoadOfflineMatch(GameSettings.CreateMockGameSettings());
        game.ArriveIn(Constants.GAME_SCENE);
        left.Add(new(game.Hand.Match));
        game.Draw("", folder: "");   // the map's details are painted once it was drawn
        game.StepUntil(() => Scenes.FindFirst<GroundPictures>()!.HasDetail);
        game.Input.MoveMouse(new Vector2(Screen.Width, Screen.Height) / 2);
        game.Input.TurnWheel(new Vector2(0, 20));   // the map needs most memory when the camera is near
        megabytes.Add((inMenu, Weigh(game)));
        game.Hand.Match.Exit.Quit();
    }

    private static long Weigh(LiveGame game)
    {
        game.StepSeconds(0.6);
        for (int frame = 0; frame < FRAMES_DRAWN; frame++)
        {
            game.Step();
            game.Draw("", folder: "");
        }

        return Environment.WorkingSet >> 20;
    }
}
