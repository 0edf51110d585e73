using SkiaSharp;

namespace EmberAndOath.Engine;

public enum ImageKind { SIMPLE, SLICED, TILED, FILLED }

/// <summary>From where a filled image is uncovered.</summary>
public enum FillFrom { LEFT, RIGHT, BOTTOM, TOP, CLOCKWISE }

/// <summary>Shows a sprite; without one, an even surface in its colour.</summary>
public class Image : Widget, IMeasured
{
    private static readonly SKSamplingOptions SAMPLING = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private Sprite? sprite;
    private ImageKind kind;
    private FillFrom fillFrom;
    private float fillAmount = 1, greyness, dissolve, shine = -1, tileScale = 1;
    private bool keepsAspect;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (ChangeLook(ref sprite, value))
                Rect.LayoutChanged();
        }
    }

    public ImageKind Kind { get => kind; set => ChangeLook(ref kind, value); }

    /// <summary>The part that shows of a filled image, 0 to 1.</summary>
    public float FillAmount { get => fillAmount; set => ChangeLook(ref fillAmount, Math.Clamp(value, 0, 1)); }

    public FillFrom FillFrom { get => fillFrom; set => ChangeLook(ref fillFrom, value); }

    /// <summary>Fits the sprite into the rectangle without distorting it.</summary>
    public bool KeepsAspect { get => keepsAspect; set => ChangeLook(ref keepsAspect, value); }

    /// <summary>Units for one pixel of a tiled sprite, or of the edges of a sliced one.</summary>
    public float TileScale { get => tileScale; set => ChangeLook(ref tileScale, value); }

    /// <summary>0 shows the sprite in its colours, 1 in greys.</summary>
    public float Greyness { get => greyness; set => ChangeLook(ref greyness, value); }

    /// <summary>0 shows it whole, 1 not at all; between, it crumbles.</summary>
    public float Dissolve { get => dissolve; set => ChangeLook(ref dissolve, Math.Clamp(value, 0, 1)); }

    /// <summary>Where a band of light stands on its way from left (0) to right (1); outside of that there is none.</summary>
    public float Shine { get => shine; set => ChangeLook(ref shine, value); }

    public float PreferredSize(Axis axis) =>
        sprite is null ? 0 : axis == Axis.HORIZONTAL ? sprite.Width : sprite.Height;

    /// <summary>The rectangle that the sprite covers, which is smaller than the widget if it keeps its aspect.</summary>
    protected SKRect SpriteBounds
    {
        get
        {
            var all = SKRect.Create(Width, Height);
            if (!keepsAspect || sprite is null || sprite.Width <= 0 || sprite.Height <= 0)
                return all;

            SKSize size = all.AspectFit(new SKSize(sprite.Width, sprite.Height)).Size;
            return SKRect.Create((Width - size.Width) / 2, (Height - size.Height) / 2, size.Width, size.Height);
        }
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (Width <= 0 || Height <= 0 || (kind == ImageKind.FILLED && fillAmount <= 0) || dissolve >= 1)
            return;

        SKRect bounds = SpriteBounds;
        if (kind == ImageKind.FILLED && fillAmount < 1)
            ClipToFill(canvas, bounds);

        using var paint = new SKPaint { IsAntialias = true, ColorF = ClampedColor };
        using SKColorFilter? filter = ImageEffects.Colors(sprite is null ? null : ClampedColor, greyness);
        bool hasEffect = dissolve > 0 || shine is > 0 and < 1;
        if (hasEffect)
            canvas.SaveLayer(bounds, null);

        if (sprite is null)
        {
            canvas.DrawRect(bounds, paint);
        }
        else if (sprite.Drawn is not null)
        {
            paint.ColorFilter = filter;
            paint.ColorF = new SKColorF(0, 0, 0, ClampedColor.Alpha);
            DrawSprite(canvas, sprite, bounds, paint);
        }

        if (shine is > 0 and < 1)
            ImageEffects.DrawShine(canvas, bounds, shine);
        if (dissolve > 0)
            ImageEffects.CutAway(canvas, bounds, dissolve);
        if (hasEffect)
            canvas.Restore();
    }

    protected virtual void DrawSprite(SKCanvas canvas, Sprite drawn, SKRect bounds, SKPaint paint)
    {
        if (kind == ImageKind.SLICED && drawn.Border != default)
            ImageEffects.DrawSliced(canvas, drawn, bounds, tileScale, SAMPLING, paint);
        else if (kind == ImageKind.TILED)
            ImageEffects.DrawTiled(canvas, drawn, bounds, tileScale, SAMPLING, paint);
        else
            canvas.DrawImage(drawn.Image, drawn.Source, bounds, SAMPLING, paint);
    }

    private void ClipToFill(SKCanvas canvas, SKRect bounds)
    {
        if (fillFrom == FillFrom.CLOCKWISE)
        {
            float reach = bounds.Width + bounds.Height;
            using var builder = new SKPathBuilder();
            builder.MoveTo(bounds.MidX, bounds.MidY);
            builder.ArcTo(SKRect.Create(bounds.MidX - reach, bounds.MidY - reach, 2 * reach, 2 * reach), -90, 360 * fillAmount, false);
            builder.Close();
            using SKPath path = builder.Detach();
            canvas.ClipPath(path, SKClipOperation.Intersect, true);
            return;
        }

        float width = bounds.Width * fillAmount, height = bounds.Height * fillAmount;
        canvas.ClipRect(fillFrom switch
        {
            FillFrom.RIGHT => new SKRect(bounds.Right - width, bounds.Top, bounds.Right, bounds.Bottom),
            FillFrom.TOP => new SKRect(bounds.Left, bounds.Top, bounds.Right, bounds.Top + height),
            FillFrom.BOTTOM => new SKRect(bounds.Left, bounds.Bottom - height, bounds.Right, bounds.Bottom),
            _ => new SKRect(bounds.Left, bounds.Top, bounds.Left + width, bounds.Bottom),
        });
    }
}
