namespace EmberAndOath.Client;

/// <summary>What screens and the shop know of a built-in map, beside what the rules do.</summary>
public static class MapCatalog
{
    extension(MapType type)
    {
        /// <summary>A small picture of the map.</summary>
        public Sprite? GetSprite() => Artwork.Picture($"{(type.IsBuiltIn() ? type : MapType.CUSTOM)}");

        /// <summary>One that only a newer version knows is just a map.</summary>
        public LocKey GetName() => type.IsBuiltIn() || type == MapType.CUSTOM ? type.GetMapInfo().localizationKey : LocKey.MAP;

        public VirtualCurrencyProductType GetVirtualProductType() => VirtualCurrencyTypeExtensions.Find($"MAP_{type}");
    }
}
