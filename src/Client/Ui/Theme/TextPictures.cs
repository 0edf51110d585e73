using System.Runtime.CompilerServices;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Makes the pictures of <see cref="Artwork.Picture"/> available to the sprite tags in the texts of labels.</summary>
internal sealed class TextPictures : ITextSprites
{
    [ModuleInitializer]
    internal static void Install() => Label.Sprites = new TextPictures();

    public bool TryGet(string name, out SKImage image, out SKRect source)
    {
        Sprite? picture = Artwork.Picture(name);
        image = picture?.Image!;
        source = picture?.Source ?? default;
        return picture != null;
    }
}
