/*
 * Puts the real screen of the casual game into chosen states and steps the stage to the moment to
 * be shown. The samples go through Enter, which prepares the services, the random numbers and the
 * settings, loads the scene and returns once the game is running. After that they change troops,
 * press the mouse or open a menu. Samples of the ending use Enter too.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// The casual game at several moments. <see cref="Crowd"/> has more troops than a real game, to measure the frame time with
/// "Shots bench Casual.Crowd".
/// </summary>
internal static class CasualSamples
{
    [Sample]
    public static void Opening(TestStage stage)
    {
        Enter(stage, CasualGameSettings.CreateScenarioGameSettings(CasualGameAssetHelper.SHIPPED, 0));
        // Half a second of this passes before Begin moves the camera, which leaves two seconds for
        // its move.
        stage.StepSeconds(2.5);
    }

    /// <summary>The player drags from three territories to a target, while other troops are on their way.</summary>
    [Sample]
    public static void Game(TestStage stage)
    {
        CasualGameViewController screen = Enter(stage, new CasualGameSettings
        {
            mapType = MapType.CLASSIC_WORLD,
            onlyTerritoryIds = [1, 2, 3, 4, 5, 6, 7, .. Enumerable.Range(12, 12), 37, 40, 41, 42],
            slots =
            [
                Seat(1, ColorType.BLUE, 2, 5, 6, 7, 40), Seat(2, ColorType.RED, 3, 15, 17, 20, 21),
                Seat(3, ColorType.YELLOW, 12, 13, 19, 23), Seat(4, ColorType.GREEN, 37, 42),
            ],
        });
        CasualGame game = screen.Game!;
        screen.DisableHint();
        stage.StepSeconds(2.5);
        // Spreads the troops between 12 and 34 without random numbers: territory 5 gets 12 + 35 %
        // 23 = 24, and territory 13 gets 12 + 91 % 23 = 34. Territory 7 gets 50.
        foreach (CasualTerritory territory in game.Territories.Where(territory => territory.Owner != null))
            territory.Troops = territory.id == 7 ? 50 : 12 + territory.id * 7 % 23;
        foreach ((int from, int to) in (ReadOnlySpan<(int, int)>)[(5, 1), (3, 14), (13, 14), (20, 19), (19, 20)])
            game.GetTerritoryWithId(from)!.SendTo(game.GetTerritoryWithId(to)!);
        // The button is never released, so the gesture is still open when the picture is taken.
        // The pointer passes the player's territories 6, 2 and 40 and ends on 41, which nobody
        // owns.
        stage.Input.Press(MouseButton.LEFT);
        foreach (int id in (ReadOnlySpan<int>)[6, 2, 40, 41])
        {
            // The camera has to be at rest by now, since the screen position is worked out once
            // for each territory. The steps after it let the game notice the pointer there before
            // it moves on.
            stage.Input.MoveMouse(screen.cameraController.Camera.WorldToScreen(game.GetTerritoryWithId(id)!.GetCenterPosition()).AsVector2());
            stage.Step(8);
        }
    }

    [Sample]
    public static void Settings(TestStage stage)
    {
        CasualGameViewController screen = Enter(stage, CasualGameSettings.CreateScenarioGameSettings(CasualGameAssetHelper.SHIPPED, 4));
        screen.ButtonClick_ShowSettings();
        stage.StepSeconds(2);
    }

    [Sample]
    public static void Crowd(TestStage stage)
    {
        CasualGameViewController screen = Enter(stage, new CasualGameSettings
        {
            mapType = MapType.CLASSIC_WORLD,
            slots =
            [
                Seat(1, ColorType.ITALY, [.. Enumerable.Range(1, 7)]), Seat(2, ColorType.RED, [.. Enumerable.Range(8, 16)]),
                Seat(3, ColorType.YELLOW, [.. Enumerable.Range(24, 13)]), Seat(4, ColorType.PURPLE, [.. Enumerable.Range(37, 6)]),
            ],
        });
        screen.DisableHint();
        // The bots would send troops of their own and change the load. From here on, Levy alone
        // gives the orders.
        screen.SceneObject.GetAllBelow<CasualBot>().ForEach(bot => bot.StopAllRoutines());
        screen.SceneObject.Add(new Levy(screen.Game!));
        stage.StepSeconds(8);
    }

    [Sample]
    public static void PlainResult(TestStage stage)
    {
        CasualGameViewController screen = Enter(stage, CasualGameSettings.CreateScenarioGameSettings(CasualGameAssetHelper.SHIPPED, 0));
        // Presents this result directly, without GameFinished, so the game behind it keeps
        // running.
        screen.Present(screen.SceneObject.Add(new CasualGameOverViewController { gameViewController = screen }));
    }

    public static CasualGameViewController Enter(TestStage stage, CasualGameSettings settings)
    {
        // The fixed seed gives the bots and Levy the same series of random numbers in each run.
        RulesHost.Random = new Random(3);
        // The services outlive a scene, so they are built only if no earlier sample has done it.
        if (!UIManager.HasInstance)
            StartScene.BuildServices(Scenes.Active.Root);
        GameScenes.DefineAll();
        // Has to be set before the scene loads, or Awake would make settings for a mock game.
        Data.SetData(new Data { casualGameSettings = settings });
        CasualGameViewController screen = Scenes.Load(Constants.CASUAL_GAME_SCENE).Root.GetBelow<CasualGameViewController>()!;
        // Running is set after SetUp, so the callers can use Game without a null check.
        stage.StepUntil(() => screen.Running);
        return screen;
    }

    /// <summary>
    /// Seat 1 is the human, and a higher id makes a bot.
    /// </summary>
    private static CasualPlayerSlot Seat(long userId, ColorType color, params int[] land) =>
        new() { userId = userId, colorType = color, troopProductionRate = 1, ownedTerritoryIds = [.. land], bot = userId > 1 };

    /// <summary>Keeps more than a thousand troops on their way, and every territory too strong to be conquered.</summary>
    private sealed class Levy(CasualGame game) : Component
    {
        private const int MARCHING = 1100;

        protected override void FixedUpdate()
        {
            CasualTerritory source = Any();
            // One random territory is looked at in each fixed step. With 39 troops it is raised to
            // 140, with 40 it is left alone.
            if (source.Troops < 40)
                source.Troops = 140;
            // The limit is checked before an order and not for each troop, so the number on the
            // way can go beyond MARCHING.
            if (game.Troops.Count < MARCHING && !source.IsSending)
                source.SendTo(Any());
        }

        private CasualTerritory Any() => game.Territories[RulesHost.Random.Next(game.Territories.Count)];
    }
}
