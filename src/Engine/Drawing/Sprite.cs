using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>A picture, or a part of a larger one.</summary>
public sealed class Sprite
{
    private readonly SKImage? sheet;
    private readonly SKRectI place;
    private SKImage? image;

    public Sprite(string name, SKImage image, SKRect source, Edges border = default, Edges padding = default)
    {
        Name = name;
        this.image = image;
        Source = source;
        Border = border;
        Padding = padding;
    }

    public Sprite(string name, SKImage image) : this(name, image, SKRect.Create(image.Width, image.Height)) { }

    /// <summary>
    /// Cut out of the sheet when it is first drawn. A graphics chip takes pictures whole, with smaller copies of each: for a
    /// single button it would get the whole sheet, and the frame would wait a tenth of a second.
    /// </summary>
    internal Sprite(string name, SKImage sheet, SKRectI place, Edges border)
    {
        Name = name;
        this.sheet = sheet;
        this.place = place;
        Source = SKRect.Create(place.Width, place.Height);
        Border = border;
    }

    public string Name { get; }

    public SKImage Image => image ??= sheet!.Subset(place);

    public SKRect Source { get; }

    /// <summary>The edges that keep their size when the picture is stretched as a nine-slice.</summary>
    public Edges Border { get; }

    /// <summary>Transparent room that was cut away around the picture.</summary>
    public Edges Padding { get; }

    public float Width => Source.Width;

    public float Height => Source.Height;

    public override string ToString() => Name;

    /// <summary>What was cut out goes with its sheet.</summary>
    internal void Forget() => image?.Dispose();
}
