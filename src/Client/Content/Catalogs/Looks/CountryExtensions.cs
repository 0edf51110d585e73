namespace EmberAndOath.Client;

public static class CountryExtensions
{
    extension(Country country)
    {
        /// <summary>In the player's language; empty for who has none.</summary>
        public string GetName() => country switch
        {
            Country.NONE or Country.UNSUPPORTED => "",
            Country.INTERNATIONAL => Localization.LocalizeKey(LocKey.INTERNATIONAL),
            // Their full names would fill the screen.
            Country.HK or Country.PS => Localization.GetCountryName($"{country}-alt-short"),
            _ => Localization.GetCountryName(country.ToString()),
        };

        public Sprite? GetSprite() =>
            Artwork.Find(ResourcesController.UI_ASSETS, ResourcesController.FLAG_SPRITES, country.ToString().ToLowerInvariant());
    }
}
