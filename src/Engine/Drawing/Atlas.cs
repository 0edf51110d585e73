using System.Text.Json;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Many pictures in one file, found by name.</summary>
public sealed class Atlas : IDisposable
{
    private readonly Dictionary<string, Sprite> sprites = [];
    private readonly SKImage image;

    public Atlas(string name, SKImage image, IReadOnlyDictionary<string, float[]> places)
    {
        Name = name;
        this.image = image;
        foreach ((string sprite, float[] at) in places)
        {
            Edges border = at.Length >= 8 ? new Edges(at[4], at[5], at[6], at[7]) : default;
            sprites[sprite] = new Sprite(sprite, image, SKRectI.Create((int)at[0], (int)at[1], (int)at[2], (int)at[3]), border);
        }
    }

    public string Name { get; }

    public IReadOnlyCollection<string> SpriteNames => sprites.Keys;

    /// <summary>Reads name.png and the places in name.json beside it.</summary>
    public static Atlas Load(string pathWithoutExtension) => Read(Path.GetFileName(pathWithoutExtension),
        File.ReadAllBytes(pathWithoutExtension + ".png"), File.ReadAllText(pathWithoutExtension + ".json"));

    /// <summary>Takes a moment: the picture is unpacked here, so that drawing needn't wait for it. Any thread may do it.</summary>
    public static Atlas Read(string name, byte[] picture, string places) => new(name,
        Pictures.Decode(picture, name) ?? throw new InvalidDataException($"The atlas \"{name}\" has no picture"),
        JsonSerializer.Deserialize<Dictionary<string, float[]>>(places) ?? []);

    public Sprite? Find(string sprite) => sprites.GetValueOrDefault(sprite);

    public void Dispose()
    {
        foreach (Sprite sprite in sprites.Values)
            sprite.Forget();
        image.Dispose();
    }
}
