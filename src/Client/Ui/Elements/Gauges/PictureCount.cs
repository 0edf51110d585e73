using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A small picture and a number: trophies, unless it is told otherwise. In a row it takes the width it needs.</summary>
public sealed class PictureCount : Widget, IMeasured
{
    public readonly Label label;

    private readonly Image image;
    private readonly Row row;

    public PictureCount(float size = 60, string? picture = "trophy")
    {
        image = new Image { Touchable = false, KeepsAspect = true, Width = size * 1.12f, Height = size * 1.12f };
        image.Sizing.MinWidth = image.Width;
        label = new Label { Format = TextStyle.Display(size), Height = size * 1.4f };
        AddChild(row = new Row { Place = Place.Fill(), Spacing = 10, Along = Align.CENTRE, Children = [image, label] });
        Height = size * 1.4f;
        Picture = picture;
    }

    /// <summary>"trophy", "softcurrency", "hardcurrency", "token", "ticket", "card"; none leaves the bare number.</summary>
    public string? Picture
    {
        set => (image.Sprite, image.Active) = value is null ? (null, false) : (Artwork.Picture(value), true);
    }

    public long Count
    {
        set => label.Text = Formats.Number(value);
    }

    public SKColor TextColor
    {
        set => label.Format = label.Format.In(value);
    }

    /// <summary>For a picture that is white, such as "card".</summary>
    public SKColor PictureColor
    {
        set => image.Color = value;
    }

    /// <summary>Where it stands in a room that is wider than it.</summary>
    public Align Along
    {
        set => row.Along = value;
    }

    float IMeasured.PreferredSize(Axis axis) => LayoutPass.PreferredSize(row.Rect, axis);
}
