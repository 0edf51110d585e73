using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Shows a sprite lying in the plane of its object, one unit for each pixel unless it is given a size.</summary>
public sealed class SpriteRenderer : MeshRenderer
{
    private static readonly Material PICTURE = new(Looks.PICTURE);

    private readonly Mesh quad = new();
    private Sprite? sprite;
    private Vector2? size;
    private Vector2 pivot = new(0.5f);
    private bool isFlipped;

    public SpriteRenderer() : base(PICTURE) { }

    public SpriteRenderer(Sprite? sprite) : this() => Sprite = sprite;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (ReferenceEquals(sprite, value))
                return;

            sprite = value;
            Values.Texture = value?.Image;
            Rebuild();
        }
    }

    /// <summary>In units of its object.</summary>
    public Vector2 Size
    {
        get => size ?? (sprite is null ? Vector2.Zero : new Vector2(sprite.Width, sprite.Height));
        set
        {
            size = value;
            Rebuild();
        }
    }

    /// <summary>The point that lies on the object's own place, as a share from the sprite's bottom left.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            pivot = value;
            Rebuild();
        }
    }

    /// <summary>Mirrored from left to right.</summary>
    public bool IsFlipped
    {
        get => isFlipped;
        set
        {
            isFlipped = value;
            Rebuild();
        }
    }

    private void Rebuild()
    {
        if (sprite is null)
        {
            Mesh = null;
            return;
        }

        Vector2 drawn = Size, from = -pivot * drawn, to = from + drawn;
        float width = sprite.Image.Width, height = sprite.Image.Height;
        SKRect source = sprite.Source;
        (float left, float right) = isFlipped ? (source.Right, source.Left) : (source.Left, source.Right);
        quad.SetQuad(new SKRect(from.X, from.Y, to.X, to.Y),
            new SKRect(left / width, 1 - source.Bottom / height, right / width, 1 - source.Top / height));
        Mesh = quad;
    }
}
