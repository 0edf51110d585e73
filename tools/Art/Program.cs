using System.Diagnostics;
using EmberAndOath.Art;

// dotnet run -c Release --project tools/Art -- [atlas, colours or all]
const string ALL = "all", COLOURS = "colours";
string wanted = args.Length > 0 ? args[0] : ALL;

Atlas[] atlases = [.. Atlases.All().Where(atlas => wanted == ALL || atlas.Name == wanted)];
if (atlases.Length == 0 && wanted != COLOURS)
{
    Console.Error.WriteLine($"There is no atlas {wanted}. There are: {string.Join(", ", Atlases.All().Select(atlas => atlas.Name))}, and {COLOURS}");
    return 1;
}

var clock = Stopwatch.StartNew();
Parallel.ForEach(atlases, AtlasWriter.Write);
AtlasWriter.WriteBundles(Atlases.All());
if (wanted is ALL or COLOURS)
    AtlasWriter.WriteSingly(ColourTextures.All(), "Colors");
Console.WriteLine($"Made in {clock.Elapsed.TotalSeconds:0.0} seconds");
return 0;
