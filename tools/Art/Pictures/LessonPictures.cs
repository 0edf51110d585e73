using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>The tutorial and the two training matches as they begin, each with the part of the map that decides it.</summary>
public static class LessonPictures
{
    private const int WIDTH = 960, HEIGHT = 690;

    /// <summary>For neutral land, for the player, and for his opponents in their order.</summary>
    private static readonly SKColor[] owners = [.. new[] { "#C9BFA8", "#3D8FD6", "#D6453A", "#D9B13B", "#5FAE5A" }.Select(SKColor.Parse)];

    [InAtlas("ui", "lessons")]
    public static IEnumerable<Sprite> All() =>
    [
        Draw(1, "tutorial_12_0", new SKPoint(0.5f, 0.5f), share: 1),
        Draw(2, "fixedGame_12_0", new SKPoint(0.76f, 0.5f), share: 0.62f),
        Draw(3, "fixedGame_12_1", new SKPoint(0.32f, 0.32f), share: 0.58f),
    ];

    /// <param name="middle">As shares of the map's width and height.</param>
    /// <param name="share">How much of the map's width is seen.</param>
    private static Sprite Draw(int number, string match, SKPoint middle, float share) => new($"Lesson_{number}", WIDTH, HEIGHT, canvas =>
    {
        JObject game = JObject.Parse(File.ReadAllText(Path.Combine(Folders.Assets, "Matches", match + ".json")));
        MapOutlines map = MapOutlines.Read((string)game["gameSettings"]!["mapType"]!)!;
        List<long> players = [.. game["players"]!.Select(player => (long)player["userId"]!)];
        IEnumerable<int> seats = game["map"]!["nations"]!.Select(nation => players.IndexOf((long)nation["ownerId"]!) + 1);
        float zoom = WIDTH / (share * map.Width);
        canvas.ClipRect(SKRect.Create(WIDTH, HEIGHT));
        canvas.Translate(WIDTH / 2f - middle.X * map.Width * zoom, HEIGHT / 2f - middle.Y * map.Height * zoom);
        var whole = SKRect.Create(map.Width * zoom, map.Height * zoom);
        canvas.DrawMap(map with { Territories = [.. seats.Zip(map.Territories, (seat, land) => (seat, land.Shape))] },
            SKRect.Inflate(whole, WIDTH, HEIGHT), zoom, seat => owners[seat], line: 2.6f / zoom);
    });
}
