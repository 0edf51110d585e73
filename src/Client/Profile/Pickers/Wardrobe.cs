/*
 * Supplies the rules by which the generic wardrobe decides what a picker lists, what is locked and
 * what it costs, one field for each kind of look. The fields hold only delegates, so nothing about
 * the player is read until a picker asks, and the owned list is then taken afresh from the user.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The kinds of looks among which the player chooses in a picker.</summary>
public static class Wardrobe
{
    /// <summary>
    /// Only skins set IsWon, so a locked battle pass skin stays listed even without an offer.
    /// </summary>
    public static readonly Wardrobe<SkinType> SKINS = new()
    {
        IsListed = skin => skin > SkinType.UNSUPPORTED,
        IsSold = skin => skin.IsPurchasableWithVirtualCurrency(),
        IsWon = skin => skin.IsBattlePassSkin(),
        ProductOf = skin => skin.GetVirtualProductType(),
        Owned = user => user.economyInfo.ownedSkins,
    };

    public static readonly Wardrobe<AvatarType> AVATARS = new()
    {
        IsListed = avatar => avatar > AvatarType.UNSUPPORTED,
        IsSold = avatar => avatar.IsPurchasableWithVirtualCurrency(),
        ProductOf = avatar => avatar.GetVirtualProductType(),
        Owned = user => user.economyInfo.ownedAvatars,
    };

    public static readonly Wardrobe<ColorType> COLORS = new()
    {
        IsListed = color => color is not (ColorType.NONE or ColorType.UNSUPPORTED or ColorType.NEUTRAL),
        IsSold = color => color.IsPurchasableWithVirtualCurrency(),
        ProductOf = color => color.GetVirtualProductType(),
        Owned = user => user.economyInfo.ownedColors,
    };

    public static readonly Wardrobe<EmoteType> EMOTES = new()
    {
        IsListed = emote => emote.IsIcon(),
        IsSold = emote => emote.IsPurchasableWithVirtualCurrency(),
        ProductOf = emote => emote.GetVirtualProductType(),
        Owned = user => user.userEmote.ownedEmotes,
    };
}
