using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using SkiaSharp;
using Svg.Skia;

namespace EmberAndOath.Art;

/// <summary>The free icons, faces and flags that `npm install` has put beside this tool or into a folder above it.</summary>
public static partial class IconSets
{
    public const float SHAPE_SIZE = 512;

    private static readonly string packages = FindPackages();
    private static readonly Lazy<JObject> shapeSet = new(() => ReadSet("game-icons"));
    private static readonly Lazy<JObject> emojiSet = new(() => ReadSet("fluent-emoji-flat"));
    private static readonly ConcurrentDictionary<string, SKPath> shapes = new();
    private static readonly ConcurrentDictionary<string, SKPicture> flags = new();

    /// <summary>A single-coloured shape in a square of <see cref="SHAPE_SIZE"/>.</summary>
    public static SKPath Shape(string name) => shapes.GetOrAdd(name, ReadShape);

    /// <summary>A face or a thing in its own colours.</summary>
    public static SKPicture Emoji(string name) =>
        Render($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 32 32'>{Body(emojiSet.Value, name)}</svg>");

    public static SKPicture Flag(string country, bool square = false) =>
        flags.GetOrAdd($"{(square ? "1x1" : "4x3")}/{country}", file => Render(File.ReadAllText($"{packages}/flag-icons/flags/{file}.svg")));

    public static SKTypeface TitleFont() => SKTypeface.FromFile(
        $"{packages}/@expo-google-fonts/piazzolla/900Black/Piazzolla_900Black.ttf");

    private static SKPath ReadShape(string name)
    {
        if (OwnShapes.Outlines.TryGetValue(name, out string? own))
            return SKPath.ParseSvgPathData(own)!;
        // A shape may come in several pieces; together they are one path.
        string data = string.Join(' ', PathData().Matches(Body(shapeSet.Value, name)).Select(match => match.Groups[1].Value));
        return SKPath.ParseSvgPathData(data) ?? throw new InvalidDataException($"The shape {name} can't be read");
    }

    private static string Body(JObject set, string name) =>
        (string?)set[name]?["body"] ?? throw new KeyNotFoundException($"No icon is called {name}");

    private static JObject ReadSet(string name) =>
        (JObject)JObject.Parse(File.ReadAllText($"{packages}/@iconify-json/{name}/icons.json"))["icons"]!;

    private static SKPicture Render(string svg)
    {
        // Kept alive by the picture: disposing the document would take the picture with it.
        var document = new SKSvg();
        return document.FromSvg(svg) ?? throw new InvalidDataException("An icon can't be drawn");
    }

    private static string FindPackages()
    {
        for (DirectoryInfo? folder = new(Folders.Tool); folder != null; folder = folder.Parent)
        {
            string modules = Path.Combine(folder.FullName, "node_modules");
            if (Directory.Exists(Path.Combine(modules, "@iconify-json")))
                return modules;
        }

        throw new DirectoryNotFoundException("The icon sets are missing. Run `npm install` in tools/Art first.");
    }

    [GeneratedRegex(" d=\"([^\"]+)\"")]
    private static partial Regex PathData();
}
