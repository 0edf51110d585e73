/*
 * Turns the arguments into atlas names and the two extra targets, rejects an unknown name before
 * anything is written, then draws the chosen atlases in parallel and the loose textures and the
 * icon after them.
 */
using System.Diagnostics;
using EmberAndOath.Art;

// dotnet run --project tools/Art -- [atlases, colours, icon, conflicts or all]
const string ALL = "all", COLOURS = "colours", ICON = "icon", CONFLICTS = "conflicts";
IReadOnlyList<Atlas> atlases = Atlases.All();
string[] known = [.. atlases.Select(atlas => atlas.Name), COLOURS, ICON];
string[] wanted = args switch
{
    [] or [ALL] => known,
    [CONFLICTS] => [.. Conflicts.FindAtlases()],
    _ => args,
};

if (wanted.Except(known).FirstOrDefault() is { } unknown)
{
    Console.Error.WriteLine($"There is no atlas {unknown}. There are: {string.Join(", ", known)}");
    return 1;
}

var clock = Stopwatch.StartNew();
Parallel.ForEach(atlases.Where(atlas => wanted.Contains(atlas.Name)), AtlasWriter.Write);
if (wanted.Contains(COLOURS))
    AtlasWriter.WriteSingly(ColourTextures.All(), "Colors");
if (wanted.Contains(ICON))
    IconWriter.Write(IconPictures.All());
// Staging comes last: if a drawing throws, git still lists the conflicts and the next run finds
// them again.
if (args is [CONFLICTS])
    Conflicts.MarkResolved();
Console.WriteLine($"Made {wanted.Length} in {clock.Elapsed.TotalSeconds:0.0} seconds");
return 0;
