/*
 * Applies a player's choices of avatar, country, frame, colours, skin and emotes. Each handler
 * first checks the request with Require against what the user owns or already wears, and then
 * writes to the account or to the emote record. The checks stand before the first write, so an
 * unowned frame cannot leave a half-changed look with only the avatar replaced.
 */
namespace EmberAndOath.Server;

/// <summary>Changes how a player looks, to something that the player owns. The client changes its own record.</summary>
public sealed class Looks : Area
{
    private const int FREE_EMOTES = 5, VIP_EMOTES = 8;

    [Handles("CHANGE_AVATAR")]
    private static void ChangeAvatar(User user, AvatarType avatarType, Country country, FrameType frameType)
    {
        AccountInfo account = user.Account;
        // The range depends on the order of the FrameType members: a frame declared between these
        // two counts as a VIP frame, and one declared outside them must be owned.
        bool isVipFrame = frameType is >= FrameType.VOIDHELM and <= FrameType.OLD_GOLD;
        Require(avatarType == account.avatarType || user.Economy.ownedAvatars.Contains(avatarType));
        // The frame already worn passes first, so a user whose VIP has ended can still change
        // avatar or country while wearing a VIP frame.
        Require(frameType == account.frameType || frameType == FrameType.DEFAULT
            || (isVipFrame ? user.IsVip : user.Economy.ownedFrames.Contains(frameType)));
        account.avatarType = avatarType;
        account.displayCountry = country;
        account.frameType = frameType;
    }

    [Handles("CHANGE_COLOR")]
    private static void ChangeColor(User user, ColorType colorType, bool primary)
    {
        Require(user.Economy.ownedColors.Contains(colorType));
        if (primary)
            user.Account.colorType = colorType;
        else
            user.Account.secondaryColorType = colorType;
    }

    [Handles("CHANGE_SKIN")]
    private static void ChangeSkin(User user, SkinType skinType, string? skinTypeVariant = null)
    {
        Require(skinType == SkinType.DEFAULT || user.Economy.ownedSkins.Contains(skinType));
        user.Account.skinType = skinType;
        // A request without a variant keeps the stored one.
        user.Account.skinTypeVariant = skinTypeVariant ?? user.Account.skinTypeVariant;
    }

    /// <summary>A user whose VIP subscription has ended may keep the longer deck, but not add to it.</summary>
    [Handles("CHANGE_EMOTE_DECK")]
    private static void ChangeEmoteDeck(User user, List<EmoteType> emoteDeck)
    {
        UserEmote emotes = user.info.userEmote;
        // The longer of the allowance and the present deck is the limit: with 7 emotes and no VIP,
        // 7 pass and 8 do not. Once such a user saves 6, the limit falls to 6. Duplicates count
        // here, since they are dropped only afterwards.
        Require(emoteDeck.Count <= Math.Max(user.IsVip ? VIP_EMOTES : FREE_EMOTES, emotes.emoteDeck.Count));
        emotes.emoteDeck = [.. emoteDeck.Distinct()];
    }
}
