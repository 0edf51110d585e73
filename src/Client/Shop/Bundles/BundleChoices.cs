namespace EmberAndOath.Client;

/// <summary>What a bundle lets the player choose from: the looks that the shop offers now, and all cards, except those owned.</summary>
internal static class BundleChoices
{
    private static UserInfo User => InformationController.Instance.UserInfo;

    private static ShopCosmeticOffers Offers => User.userOffer.cosmeticOffers ?? new ShopCosmeticOffers();

    public static List<SkinType> Skins() => Lacking(User.economyInfo.ownedSkins,
        skin => skin.IsPurchasableWithVirtualCurrency() && Holds(Offers.skinOffers, skin.GetVirtualProductType()));

    public static List<ColorType> Colors() => Lacking(User.economyInfo.ownedColors,
        color => color.IsPurchasableWithVirtualCurrency() && Holds(Offers.colorOffers, color.GetVirtualProductType()));

    public static List<AvatarType> Avatars() => Lacking(User.economyInfo.ownedAvatars,
        avatar => avatar.IsPurchasableWithVirtualCurrency() && Holds(Offers.avatarOffers, avatar.GetVirtualProductType()));

    public static List<CardType> Cards() => Lacking(User.newDeckInfo.cards.Keys, card => card.IsSelectable());

    /// <summary>
    /// Removes from an open bundle's choices what the player owns by now. They stay the same otherwise, because the shop's offers may change
    /// while he pays. Returns the chosen one if it is left, otherwise the first choice, or NONE if there are no choices.
    /// </summary>
    public static T Keep<T>(T chosen, List<T> choices, IEnumerable<T> owned) where T : struct, Enum
    {
        choices.RemoveAll(owned.Contains);
        return choices.Contains(chosen) ? chosen : choices.FirstOrDefault();
    }

    /// <summary>Like <see cref="Keep"/>, but the nuclear bomb is preferred to the first choice, because most players want it.</summary>
    public static CardType KeepCard(CardType chosen, List<CardType> cards)
    {
        CardType kept = Keep(chosen, cards, User.newDeckInfo.cards.Keys);
        return kept != chosen && cards.Contains(CardType.NUCLEAR_BOMB) ? CardType.NUCLEAR_BOMB : kept;
    }

    private static List<T> Lacking<T>(IEnumerable<T> owned, Func<T, bool> canBeHad) where T : struct, Enum =>
        [.. Enum.GetValues<T>().Where(canBeHad).Except(owned)];

    private static bool Holds(List<ShopCosmeticOffer> offers, VirtualCurrencyProductType product) =>
        offers.Exists(offer => offer.virtualCurrencyProductType == product);
}
