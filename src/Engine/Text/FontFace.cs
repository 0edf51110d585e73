using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace EmberAndOath.Engine;

/// <summary>One font file. It is mapped into memory when a text first needs it, and stays there.</summary>
internal sealed class FontFace
{
    public static readonly FontFace Default = new(SKTypeface.Default);

    private const float MEASURING_SIZE = 1000;

    // Every character keeps glyphs of its own, so that a caret can stand between f and i.
    private static readonly Feature[] features = [Feature.Parse("-liga"), Feature.Parse("-clig")];

    private readonly string? file;
    private bool opened;
    private SKTypeface? typeface;
    private SKFont? font;
    private HarfBuzzSharp.Font? shaper;
    private float unit;
    private float? capital;
    private float? line;

    public FontFace(string file) => this.file = file;

    private FontFace(SKTypeface typeface)
    {
        this.typeface = typeface;
        opened = true;
    }

    public bool Exists => Open() != null;

    /// <summary>Set its size and slant before each use: all texts share it.</summary>
    public SKFont Font => font ??= new SKFont(Open())
    {
        Subpixel = true,
        LinearMetrics = true,
        Hinting = SKFontHinting.None,
        Edging = SKFontEdging.Antialias,
    };

    public bool Has(int character) => Font.ContainsGlyph(character);

    /// <summary>The height of a capital, for a size of 1. Measured: what fonts say of themselves is off by up to 4 %.</summary>
    public float Capital => capital ??= MeasureCapital();

    /// <summary>From one baseline to the next, for a size of 1.</summary>
    public float Line => line ??= MeasureLine();

    /// <summary>Finds the glyphs of one run, left to right, with their places for a size of 1.</summary>
    public void Shape(Buffer buffer, ReadOnlySpan<char> text, Direction direction, List<Glyph> glyphs)
    {
        shaper ??= CreateShaper();
        buffer.ClearContents();
        buffer.AddUtf16(text);
        buffer.Direction = direction;
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer, features);

        ReadOnlySpan<GlyphInfo> infos = buffer.GetGlyphInfoSpan();
        ReadOnlySpan<GlyphPosition> positions = buffer.GetGlyphPositionSpan();
        for (int i = 0; i < infos.Length; i++)
            glyphs.Add(new Glyph((ushort)infos[i].Codepoint, (int)infos[i].Cluster,
                positions[i].XAdvance * unit, positions[i].XOffset * unit, -positions[i].YOffset * unit));
    }

    private SKTypeface? Open()
    {
        if (opened)
            return typeface;
        opened = true;
        typeface = File.Exists(file) ? SKTypeface.FromFile(file) : null;
        if (typeface == null)
            Log.Error($"The font {file} is missing; the next one of its chain or the default typeface stands in");
        return typeface;
    }

    private float MeasureCapital()
    {
        Font.Size = MEASURING_SIZE;
        Font.SkewX = 0;
        Font.MeasureText("H", out SKRect bounds);
        return -bounds.Top / MEASURING_SIZE;
    }

    private float MeasureLine()
    {
        Font.Size = MEASURING_SIZE;
        SKFontMetrics metrics = Font.Metrics;
        return (metrics.Descent - metrics.Ascent + metrics.Leading) / MEASURING_SIZE;
    }

    private HarfBuzzSharp.Font CreateShaper()
    {
        using Blob blob = Content();
        using var face = new Face(blob, 0);
        unit = 1f / int.Max(1, face.UnitsPerEm);
        return new HarfBuzzSharp.Font(face);
    }

    // The stream is a window into the mapped file: nothing is copied.
    private Blob Content()
    {
        SKStreamAsset? stream = Open()!.IsEmpty ? null : Open()!.OpenStream();
        IntPtr memory = stream?.GetMemoryBase() ?? IntPtr.Zero;
        return memory == IntPtr.Zero ? Blob.Empty : new Blob(memory, stream!.Length, MemoryMode.ReadOnly, stream.Dispose);
    }
}

/// <summary>One shape of a font, where it stands from the pen and how far it moves the pen, for a size of 1.</summary>
internal readonly record struct Glyph(ushort Id, int Character, float Advance, float X, float Y);
