/*
 * Puts a game, its map and a camera into the scene and keeps them together. Set is the way in, as
 * the constructor is private: it creates the game, builds the map, ties the camera to it and shows
 * the first state. Deal then changes owners and troops in the Game, and Refresh hands that state
 * to the map.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Shows a match on its map without a <see cref="GameViewController"/>, for samples and tests of the map alone.</summary>
public sealed class MapTable
{
    private MapTable(Game game, MapViewController map, CameraController camera)
    {
        (Game, MapViewController, CameraController) = (game, map, camera);
        Parameters = new ActionViewController.RunParameters
        {
            game = game, mapViewController = map, cameraController = camera,
            mapBalloonHelpViewController = Add(new MapBalloonHelpViewController { cameraController = camera }),
            explosionPoolController = Add(new ExplosionPoolController()),
        };
    }

    public Game Game { get; }

    public MapViewController MapViewController { get; }

    public CameraController CameraController { get; }

    public ActionViewController.RunParameters Parameters { get; }

    public static MapTable Set(MapData definition, GameSettings settings)
    {
        if (!EventsManager.HasInstance)
            Scenes.Add(new SceneObject("Services", new EventsManager(), new SoundController()));

        Game game = Game.Create(definition, settings);
        SceneObject map = Scenes.Add(MapBuilder.Build(definition));
        var camera = CameraController.Build();
        Scenes.Add(camera.SceneObject);
        var table = new MapTable(game, map.Get<MapViewController>()!, camera);
        // The camera gets its map before it is initialised and placed. Refresh comes last because
        // it passes the prepared camera on.
        camera.MapViewController = table.MapViewController;
        camera.Initialize();
        camera.ResetPositionAndZoom(animated: false);
        table.Refresh();
        return table;
    }

    public NationViewController View(Nation nation) => MapViewController.GetNationViewController(nation.NationId)!;

    public Vector3 Place(Nation nation) => View(nation).GetTroopPosition();

    /// <summary>Adds an effect to the scene.</summary>
    public T Add<T>(T component) where T : Component
    {
        Scenes.Add(component.SceneObject ?? new SceneObject(typeof(T).Name, component));
        return component;
    }

    /// <summary>Distributes land and troops as after some rounds: each player has connected territories, and a quarter is neutral.</summary>
    public void Deal()
    {
        var random = new Random(5);
        List<Nation> nations = Game.Map.Nations;
        nations.ForEach(nation => nation.Owner = null);
        // Whole-number division rounds down: 42 nations and 6 players give 126 / 4 = 31, then 31 /
        // 6 = 5 each, which leaves 12 neutral.
        int share = nations.Count * 3 / 4 / Game.Players.Count;
        foreach (Player player in Game.Players)
        {
            // Starts at the free nation with the most free neighbours. A player gets it even if
            // the share is 0, so the map needs at least as many nations as players.
            List<Nation> held = [nations.Where(IsFree).MaxBy(nation => nation.ConnectingNations.Count(IsFree))!];
            // Takes the first free neighbour of the land held so far. Owners are set only after
            // the loop, so Except must leave out what is already held. A player who is hemmed in
            // ends with less than the share.
            while (held.Count < share && held.SelectMany(nation => nation.ConnectingNations).Except(held).FirstOrDefault(IsFree) is { } next)
                held.Add(next);
            held.ForEach(nation => nation.Owner = player);
        }

        // The upper bounds are exclusive: neutral nations get 1 to 4 troops, owned ones 2 to 12.
        foreach (Nation nation in nations)
            nation.Troops = nation.Owner == null ? random.Next(1, 5) : random.Next(2, 13);
        Refresh();
    }

    public void Refresh() => MapViewController.Init(Game, null, CameraController, new MapVisualConfig());

    private static bool IsFree(Nation nation) => nation.Owner == null;
}
