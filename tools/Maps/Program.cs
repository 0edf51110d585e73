using System.Diagnostics;
using EmberAndOath.Maps;
using EmberAndOath.Rules;

// dotnet run -c Release --project tools/Maps -- CLASSIC_WORLD EUROPEAN_THEATER, or -- all
Recipe[] recipes =
[
    World.Recipe, Europe.Recipe, Normandy.Recipe, Stalingrad.Recipe, Bulge.Recipe, LargeWorld.Recipe, Pacific.Recipe, Versus.Recipe, Tutorial.Recipe, Retro.Recipe, Preview.Recipe,
];
string tool = Path.Combine(Repository(), "tools/Maps"), assets = Path.Combine(Repository(), "assets/Maps");
var sources = new Sources(Path.Combine(tool, "node_modules"));
Directory.CreateDirectory(Path.Combine(tool, "Pictures"));
bool isClean = true;

foreach (Recipe recipe in recipes.Where(recipe => args.Contains("all") || args.Contains(recipe.Name)))
{
    var watch = Stopwatch.StartNew();
    var map = new DrawnMap(recipe, sources);
    MapData definition = Definition.Of(map);
    string json = RulesJson.Write(definition) + "\n";
    File.WriteAllText(Path.Combine(assets, recipe.Name + ".json"), json);
    using (var picture = new Picture(map, sources.Lettering))
        picture.Save(Path.Combine(tool, "Pictures", recipe.Name + ".jpg"));

    Console.WriteLine($"{recipe.Title}: {definition.territories.Count} territories, {json.Length / 1024} KB, {watch.Elapsed.TotalSeconds:0.0} s");
    foreach (RegionData region in definition.regions)
        Console.WriteLine($"  {region.name}: {region.territoryIds.Count} territories, bonus {region.bonus}");
    foreach (ObjectiveData objective in definition.objectives)
        Console.WriteLine("  mission: " + string.Join(" and ", objective.conquestTargets.Select(target =>
            (target.territoryCount == 0 ? "all" : target.territoryCount) + " of " + definition.GetRegionData(target.regionId)!.name)));
    foreach (string fault in Inspection.Faults(map))
    {
        Console.WriteLine("  ! " + fault);
        isClean = false;
    }
}
return isClean ? 0 : 1;

static string Repository()
{
    for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        if (File.Exists(Path.Combine(folder.FullName, "EmberAndOath.slnx")))
            return folder.FullName;
    throw new DirectoryNotFoundException("Run this inside the repository.");
}
