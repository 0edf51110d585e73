/*
 * Draws the maps chosen on the command line, in the order of the recipes array. Each recipe
 * becomes one DrawnMap, which then feeds the picture, the JSON definition and the inspection, so
 * all three describe the same lines. The demos come last because they read a finished definition
 * from the disk. The exit code is 1 as soon as one map has a fault, though the remaining maps are
 * still made.
 */
using System.Diagnostics;
using EmberAndOath;
using EmberAndOath.Maps;
using EmberAndOath.Rules;

// dotnet run -c Release --project tools/Maps -- CLASSIC_WORLD EUROPEAN_THEATER
// "all" makes every map, and "demos" the matches on the small one.
// With --sketch it draws only the pictures, which is much faster while a recipe grows.
Recipe[] recipes =
[
    World.Recipe, Europe.Recipe, Normandy.Recipe, Stalingrad.Recipe, Bulge.Recipe, LargeWorld.Recipe,
    Pacific.Recipe, Versus.Recipe, Tutorial.Recipe, Retro.Recipe, Preview.Recipe,
];
string tool = Path.Combine(Repository.Folder, "tools/Maps");
string assets = Path.Combine(Repository.Folder, "assets/Maps");
var sources = new Sources(Path.Combine(tool, "node_modules"));
Directory.CreateDirectory(Path.Combine(tool, "Pictures"));
bool isClean = true;

// Names are compared exactly, including case, and an argument that fits no recipe selects nothing.
foreach (Recipe recipe in recipes.Where(recipe => args.Contains("all") || args.Contains(recipe.Name)))
{
    var watch = Stopwatch.StartNew();
    var map = new DrawnMap(recipe, sources);
    using (var picture = new Picture(map, sources.Lettering))
        picture.Save(Path.Combine(tool, "Pictures", recipe.Name + ".jpg"));
    if (!args.Contains("--sketch"))
        WriteDefinition(map);

    Console.WriteLine($"{recipe.Title}: {watch.Elapsed.TotalSeconds:0} s");
    foreach (string fault in Inspection.Faults(map))
    {
        Console.WriteLine("  ! " + fault);
        isClean = false;
    }
}
// A run that also writes PREVIEW has replaced its file by now; with --sketch the demos use the
// stored one.
if (args.Contains("demos"))
{
    string matches = Path.Combine(Repository.Folder, "assets/Matches");
    Directory.CreateDirectory(matches);
    new Demos(RulesJson.Read<MapData>(File.ReadAllText(Path.Combine(assets, "PREVIEW.json")))).WriteAll(matches);
}

return isClean ? 0 : 1;

void WriteDefinition(DrawnMap map)
{
    string file = Path.Combine(assets, map.Recipe.Name + ".json");
    // With --same-rules the old file must exist, and it is read here before the next line
    // overwrites it.
    MapData definition = Definition.Of(map, args.Contains("--same-rules") ? RulesJson.Read<MapData>(File.ReadAllText(file)) : null);
    File.WriteAllText(file, RulesJson.Write(definition) + "\n");
    foreach (RegionData region in definition.regions)
        Console.WriteLine($"  {region.name}: {region.territoryIds.Count} territories, bonus {region.bonus}");
    foreach (ObjectiveData mission in definition.objectives)
        Console.WriteLine("  mission: " + string.Join(" and ", mission.conquestTargets.Select(target =>
            $"{(target.territoryCount == 0 ? "all" : target.territoryCount)} of {definition.GetRegionData(target.regionId)!.name}")));
}
