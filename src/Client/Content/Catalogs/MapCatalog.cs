namespace EmberAndOath.Client;

/// <summary>What screens and the shop know of a built-in map, beside what the rules do.</summary>
public static class MapCatalog
{
    extension(MapType type)
    {
        /// <summary>A small picture of the map.</summary>
        public Sprite? GetSprite() => Artwork.Picture(type.ToString());

        public VirtualCurrencyProductType GetVirtualProductType() => VirtualCurrencyTypeExtensions.Find($"MAP_{type}");
    }
}
