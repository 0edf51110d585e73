using EmberAndOath;
using EmberAndOath.Prepared;
using EmberAndOath.Rules;

// dotnet run --project tools/Prepared
// Writes the matches that ship with the game into assets/Matches, as the states in which they begin.

PreparedMatch[] matches = [.. Lessons.All(), .. Challenges.All()];

string assets = Path.Combine(Repository.Folder, "assets");
foreach (PreparedMatch match in matches)
{
    RulesHost.Random = new Random(1);   // the same files every time
    var map = RulesJson.Read<MapData>(File.ReadAllText(Path.Combine(assets, "Maps", $"{match.Settings.mapType}.json")));
    File.WriteAllText(Path.Combine(assets, "Matches", $"{match.Name}.json"), match.Create(map).Write() + "\n");
    Console.WriteLine(match.Name);
}
