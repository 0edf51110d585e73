namespace EmberAndOath.Rules;

/// <summary>The definition of a map as its file holds it. The live <see cref="Map"/> of a match is made from it.</summary>
public sealed class MapData
{
    public const int SERIALIZATION_VERSION = 1;
    public const string MAP_FILE_NAME = "Map.json";
    public const string MAP_IMAGES_FOLDER_NAME = "Images";

    public const float SMALL_MAP_WIDTH = 800;
    public const float SMALL_MAP_HEIGHT = 600;
    public const float MEDIUM_MAP_WIDTH = 1000;
    public const float MEDIUM_MAP_HEIGHT = 700;
    public const float LARGE_MAP_WIDTH = 2000;
    public const float LARGE_MAP_HEIGHT = 1400;

    public string id = Guid.NewGuid().ToString();
    public string mapName = "New map";

    // Written for later versions and never read, which is why it is read-only.
    public readonly int serializationVersion = SERIALIZATION_VERSION;
    public float width = MEDIUM_MAP_WIDTH;
    public float height = MEDIUM_MAP_HEIGHT;
    public List<RegionData> regions = [];
    public List<TerritoryData> territories = [];
    public List<ObjectiveData> objectives = [];
    public List<SpriteData> sprites = [];
    public List<PolySpriteData> polySprites = [];
    public List<PolyLineData> polyLines = [];

    public RegionData? GetRegionData(int regionId) => regions.Find(region => region.id == regionId);

    public TerritoryData? GetTerritoryData(int territoryId)
    {
        foreach (var territory in territories)
            if (territory.id == territoryId)
                return territory;
        return null;
    }
}

/// <summary>A continent of a map.</summary>
public sealed class RegionData
{
    public int id;
    public string? name;

    /// <summary>The name of a <see cref="LocKey"/>; when there is one, players read its text instead of the name.</summary>
    public string? nameLocKey;
    public int bonus;
    public List<int> territoryIds = [];
}

/// <summary>A secret mission that a map offers.</summary>
public sealed class ObjectiveData
{
    public int id;
    [Newtonsoft.Json.JsonProperty(Required = Newtonsoft.Json.Required.Always)]
    public List<ConquestTargetData> conquestTargets = null!;
}

public sealed class ConquestTargetData
{
    public int regionId;

    /// <summary>How many territories of the region are needed; 0 means all of them.</summary>
    public int territoryCount;
}
