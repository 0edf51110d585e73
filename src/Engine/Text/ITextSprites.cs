using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Finds the pictures that stand inside texts. Asked at each drawing, so atlases may come and go.</summary>
public interface ITextSprites
{
    bool TryGet(string name, out SKImage image, out SKRect source);
}
