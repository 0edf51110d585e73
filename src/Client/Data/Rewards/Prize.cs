namespace EmberAndOath.Client;

/// <summary>A reward of an event or of the battle pass. Members that are 0 or NONE are not part of it.</summary>
public abstract class Prize
{
    public int softCurrency, hardCurrency, tokenBoostAmount;
    public ChestType chestType;
    public AvatarType avatarType;
    public ColorType colorType;
    public SkinType skinType;

    /// <summary>Picture and description of each part. The pictures are only loaded when they are needed.</summary>
    private protected IEnumerable<(Func<Sprite?> Picture, string Words)> GetParts(int trophies = 0)
    {
        if (softCurrency > 0)
            yield return (() => RewardPictures.Coins(hardCurrency), Count(softCurrency, LocKey.COINS));
        if (hardCurrency > 0)
            yield return (() => RewardPictures.Diamonds(hardCurrency), Count(hardCurrency, LocKey.DIAMONDS));
        if (tokenBoostAmount > 0)
            yield return (RewardPictures.TokenBoost, Count(tokenBoostAmount, LocKey.SHOP_TOKEN_DOUBLER));
        if (trophies > 0)
            yield return (RewardPictures.Trophy, Count(trophies, LocKey.TROPHIES));
        if (chestType != ChestType.NONE)
            yield return (() => chestType.GetSpriteClosed(), Count(1, chestType.GetNameKey()));
        if (avatarType != AvatarType.NONE)
            yield return (() => avatarType.GetIcon(), Count(1, LocKey.AVATAR));
        if (colorType != ColorType.NONE)
            yield return (() => colorType.GetSprite(), Count(1, LocKey.COLOR));
        if (skinType != SkinType.NONE)
            yield return (() => skinType.GetPreview(), Count(1, LocKey.SKIN));
    }

    // Names that are titles in the singular have a second text, with plural forms, to stand after a number.
    private static string Count(int amount, LocKey name) =>
        Formats.Write($"{amount} {Localization.Fill(Enum.TryParse($"{name}_COUNTED", out LocKey counted) ? counted : name, amount)}");
}
