using static EmberAndOath.Client.AvatarView;

namespace EmberAndOath.Client;

public static class AvatarTypeExtensions
{
    extension(AvatarType type)
    {
        public Sprite? GetIcon() => Artwork.Find(ResourcesController.AVATAR_ASSETS,
            type == AvatarType.RETRO ? ResourcesController.AVATAR_RETRO_SPRITES : ResourcesController.AVATAR_SPRITES, type.ToString());

        /// <summary>Whether the avatar is alive, and how it was made to move.</summary>
        public AnimationType GetAnimationType() => type switch
        {
            AvatarType.CHRISTMAS or AvatarType.ZOMBIE or AvatarType.EASTER => AnimationType.SPINE,
            AvatarType.RETRO => AnimationType.SPRITE,
            _ => AnimationType.NONE,
        };

        /// <summary>Everybody has the others from the start.</summary>
        public bool IsPurchasableWithVirtualCurrency() => type >= AvatarType.AVATAR_3;

        public VirtualCurrencyProductType GetVirtualProductType() =>
            VirtualCurrencyTypeExtensions.Find(type is >= AvatarType.AVATAR_0 and <= AvatarType.AVATAR_8 ? $"{type}" : $"AVATAR_{type}");
    }
}
