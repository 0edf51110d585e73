/*
 * Collects the glyphs, underlines and pictures of a laid-out text and draws them as layers:
 * shadow, outline, letters, then pictures. Add must be called for all cells first, then Finish
 * once, which builds the text blobs and the bounds; after that Draw can run again and again until
 * Dispose. Glyphs are gathered in one Ink for each colour, and within an Ink in runs that share
 * face, size and slant. Drawing uses one paint per thread, so each step sets what it needs and
 * takes its filters off again.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>The finished glyphs of a text, one Skia text blob for each colour, and what is drawn around them.</summary>
internal sealed class TextPainting(TextFormat format, ITextSprites? sprites) : IDisposable
{
    /// <summary>
    /// Skia's y grows downwards, so a negative skew leans letters to the right: a point 10 above
    /// the baseline moves by 2.
    /// </summary>
    private const float SLANT = -0.2f;

    private static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>
    /// Has no initialiser, since that would run on one thread only; SharedPaint makes the paint
    /// when a thread first asks for it.
    /// </summary>
    [ThreadStatic] private static SKPaint? sharedPaint;

    private readonly List<Ink> inks = [];
    private readonly List<Picture> pictures = [];
    private SKMaskFilter? blur;
    private SKColorFilter? pictureTint;
    /// <summary>
    /// The colour for which pictureTint was made; it means nothing while that is null.
    /// </summary>
    private SKColorF pictureTintColor;
    private SKRect bounds;

    public void Add(TextCells cells, in TextCell cell, TextSpan span, float x, float baseline, float size)
    {
        if (cell.Kind == CellKind.LineEnd)
            return;
        // Must come before size is multiplied by the cell's own: advances are shares of the whole
        // text's size.
        float width = cell.Advance * size;
        size *= cell.Size;
        if (cell.Kind == CellKind.Picture)
        {
            // Centred on the middle of the capital letters: with a size of 20 and capitals of 0.7,
            // that is 7 above the baseline.
            float height = size * TextCells.PICTURE_HEIGHT, middle = baseline - cells.Capital / 2 * size;
            pictures.Add(new Picture(span.Sprite!, SKRect.Create(x, middle - height / 2, width, height)));
            return;
        }
        Ink ink = InkFor(span.Color ?? format.Color);
        // Comes before the test for letters, so that the line runs on below spaces.
        if (span.Underline)
            ink.Underline(x, baseline + size * 0.12f, width, size * 0.06f);
        if (cell.Kind == CellKind.Letter)
            ink.Add(cells, cell, size, span.Italic ? SLANT : 0, x, baseline);
    }

    public void Finish()
    {
        foreach (Ink ink in inks)
        {
            ink.Finish();
            // An ink that holds nothing but underlined spaces has no blob.
            Include(ink.Glyphs?.Bounds ?? SKRect.Empty);
            ink.Underlines.ForEach(Include);
        }
        pictures.ForEach(picture => Include(picture.Place));
        // Skia wants a sigma here, which is half the blur's width. Without a blur the shadow is
        // drawn with sharp edges.
        if (format.ShadowColor.Alpha > 0 && format.ShadowBlur > 0)
            blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, format.ShadowBlur / 2);
    }

    public void Draw(SKCanvas canvas, SKColorF tint, float opacity)
    {
        float alpha = tint.Alpha * opacity;
        // Without outline and shadow there is nothing below the letters to show through, so the
        // cheaper way works at any opacity.
        if (alpha >= 1 || format.OutlineWidth <= 0 && format.ShadowColor.Alpha <= 0)
        {
            DrawLayers(canvas, tint, opacity);
            return;
        }
        // What lies below the letters would show through them, so all of it fades as one picture.
        SharedPaint.ColorF = new SKColorF(1, 1, 1, float.Max(0, alpha));
        canvas.SaveLayer(bounds, SharedPaint);
        // The layer already carries the whole alpha. Passing it on as well would apply it twice,
        // and 0.5 would become 0.25.
        DrawLayers(canvas, tint.WithAlpha(1), 1);
        canvas.Restore();
    }

    public void Dispose()
    {
        foreach (Ink ink in inks)
            ink.Glyphs?.Dispose();
        // Cleared so that a second call finds no blobs to dispose. The shared paint stays, as
        // other texts on the thread draw with it.
        inks.Clear();
        blur?.Dispose();
        pictureTint?.Dispose();
    }

    private static SKPaint SharedPaint => sharedPaint ??= new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    private void Include(SKRect part)
    {
        // Inflated, an empty part would become a box around the room's corner and stretch the
        // bounds to there.
        if (part.IsEmpty)
            return;
        // The blur's 1.5 are three sigmas. An outline of 2, a blur of 4 and a shadow at (3, -5)
        // give 2 + 6 + 5 = 13 on each side.
        float reach = format.OutlineWidth + format.ShadowBlur * 1.5f + float.Max(float.Abs(format.ShadowX), float.Abs(format.ShadowY));
        part.Inflate(reach, reach);
        bounds = bounds.IsEmpty ? part : SKRect.Union(bounds, part);
    }

    private void DrawLayers(SKCanvas canvas, SKColorF tint, float opacity)
    {
        SKPaint paint = SharedPaint;
        if (format.ShadowColor.Alpha > 0)
        {
            paint.MaskFilter = blur;
            paint.Style = format.OutlineWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            // A stroke lies half inside the letter's edge, so twice the width leaves the full
            // outline outside.
            paint.StrokeWidth = format.OutlineWidth * 2;
            DrawInks(canvas, paint, format.ShadowColor, tint, opacity, format.ShadowX, format.ShadowY);
            paint.MaskFilter = null;
        }
        if (format.OutlineWidth > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = format.OutlineWidth * 2;
            DrawInks(canvas, paint, format.OutlineColor, tint, opacity, 0, 0);
        }
        paint.Style = SKPaintStyle.Fill;
        DrawInks(canvas, paint, null, tint, opacity, 0, 0);
        if (pictures.Count > 0)
            DrawPictures(canvas, paint, tint, opacity);
    }

    private Ink InkFor(SKColorF color)
    {
        foreach (Ink ink in inks)
            if (ink.Color == color)
                return ink;
        inks.Add(new Ink(color));
        return inks[^1];
    }

    /// <summary>
    /// A given colour replaces that of all inks, as shadow and outline need; null keeps each ink's
    /// own. The blobs hold places in the room, so x and y merely shift them.
    /// </summary>
    private void DrawInks(SKCanvas canvas, SKPaint paint, SKColorF? color, SKColorF tint, float opacity, float x, float y)
    {
        foreach (Ink ink in inks)
        {
            paint.ColorF = Tinted(color ?? ink.Color, tint, opacity);
            if (ink.Glyphs != null)
                canvas.DrawText(ink.Glyphs, x, y, paint);
            foreach (SKRect line in ink.Underlines)
                canvas.DrawRect(line.Left + x, line.Top + y, line.Width, line.Height, paint);
        }
    }

    private void DrawPictures(SKCanvas canvas, SKPaint paint, SKColorF tint, float opacity)
    {
        // White keeps the picture's own colours. The paint brings the alpha and the filter the
        // tint.
        paint.ColorF = new SKColorF(1, 1, 1, float.Clamp(tint.Alpha * opacity, 0, 1));
        paint.ColorFilter = PictureTint(tint);
        // Names are looked up at each draw. One that isn't found leaves a filled rectangle of the
        // same size in the tint's colour.
        foreach (Picture picture in pictures)
            if (sprites != null && sprites.TryGet(picture.Name, out SKImage image, out SKRect source))
                canvas.DrawImage(image, source, picture.Place, smooth, paint);
            else
                canvas.DrawRect(picture.Place, paint);
        paint.ColorFilter = null;
    }

    private SKColorFilter? PictureTint(SKColorF tint)
    {
        // The alpha is left out because the paint already has it; multiplying by white just clamps
        // the channels to 0 to 1.
        SKColorF color = Tinted(tint.WithAlpha(1), new SKColorF(1, 1, 1), 1);
        if (color == new SKColorF(1, 1, 1))
            return null;
        // Only the latest tint is kept, so a text drawn in two tints by turns makes a new filter
        // each time.
        if (pictureTint == null || color != pictureTintColor)
        {
            pictureTint?.Dispose();
            pictureTint = SKColorFilter.CreateBlendMode((SKColor)color, SKBlendMode.Modulate);
            pictureTintColor = color;
        }
        return pictureTint;
    }

    private static SKColorF Tinted(SKColorF color, SKColorF tint, float opacity) => new(
        float.Clamp(color.Red * tint.Red, 0, 1), float.Clamp(color.Green * tint.Green, 0, 1),
        float.Clamp(color.Blue * tint.Blue, 0, 1), float.Clamp(color.Alpha * tint.Alpha * opacity, 0, 1));

    private readonly record struct Picture(string Name, SKRect Place);

    /// <summary>Everything of one colour.</summary>
    private sealed class Ink(SKColorF color)
    {
        /// <summary>
        /// The run being collected: glyphs and places have the same length and are emptied
        /// together.
        /// </summary>
        private readonly List<ushort> glyphs = [];
        private readonly List<SKPoint> places = [];
        private SKTextBlobBuilder? builder;
        private FontFace? face;
        private float size;
        private float slant;

        public SKColorF Color => color;

        public SKTextBlob? Glyphs { get; private set; }

        public List<SKRect> Underlines { get; } = [];

        public void Add(TextCells cells, in TextCell cell, float size, float slant, float x, float baseline)
        {
            if (cell.Face != face || size != this.size || slant != this.slant)
            {
                // Must come before the new values are stored, because EndRun builds the old run
                // with the old ones.
                EndRun();
                face = cell.Face;
                this.size = size;
                this.slant = slant;
            }
            for (int i = cell.FirstGlyph; i < cell.FirstGlyph + cell.GlyphCount; i++)
            {
                Glyph glyph = cells.Glyphs[i];
                glyphs.Add(glyph.Id);
                // The glyph's X and Y only shift it from the pen; the pen itself moves by the
                // advance.
                places.Add(new SKPoint(x + glyph.X * size, baseline + glyph.Y * size));
                x += glyph.Advance * size;
            }
        }

        // Neighbours share one line, or it would show its joints.
        public void Underline(float x, float y, float width, float thickness)
        {
            var line = SKRect.Create(x, y, width, thickness);
            // Both sides are compared because right-to-left letters arrive from right to left. A
            // letter of another size has its line at another height and begins a new one.
            if (Underlines.Count > 0 && Underlines[^1] is var last && last.Top == y
                && (float.Abs(last.Right - line.Left) < 0.5f || float.Abs(last.Left - line.Right) < 0.5f))
                Underlines[^1] = SKRect.Union(last, line);
            else
                Underlines.Add(line);
        }

        public void Finish()
        {
            EndRun();
            Glyphs = builder?.Build();
            builder?.Dispose();
            builder = null;
        }

        private void EndRun()
        {
            if (glyphs.Count == 0)
                return;
            // The font is shared, so size and slant are set right before each use, while the
            // layout's creator holds Fonts.Gate.
            SKFont font = face!.Font;
            font.Size = size;
            font.SkewX = slant;
            builder ??= new SKTextBlobBuilder();
            builder.AddPositionedRun(CollectionsMarshal.AsSpan(glyphs), font, CollectionsMarshal.AsSpan(places));
            glyphs.Clear();
            places.Clear();
        }
    }
}
