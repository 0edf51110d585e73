namespace EmberAndOath.Client.Tests;

/// <summary>A match of two players on a small built-in map: the first holds the first half of the land, the second the rest.</summary>
internal static class MapTestMatch
{
    public static MapTable Set(MapType type = MapType.TUTORIAL, FogType fog = FogType.NONE)
    {
        GameSettings settings = SampleMatch.Settings(players: 2, map: type);
        settings.fogType = fog;
        MapTable table = MapTable.Set(BuiltInMaps.Read(type), settings);
        List<Nation> nations = table.Game.Map.Nations;
        for (int i = 0; i < nations.Count; i++)
        {
            nations[i].Owner = table.Game.GetPlayerWithId(i < nations.Count / 2 ? 1 : 2);
            nations[i].Troops = 3;
        }

        table.Refresh();
        return table;
    }
}
