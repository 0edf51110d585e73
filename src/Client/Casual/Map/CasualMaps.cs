using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The scenes of the built-in maps for the casual game.</summary>
public static class CasualMaps
{
    /// <summary>The layer in which a touch looks for territories.</summary>
    public const int TERRITORY_LAYER = 10;

    private const int DISC_CORNERS = 24;

    public static void Define()
    {
        foreach (MapType type in BuiltInMaps.All)
            Scenes.Define(SceneNameOf(type), scene => scene.Root.AddChild(Build(BuiltInMaps.Read(type), CasualGameAssetHelper.SHIPPED)));
    }

    public static string SceneNameOf(MapType type) => "Casual" + type.GetMapInfo().sceneName;

    private static SceneObject Build(MapData map, CasualGameAssetHelper assetHelper)
    {
        var game = new CasualGame { AssetHelper = assetHelper };
        SceneObject root = MapBuilder.BuildLand(map, (id, territory) =>
        {
            territory.Add(new CasualLand());
            territory.Add(new CasualTerritory { id = id, game = game });
            territory.GetBelow<NationIcons>(includeInactive: true)!.SceneObject.AddChild(BuildDisc(map, map.GetTerritoryData(id)!));
            territory.SetLayerRecursively(TERRITORY_LAYER);
        });
        root.Add(game);
        root.AddChild(new SceneObject("Troops", new CasualTroopsView { game = game }));
        return root;
    }

    // An additional touch area, because the chip may be larger than its territory. It ends halfway to the nearest other chip.
    private static SceneObject BuildDisc(MapData map, TerritoryData territory)
    {
        float nearest = map.territories
            .Where(other => other != territory)
            .Min(other => Vector2.Distance(other.troopsPosition, territory.troopsPosition));
        float radius = MathF.Min(CasualGameInputViewController.CENTER_RADIUS, nearest / 2);
        Vector2[] outline = [.. Enumerable.Range(0, DISC_CORNERS).Select(corner => Around(corner * MathF.Tau / DISC_CORNERS) * radius)];
        var disc = new SceneObject("Disc", new MeshCollider { Mesh = Mesh.FromOutline(outline) });
        disc.Transform.LocalPosition = -Vector3.UnitZ;   // in front of neighbouring territories
        return disc;

        static Vector2 Around(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));
    }
}
