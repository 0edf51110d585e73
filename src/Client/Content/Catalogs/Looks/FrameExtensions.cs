namespace EmberAndOath.Client;

/// <summary>The frames around an avatar. HALLOWEEN is neither free nor sold, because it is a reward.</summary>
public static class FrameExtensions
{
    extension(FrameType type)
    {
        /// <summary>The sprite is 352 units high, and its opening for the avatar 228.</summary>
        public Sprite? GetSprite() => Artwork.Find(ResourcesController.FRAME_ASSETS, ResourcesController.FRAME_SPRITES, type.ToString());

        public bool IsFree() => type == FrameType.DEFAULT;

        public bool IsVip() => type is >= FrameType.VOIDHELM and <= FrameType.OLD_GOLD;

        public bool IsPurchasableWithVirtualCurrency() => type is >= FrameType.PIRATE and <= FrameType.GILDMARK;

        public VirtualCurrencyProductType GetVirtualProductType() => VirtualCurrencyTypeExtensions.Find($"FRAME_{type}");
    }
}
