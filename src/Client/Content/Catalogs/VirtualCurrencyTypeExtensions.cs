using static EmberAndOath.Rules.VirtualCurrencyProductType;

namespace EmberAndOath.Client;

/// <summary>What the products for coins and diamonds are. An item says under which product it is sold; here it goes the other way.</summary>
public static class VirtualCurrencyTypeExtensions
{
    private static readonly Shelf<AvatarType> AVATARS = new(avatar => avatar.GetVirtualProductType());
    private static readonly Shelf<ColorType> COLORS = new(color => color.GetVirtualProductType());
    private static readonly Shelf<FrameType> FRAMES = new(frame => frame.GetVirtualProductType());
    private static readonly Shelf<MapType> MAPS = new(map => map.GetVirtualProductType());
    private static readonly Shelf<SkinType> SKINS = new(skin => skin.GetVirtualProductType());
    private static readonly Shelf<CoinPackType> COIN_PACKS = new(pack => pack.GetVirtualProductType());

    extension(VirtualCurrencyProductType type)
    {
        public bool IsAvatar() => AVATARS.Has(type);
        public bool IsColor() => COLORS.Has(type);
        public bool IsFrame() => FRAMES.Has(type);
        public bool IsMap() => MAPS.Has(type);
        public bool IsSkin() => SKINS.Has(type);
        public bool IsCoinPack() => COIN_PACKS.Has(type);

        // Ask the matching question above first: these fail for everything else.

        public AvatarType GetAvatarType() => AVATARS.Find(type);
        public ColorType GetColorType() => COLORS.Find(type);
        public FrameType GetFrameType() => FRAMES.Find(type);
        public MapType GetMapType() => MAPS.Find(type);
        public SkinType GetSkinType() => SKINS.Find(type);
        public CoinPackType GetCoinPackType() => COIN_PACKS.Find(type);
    }

    /// <summary>By its name; what there is no product for isn't sold.</summary>
    internal static VirtualCurrencyProductType Find(string name) => Enum.TryParse(name, out VirtualCurrencyProductType type) ? type : NONE;

    /// <summary>All items of one kind by their products. Those that aren't sold share the first place, under none.</summary>
    private sealed class Shelf<TItem>(Func<TItem, VirtualCurrencyProductType> productOf) where TItem : struct, Enum
    {
        private readonly Dictionary<VirtualCurrencyProductType, TItem> items =
            Enum.GetValues<TItem>().GroupBy(productOf).ToDictionary(product => product.Key, product => product.First());

        public bool Has(VirtualCurrencyProductType product) => items.ContainsKey(product);

        public TItem Find(VirtualCurrencyProductType product) =>
            items.TryGetValue(product, out TItem item) ? item : throw new ArgumentException(null);
    }
}
