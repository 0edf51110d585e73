/*
 * Reads a map's JSON file into one path per territory, each paired with the index of its region.
 * The list keeps the order in which the file names the territories.
 */
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>The territories of a finished map as shapes, in the order of their regions.</summary>
public sealed record MapOutlines(float Width, float Height, IReadOnlyList<(int Region, SKPath Shape)> Territories)
{
    /// <summary>Null if there is no such map.</summary>
    public static MapOutlines? Read(string name)
    {
        string file = Path.Combine(Folders.Assets, "Maps", name + ".json");
        if (!File.Exists(file))
            return null;
        JObject map = JObject.Parse(File.ReadAllText(file));
        float height = (float)map["height"]!;
        // Turns the regions' lists round: [5, 7] and [2] become 5 to 0, 7 to 0 and 2 to 1. An id
        // in two regions throws here, a territory in none throws below.
        Dictionary<int, int> regions = map["regions"]!
            .SelectMany((region, index) => region["territoryIds"]!.Select(id => (Id: (int)id, index)))
            .ToDictionary(pair => pair.Id, pair => pair.index);
        return new MapOutlines((float)map["width"]!, height,
            [.. map["territories"]!.Select(territory => (regions[(int)territory["id"]!], Outline(territory["splines"]!, height)))]);
    }

    // Maps count upwards, pictures downwards.
    private static SKPath Outline(JToken splines, float height)
    {
        using var path = new SKPathBuilder();
        // Each spline is a closed polygon of the same path. At a height of 100, y = 30 becomes 70.
        foreach (JToken spline in splines)
            path.AddPoly([.. spline["points"]!.Select(point => new SKPoint((float)point["x"]!, height - (float)point["y"]!))], close: true);
        return path.Detach();
    }
}
