using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>A picture, or a part of a larger one.</summary>
public sealed class Sprite
{
    public Sprite(string name, SKImage image, SKRect source, Edges border = default, Edges padding = default)
    {
        Name = name;
        Image = image;
        Source = source;
        Border = border;
        Padding = padding;
    }

    public Sprite(string name, SKImage image) : this(name, image, SKRect.Create(image.Width, image.Height)) { }

    public string Name { get; }

    public SKImage Image { get; }

    public SKRect Source { get; }

    /// <summary>The edges that keep their size when the picture is stretched as a nine-slice.</summary>
    public Edges Border { get; }

    /// <summary>Transparent room that was cut away around the picture.</summary>
    public Edges Padding { get; }

    public float Width => Source.Width;

    public float Height => Source.Height;

    public override string ToString() => Name;
}
