namespace EmberAndOath.Client;

/// <summary>One kind of look: which of them the player may choose from, and which must be bought first.</summary>
public sealed class Wardrobe<TLook> where TLook : struct, Enum
{
    public required Func<TLook, bool> IsListed { private get; init; }
    public required Func<TLook, bool> IsSold { private get; init; }

    /// <summary>It is shown although it is neither owned nor on offer, because there is another way to it.</summary>
    public Func<TLook, bool> IsWon { private get; init; } = _ => false;

    public required Func<TLook, VirtualCurrencyProductType> ProductOf { get; init; }
    public required Func<UserInfo, List<TLook>> Owned { private get; init; }
    public required Func<ShopCosmeticOffers, List<ShopCosmeticOffer>> Offers { private get; init; }

    private static UserInfo User => InformationController.Instance.UserInfo;

    public List<TLook> GetSelectable() =>
        [.. Enum.GetValues<TLook>().Where(look => IsListed(look) && (!IsLocked(look) || IsWon(look) || IsOnOffer(look)))];

    public bool IsLocked(TLook look) => IsSold(look) && !Owned(User).Contains(look);

    /// <summary>What must be bought before it can be chosen; none when it is free to take.</summary>
    public VirtualCurrencyProduct? GetPrice(TLook look, bool selectOnly = false) => selectOnly || !IsLocked(look)
        ? null
        : InformationController.Instance.GameData.virtualCurrencyProductsMap.GetValueOrDefault(ProductOf(look));

    private bool IsOnOffer(TLook look) =>
        User.userOffer?.cosmeticOffers is { } offers && Offers(offers).Exists(offer => offer.virtualCurrencyProductType == ProductOf(look));
}
