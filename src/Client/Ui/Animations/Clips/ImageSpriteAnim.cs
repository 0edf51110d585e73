/*
 * Shows the frames chosen by SpriteAnim on an Image instead.
 */
namespace EmberAndOath.Client;

public sealed class ImageSpriteAnim : SpriteAnim
{
    public Image? image;

    protected override void ApplySprite(Sprite? sprite) => image?.Sprite = sprite;
}
