/*
 * Finds an avatar's icon and shop product by building their names from the enum member's name.
 */
namespace EmberAndOath.Client;

public static class AvatarTypeExtensions
{
    extension(AvatarType type)
    {
        public Sprite? GetIcon() => Artwork.Find(ResourcesController.AVATAR_ASSETS,
            type == AvatarType.RETRO ? ResourcesController.AVATAR_RETRO_SPRITES : ResourcesController.AVATAR_SPRITES, type.ToString());

        /// <summary>Everybody has the others from the start.</summary>
        public bool IsPurchasableWithVirtualCurrency() => type >= AvatarType.AVATAR_3;

        // AVATAR_0 to AVATAR_8 already carry the prefix, while RETRO is looked up as AVATAR_RETRO.
        public VirtualCurrencyProductType GetVirtualProductType() =>
            VirtualCurrencyTypeExtensions.Find(type is >= AvatarType.AVATAR_0 and <= AvatarType.AVATAR_8 ? $"{type}" : $"AVATAR_{type}");
    }
}
