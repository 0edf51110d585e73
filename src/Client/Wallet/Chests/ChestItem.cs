using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>In the order in which they are shown.</summary>
public enum ChestItemKind { COINS, DIAMONDS, TOKENS, TOKEN_DOUBLERS, TROPHIES, NEW_CARD, AVATAR, COLOR, SKIN, BATTLE_PASS }

/// <summary>
/// An item from a chest that is shown by itself. Maps, frames, experience, and items that only a newer version knows are granted without
/// being shown.
/// </summary>
public sealed record ChestItem(ChestItemKind Kind, RewardInfo Reward)
{
    /// <summary>0 for items that have no number.</summary>
    public int Amount => Kind switch
    {
        ChestItemKind.COINS => Reward.softReward,
        ChestItemKind.DIAMONDS => Reward.hardReward,
        ChestItemKind.TOKENS => Reward.battleTokens,
        ChestItemKind.TOKEN_DOUBLERS => Reward.tokenBoostAmount,
        ChestItemKind.TROPHIES => Reward.points,
        _ => 0,
    };

    public LocKey Title => Kind switch
    {
        ChestItemKind.COINS => LocKey.COINS,
        ChestItemKind.DIAMONDS => LocKey.DIAMONDS,
        ChestItemKind.TOKENS => LocKey.BATTLE_TOKENS,
        ChestItemKind.TOKEN_DOUBLERS => LocKey.TOKEN_DOUBLERS,
        ChestItemKind.TROPHIES => LocKey.TROPHIES,
        ChestItemKind.NEW_CARD => LocKey.CHEST_NEW_CARD,
        ChestItemKind.AVATAR => LocKey.AVATAR,
        ChestItemKind.COLOR => LocKey.COLOR,
        ChestItemKind.SKIN => LocKey.SKIN,
        _ => LocKey.BATTLE_PASS,
    };

    public Accent Light => Kind switch
    {
        ChestItemKind.DIAMONDS => Palette.SKY,
        ChestItemKind.TOKENS or ChestItemKind.TOKEN_DOUBLERS => Palette.WAX,
        ChestItemKind.NEW_CARD => Reward.newCard.GetRarity().GetMetal(),
        ChestItemKind.AVATAR or ChestItemKind.COLOR or ChestItemKind.SKIN => Palette.VERDIGRIS,
        _ => Palette.EMBER,
    };

    /// <summary>The picture of a single coin, diamond, token or trophy. Null for other items.</summary>
    public string? Piece => Kind switch
    {
        ChestItemKind.COINS => "softcurrency",
        ChestItemKind.DIAMONDS => "hardcurrency",
        ChestItemKind.TOKENS or ChestItemKind.TOKEN_DOUBLERS => "token",
        ChestItemKind.TROPHIES => "trophy",
        _ => null,
    };

    public SFX CountingSound => Kind switch { ChestItemKind.COINS => SFX.COIN, ChestItemKind.DIAMONDS => SFX.DIAMOND, _ => SFX.POINT };

    private bool IsThere => Kind switch
    {
        ChestItemKind.NEW_CARD => Reward.newCard > CardType.UNSUPPORTED,
        ChestItemKind.AVATAR => Reward.avatarType > AvatarType.UNSUPPORTED,
        ChestItemKind.COLOR => Reward.colorType > ColorType.UNSUPPORTED,
        ChestItemKind.SKIN => Reward.skinType > SkinType.UNSUPPORTED,
        ChestItemKind.BATTLE_PASS => Reward.battlePassSeason > 0,
        _ => Amount > 0,
    };

    public static IEnumerable<ChestItem> AllIn(RewardInfo reward) =>
        Enum.GetValues<ChestItemKind>().Select(kind => new ChestItem(kind, reward)).Where(item => item.IsThere);

    /// <summary>How many the player has, including those from the chest.</summary>
    public int TotalOf(UserInfo user) => Kind switch
    {
        ChestItemKind.COINS => user.economyInfo.softCurrency.Value,
        ChestItemKind.DIAMONDS => user.economyInfo.hardCurrency.Value,
        ChestItemKind.TOKENS => user.economyInfo.battleChestTokens,
        ChestItemKind.TOKEN_DOUBLERS => user.economyInfo.tokenBoostAmount.Value,
        _ => user.statsInfo.points,
    };
}
