namespace EmberAndOath.Client;

/// <summary>The looks of one kind, such as skins: which of them a picker shows, and which the player has to buy first.</summary>
public sealed class Wardrobe<TLook> where TLook : struct, Enum
{
    public required Func<TLook, bool> IsListed { private get; init; }
    public required Func<TLook, bool> IsSold { private get; init; }

    /// <summary>Whether the player can win it. Such a look is shown even if it is neither owned nor for sale.</summary>
    public Func<TLook, bool> IsWon { private get; init; } = _ => false;

    public required Func<TLook, VirtualCurrencyProductType> ProductOf { get; init; }
    public required Func<UserInfo, List<TLook>> Owned { private get; init; }

    private static UserInfo User => InformationController.Instance.UserInfo;

    public List<TLook> GetSelectable() =>
        [.. Enum.GetValues<TLook>().Where(look => IsListed(look) && (!IsLocked(look) || IsWon(look) || FindOffer(look) is not null))];

    public bool IsLocked(TLook look) => IsSold(look) && !Owned(User).Contains(look);

    /// <summary>What the player has to pay before he can choose the look. Nothing if he can choose it now.</summary>
    public Price GetPrice(TLook look, bool selectOnly = false) =>
        selectOnly || !IsLocked(look) ? default
        : FindOffer(look) is { } offer ? Price.Of(offer)
        : Price.Of(ProductOf(look));

    private ShopCosmeticOffer? FindOffer(TLook look) => User.userOffer?.cosmeticOffers?.Find(ProductOf(look));
}
