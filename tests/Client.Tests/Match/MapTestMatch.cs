namespace EmberAndOath.Client.Tests;

/// <summary>A match of two players on a small built-in map: the first holds the first half of the land, the second the rest.</summary>
internal static class MapTestMatch
{
    public static MapTable Set(MapType type = MapType.TUTORIAL, FogType fog = FogType.NONE)
    {
        MapTable table = MapTable.Set(BuiltInMaps.Read(type), new GameSettings
        {
            mapType = type, fogType = fog, initialTroopCountPerNation = 3, initialReinforcementCount = 8, troopsPerNation = 0.5f, minReinforcementCount = 2,
            slotInfos =
            [
                new SlotInfo { slotState = SlotState.HUMAN, userId = 1, alias = "Anna", colorType = ColorType.BLUE, skinType = SkinType.DEFAULT, cards = [], cardLevels = [] },
                new SlotInfo { slotState = SlotState.CPU, userId = 2, alias = "Ben", teamId = 1, colorType = ColorType.RED, skinType = SkinType.DEFAULT, cards = [], cardLevels = [] },
            ],
        });
        List<Nation> nations = table.Game.Map.Nations;
        for (int i = 0; i < nations.Count; i++)
            (nations[i].Owner, nations[i].Troops) = (table.Game.GetPlayerWithId(i < nations.Count / 2 ? 1 : 2), 3);
        table.Refresh();
        return table;
    }
}
