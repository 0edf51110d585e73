using System.Diagnostics;
using EmberAndOath.Art;

// dotnet run -c Release --project tools/Art -- [atlas or all] [--sheets FOLDER]
string wanted = args.FirstOrDefault(arg => !arg.StartsWith('-')) ?? "all";
int sheets = Array.IndexOf(args, "--sheets");

Atlas[] atlases = [.. Atlases.All().Where(atlas => wanted == "all" || atlas.Name == wanted)];
if (atlases.Length == 0)
{
    Console.Error.WriteLine($"There is no atlas {wanted}. There are: {string.Join(", ", Atlases.All().Select(atlas => atlas.Name))}");
    return 1;
}

var clock = Stopwatch.StartNew();
Parallel.ForEach(atlases, AtlasWriter.Write);
Console.WriteLine($"{atlases.Length} atlases in {clock.Elapsed.TotalSeconds:0.0} seconds");
if (sheets >= 0)
    ContactSheet.DrawAll(atlases, args[sheets + 1]);
return 0;
