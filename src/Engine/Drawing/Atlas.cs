using System.IO.Compression;
using System.Text.Json;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// Many pictures in one zip file, found by name. Each is unpacked when somebody first asks for it: a scene shows few of the
/// pictures that it may show, and all of the menu's would take 300 MB.
/// </summary>
public sealed class Atlas : IDisposable
{
    /// <summary>The file in the zip that gives each picture's width and height, and then its borders if it has any.</summary>
    private const string INDEX = "index.json";

    private readonly Dictionary<string, Sprite> sprites = [];
    private readonly Lock reading = new();
    private ZipArchive? archive;

    /// <summary>Reads from the stream until <see cref="Dispose"/>. Any thread may create an atlas.</summary>
    public Atlas(string name, Stream zip)
    {
        Name = name;
        archive = new ZipArchive(zip);
        foreach ((string sprite, float[] size) in JsonSerializer.Deserialize<Dictionary<string, float[]>>(Read(INDEX)) ?? [])
        {
            Edges border = size is [_, _, var left, var top, var right, var bottom] ? new Edges(left, top, right, bottom) : default;
            sprites[sprite] = new Sprite(sprite, () => Unpack(sprite), new SKSize(size[0], size[1]), border);
        }
    }

    public string Name { get; }

    public IReadOnlyCollection<string> SpriteNames => sprites.Keys;

    public bool Holds(string sprite) => sprites.ContainsKey(sprite);

    /// <summary>Begins to unpack the picture on another thread, while the screen that needs it is still being built.</summary>
    public Sprite? Find(string sprite)
    {
        Sprite? found = sprites.GetValueOrDefault(sprite);
        found?.Prepare();
        return found;
    }

    public void Dispose()
    {
        lock (reading)
        {
            archive?.Dispose();
            archive = null;
        }

        foreach (Sprite sprite in sprites.Values)
            sprite.Forget();
    }

    // A damaged picture is logged, and replaced by a transparent one.
    private SKImage Unpack(string sprite)
    {
        try
        {
            if (Read(sprite + ".png") is { } file && Pictures.Decode(file, sprite) is { } picture)
                return picture;
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error($"The picture \"{sprite}\" of the atlas \"{Name}\" can't be read: {error.Message}");
        }

        return SKImage.FromPixelCopy(new SKImageInfo(1, 1), new byte[4]);
    }

    /// <summary>Null once the atlas is disposed.</summary>
    private byte[]? Read(string file)
    {
        lock (reading)
            return archive is null ? null : Archive.Read(archive, file);
    }
}
