using static EmberAndOath.Rules.VirtualCurrencyProductType;

namespace EmberAndOath.Client;

/// <summary>
/// Finds the item that belongs to a product for coins or diamonds. Each kind of item has a <c>GetVirtualProductType</c>, which
/// these methods reverse.
/// </summary>
public static class VirtualCurrencyTypeExtensions
{
    private static readonly ProductTable<AvatarType> AVATARS = new(avatar => avatar.GetVirtualProductType());
    private static readonly ProductTable<ColorType> COLORS = new(color => color.GetVirtualProductType());
    private static readonly ProductTable<FrameType> FRAMES = new(frame => frame.GetVirtualProductType());
    private static readonly ProductTable<MapType> MAPS = new(map => map.GetVirtualProductType());
    private static readonly ProductTable<SkinType> SKINS = new(skin => skin.GetVirtualProductType());
    private static readonly ProductTable<CoinPackType> COIN_PACKS = new(pack => pack.GetVirtualProductType());

    extension(VirtualCurrencyProductType type)
    {
        public bool IsAvatar() => AVATARS.Has(type);
        public bool IsColor() => COLORS.Has(type);
        public bool IsFrame() => FRAMES.Has(type);
        public bool IsMap() => MAPS.Has(type);
        public bool IsSkin() => SKINS.Has(type);
        public bool IsCoinPack() => COIN_PACKS.Has(type);

        // These throw for a product of another kind, so check with the matching method above first.

        public AvatarType GetAvatarType() => AVATARS.Find(type);
        public ColorType GetColorType() => COLORS.Find(type);
        public FrameType GetFrameType() => FRAMES.Find(type);
        public MapType GetMapType() => MAPS.Find(type);
        public SkinType GetSkinType() => SKINS.Find(type);
        public CoinPackType GetCoinPackType() => COIN_PACKS.Find(type);
    }

    /// <summary>Finds a product by its name. NONE means that the item isn't sold.</summary>
    internal static VirtualCurrencyProductType Find(string name) => Enum.TryParse(name, out VirtualCurrencyProductType type) ? type : NONE;

    /// <summary>All items of one kind by their products. Of the items that aren't sold, only the first is kept, under NONE.</summary>
    private sealed class ProductTable<TItem>(Func<TItem, VirtualCurrencyProductType> productOf) where TItem : struct, Enum
    {
        private readonly Dictionary<VirtualCurrencyProductType, TItem> items =
            Enum.GetValues<TItem>().GroupBy(productOf).ToDictionary(product => product.Key, product => product.First());

        public bool Has(VirtualCurrencyProductType product) => items.ContainsKey(product);

        public TItem Find(VirtualCurrencyProductType product) =>
            items.TryGetValue(product, out TItem item) ? item : throw new ArgumentException(null);
    }
}
