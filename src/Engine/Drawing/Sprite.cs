using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>A picture, or a part of a larger one.</summary>
public sealed class Sprite
{
    private readonly Lazy<SKImage> image;
    private bool isPrepared, wasDrawn;

    public Sprite(string name, SKImage image, SKRect source, Edges border = default, Edges padding = default)
    {
        Name = name;
        this.image = new(image);
        Source = source;
        Border = border;
        Padding = padding;
    }

    public Sprite(string name, SKImage image) : this(name, image, SKRect.Create(image.Width, image.Height)) { }

    /// <param name="unpack">Runs once, on any thread.</param>
    internal Sprite(string name, Func<SKImage> unpack, SKSize size, Edges border)
    {
        Name = name;
        image = new(unpack);
        Source = SKRect.Create(size);
        Border = border;
    }

    public string Name { get; }

    /// <summary>Waits until the picture is unpacked.</summary>
    public SKImage Image => image.Value;

    /// <summary>
    /// The picture for a widget that draws. Null while it is still being unpacked; then the widget is drawn again later.
    /// </summary>
    public SKImage? Drawn
    {
        get
        {
            wasDrawn = wasDrawn || LatePictures.CanDraw(this);
            return wasDrawn ? Image : null;
        }
    }

    public SKRect Source { get; }

    /// <summary>The edges that keep their size when the picture is stretched as a nine-slice.</summary>
    public Edges Border { get; }

    /// <summary>Transparent room that was cut away around the picture.</summary>
    public Edges Padding { get; }

    public float Width => Source.Width;

    public float Height => Source.Height;

    internal bool IsUnpacked => image.IsValueCreated;

    public override string ToString() => Name;

    /// <summary>Has another thread unpack the picture. Until then, reading <see cref="Image"/> waits, or unpacks it itself.</summary>
    internal void Prepare()
    {
        if (!isPrepared)
            ThreadPool.QueueUserWorkItem(static image => _ = image.Value, image, preferLocal: false);
        isPrepared = true;
    }

    internal void Forget()
    {
        if (image.IsValueCreated)
            image.Value.Dispose();
    }
}
