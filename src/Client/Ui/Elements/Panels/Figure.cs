using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A column of a <see cref="FigureStrip"/>, with a value above its name and, if wanted, a symbol above both.</summary>
public sealed class Figure : Widget
{
    private readonly Caption valueCaption;

    public Figure(LocKey name, string? symbol = null)
    {
        bool hasSymbol = symbol is not null;
        AddChild(new SymbolImage { Symbol = symbol, Place = Place.At(Spot.TOP, 0, 0, 92, 92) });
        valueCaption = AddChild(new Caption
        {
            Format = TextStyle.Display(hasSymbol ? 68 : 112).Centred, Place = Place.Fill(24, hasSymbol ? 96 : 0, 24, 62),
        });
        AddChild(new Caption
        {
            Text = Localization.Say(name), Format = TextStyle.Body(46).In(Palette.TEXT_FAINT).Centred, Place = Place.Bottom(66, 16, 0, 16),
        });
        Width = 0;
        Height = hasSymbol ? 256 : 210;
        Grow = 1;
    }

    public SKColor TextColor
    {
        init => valueCaption.Format = valueCaption.Format.In(value);
    }

    /// <summary>Any short text. It is prepared for display here.</summary>
    public string Value
    {
        set => valueCaption.Text = Localization.Prepare(value);
    }

    /// <summary>The size of the text, for values that are words and need more room than a number.</summary>
    public float ValueSize
    {
        init => valueCaption.Format = TextStyle.Display(value).Centred;
    }

    public long Number
    {
        set => Value = Formats.Number(value);
    }
}
