using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A small picture and a number, by default of trophies. In a row it is as wide as its content.</summary>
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
        row = AddChild(new Row { Place = Place.Fill(), Spacing = 10, Along = Align.CENTRE, Children = [image, label] });
        Height = size * 1.4f;
        Picture = picture;
    }

    /// <summary>Such as "trophy", "softcurrency", "hardcurrency", "token", "ticket" or "card". Null shows only the number.</summary>
    public string? Picture
    {
        set
        {
            image.Sprite = value is null ? null : Artwork.Picture(value);
            image.Active = value is not null;
        }
    }

    public long Count
    {
        set => label.Text = Formats.Number(value);
    }

    public SKColor TextColor
    {
        set => label.Format = label.Format.In(value);
    }

    /// <summary>For white pictures, such as "card".</summary>
    public SKColor PictureColor
    {
        set => image.Color = value;
    }

    /// <summary>The place of picture and number if the widget is wider than they are.</summary>
    public Align Along
    {
        set => row.Along = value;
    }

    float IMeasured.PreferredSize(Axis axis) => LayoutPass.PreferredSize(row.Rect, axis);
}
