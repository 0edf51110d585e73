using System.Runtime.CompilerServices;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Lets every label show the pictures of <see cref="Artwork.Picture"/> inside its text, by a sprite tag.</summary>
internal sealed class TextPictures : ITextSprites
{
    [ModuleInitializer]
    internal static void Install() => Label.Sprites = new TextPictures();

    public bool TryGet(string name, out SKImage image, out SKRect source)
    {
        Sprite? picture = Artwork.Picture(name);
        (image, source) = (picture?.Image!, picture?.Source ?? default);
        return picture != null;
    }
}
