namespace EmberAndOath.Client;

public static class CountryExtensions
{
    extension(Country country)
    {
        /// <summary>The country's name in the player's language. Empty for NONE and UNSUPPORTED.</summary>
        public string GetName() => country switch
        {
            Country.NONE or Country.UNSUPPORTED => "",
            Country.INTERNATIONAL => Localization.LocalizeKey(LocKey.INTERNATIONAL),
            // Their full names are too long for most screens.
            Country.HK or Country.PS => Localization.GetCountryName($"{country}-alt-short"),
            _ => Localization.GetCountryName(country.ToString()),
        };

        public Sprite? GetSprite() =>
            Artwork.Find(ResourcesController.UI_ASSETS, ResourcesController.FLAG_SPRITES, country.ToString().ToLowerInvariant());
    }
}
