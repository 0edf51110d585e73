namespace EmberAndOath.Client;

/// <summary>The frames around an avatar. The pumpkins of Halloween are neither free nor for sale: they are won.</summary>
public static class FrameExtensions
{
    extension(FrameType type)
    {
        /// <summary>A frame stands around the hexagon that fills 228 of its 320 units of height.</summary>
        public Sprite? GetSprite() => Artwork.Find(ResourcesController.FRAME_ASSETS, ResourcesController.FRAME_SPRITES, type.ToString());

        public bool IsFree() => type == FrameType.DEFAULT;

        public bool IsVip() => type is >= FrameType.VOIDHELM and <= FrameType.OLD_GOLD;

        public bool IsPurchasableWithVirtualCurrency() => type is >= FrameType.PIRATE and <= FrameType.GILDMARK;

        public VirtualCurrencyProductType GetVirtualProductType() => VirtualCurrencyTypeExtensions.Find($"FRAME_{type}");
    }
}
