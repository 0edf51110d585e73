/*
 * Plays a CasualGame from nothing but positions and lists of owned territories, moving it by hand
 * in fixed steps. The constructor hangs the territories below a Map object before it starts the
 * game, because the slots name them by id. A test then gives orders with Send and lets time pass
 * with Run.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

/// <summary>A casual game without a scene, whose territories are only points.</summary>
internal sealed class CasualTable
{
    public const float STEP = 0.02f;

    /// <param name="places">The positions of the territories 1, 2, 3 …</param>
    /// <param name="starts">The territories of each player. The first one is the human player.</param>
    public CasualTable(Vector2[] places, params int[][] starts)
    {
        var map = new SceneObject("Map", Game);
        foreach ((int index, Vector2 place) in places.Index())
        {
            // Ids begin at 1 while the index begins at 0, so places[0] becomes territory 1, which
            // is this[1].
            SceneObject territory = map.AddChild(new SceneObject("Territory", new CasualTerritory { id = index + 1, game = Game }));
            territory.AddChild(new SceneObject("Icons", new NationIcons())).Transform.LocalPosition = new Vector3(place, 0);
        }

        Game.StartGame(new CasualGameSettings
        {
            slots = [.. starts.Select((ids, i) =>
                new CasualPlayerSlot { userId = i + 1, troopProductionRate = 1, ownedTerritoryIds = [.. ids], bot = i > 0 })],
        });
    }

    public CasualGame Game { get; } = new() { AssetHelper = new CasualGameAssetHelper() };

    public int Marching => Game.Troops.Count(troop => !troop.Dead);

    public CasualTerritory this[int id] => Game.GetTerritoryWithId(id)!;

    public static Vector2[] InARow(int count, float apart = 400) => [.. Enumerable.Range(0, count).Select(i => new Vector2(i * apart, 0))];

    public void Send(int troops, int from, int to)
    {
        // This replaces the troops that stand there, so the order starts from a known number
        // whatever was produced before.
        this[from].Troops = troops;
        this[from].SendTo(this[to]);
    }

    public void Run(float seconds)
    {
        // Rounding keeps a quotient just below a whole number from losing a step: 1 second makes
        // 50 steps. Less than half a step is dropped, so 0.005 seconds (a quarter of a step) does
        // nothing.
        for (int steps = (int)MathF.Round(seconds / STEP); steps > 0; steps--)
            Game.Step(STEP);
    }
}
