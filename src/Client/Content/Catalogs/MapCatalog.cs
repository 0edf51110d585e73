namespace EmberAndOath.Client;

/// <summary>The picture, name and product of a map. All else about built-in maps is in <see cref="MapTypeExtensions"/>.</summary>
public static class MapCatalog
{
    extension(MapType type)
    {
        /// <summary>A small picture of the map.</summary>
        public Sprite? GetSprite() => Artwork.Picture($"{(type.IsBuiltIn() ? type : MapType.CUSTOM)}");

        /// <summary>A map that only a newer version knows is just called "Map".</summary>
        public LocKey GetName() => type.IsBuiltIn() || type == MapType.CUSTOM ? type.GetMapInfo().localizationKey : LocKey.MAP;

        public VirtualCurrencyProductType GetVirtualProductType() => VirtualCurrencyTypeExtensions.Find($"MAP_{type}");
    }
}
