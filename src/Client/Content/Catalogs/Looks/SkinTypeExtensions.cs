/*
 * Answers what a skin is called, how its plane sounds and how it is sold. Names, sounds and the
 * plane shadow flag come from CATALOG, whereas the product is looked up by the skin's enum name
 * and purchasability follows from the enum's order. A new skin therefore needs an entry here as
 * well as a matching product name. VirtualCurrencyTypeExtensions calls GetVirtualProductType for
 * every SkinType value to build its reverse table, so that method must not throw for any of them.
 */
using static EmberAndOath.Rules.SkinType;

namespace EmberAndOath.Client;

/// <summary>The catalog of troop skins: what each is called, how its plane sounds, and as which product it is sold.</summary>
public static partial class SkinTypeExtensions
{
    /// <summary>
    /// An entry with only a name, such as that of TOYS, gets the common plane sound and no shadow.
    /// HasPlaneShadow makes GetPlaneShadow look for a sprite such as DINOSAURS_PlaneShadow.
    /// </summary>
    private sealed record Entry(LocKey Name, SFX PlaneSound = SFX.PLANE, bool HasPlaneShadow = false);

    private static readonly Dictionary<SkinType, Entry> CATALOG = new()
    {
        [DEFAULT] = new(LocKey.SKINS_DEFAULT),
        [GERMANS] = new(LocKey.SKINS_GERMANY),
        [AMERICANS] = new(LocKey.SKINS_USA),
        [ITALIAN] = new(LocKey.SKINS_ITALIAN),
        [SOVIET] = new(LocKey.SKINS_SOVIET),
        [UK] = new(LocKey.SKINS_UK),
        [JAPANESE] = new(LocKey.SKINS_JAPANESE),
        [ARAB] = new(LocKey.SKINS_ARAB),
        [FRENCH] = new(LocKey.SKINS_FRENCH),
        [IRAN] = new(LocKey.SKINS_IRAN),
        [BRAZIL] = new(LocKey.SKINS_BRAZIL),
        [CHRISTMAS] = new(LocKey.SKINS_CHRISTMAS, SFX.CHRISTMAS_SLEIGH),
        [EASTER] = new(LocKey.SKINS_EASTER, SFX.EASTER_PLANE),
        [TURKISH] = new(LocKey.SKINS_TURKISH),
        [DINOSAURS] = new(LocKey.SKINS_DINOSAURS, SFX.PTERODACTYL, HasPlaneShadow: true),
        [HALLOWEEN] = new(LocKey.SKINS_HALLOWEEN, SFX.HALLOWEEN_BAT, HasPlaneShadow: true),
        [RETRO] = new(LocKey.SKINS_RETRO, SFX.RETRO_HELICOPTER),
        [VOIDHELM] = new(LocKey.SKINS_VOIDHELM, SFX.VOIDHELM_SPACESHIP),
        [STEAMPUNK] = new(LocKey.SKINS_STEAMPUNK, SFX.STEAMPUNK_PLANE),
        [ROMAN] = new(LocKey.SKINS_ROMAN, SFX.ROMAN_CHARIOT, HasPlaneShadow: true),
        [MAFIA] = new(LocKey.SKINS_MAFIA, SFX.MAFIA_PLANE),
        [PIRATES] = new(LocKey.SKINS_PIRATES, SFX.PIRATES_PLANE),
        [ORCS] = new(LocKey.SKINS_ORCS, SFX.ORCS_PLANE, HasPlaneShadow: true),
        [HUMANS] = new(LocKey.SKINS_HUMANS, SFX.HUMANS_PLANE, HasPlaneShadow: true),
        [ALIENS] = new(LocKey.SKINS_ALIENS, SFX.ALIENS_PLANE, HasPlaneShadow: true),
        [TOYS] = new(LocKey.SKINS_TOYS),
        [US_ARMY] = new(LocKey.SKINS_US_ARMY),
        [COUNTRYBALL] = new(LocKey.SKINS_COUNTRYBALL),
        [FRENCH_IMPERIAL_ARMY] = new(LocKey.FRENCH_IMPERIAL_ARMY),
        [SAMURAI] = new(LocKey.SKINS_SAMURAI),
        [MEDIEVAL] = new(LocKey.SKINS_MEDIEVAL),
        [SAVANNA_ANIMALS] = new(LocKey.SKINS_SAVANNA_ANIMALS),
        [EGYPT] = new(LocKey.SKINS_EGYPT),
        [DUSTRAGE] = new(LocKey.SKINS_DUSTRAGE),
        [SWAT] = new(LocKey.SKINS_SWAT),
        [AZTECS] = new(LocKey.SKINS_AZTECS),
        [WINTER] = new(LocKey.SKINS_WINTER),
    };

    extension(SkinType skin)
    {
        // Throws for a skin without an entry, unlike the sound, which has a fallback.
        public LocKey GetName() =>
            CATALOG.TryGetValue(skin, out Entry? entry) ? entry.Name : throw new ArgumentOutOfRangeException("type", skin, null);

        // A missing entry gives null, which becomes the common plane sound.
        public SFX GetPlaneSound() => CATALOG.GetValueOrDefault(skin)?.PlaneSound ?? SFX.PLANE;

        // Depends on the numeric order of SkinType, not on whether a product exists.
        public bool IsPurchasableWithVirtualCurrency() => skin >= GERMANS;

        // GERMANS needs its own case because its product is called SKIN_GERMAN, without the final
        // S. Others follow the pattern, so ROMAN is looked up as SKIN_ROMAN, and a name without a
        // product gives NONE.
        public VirtualCurrencyProductType GetVirtualProductType() =>
            skin == GERMANS ? VirtualCurrencyProductType.SKIN_GERMAN : VirtualCurrencyTypeExtensions.Find($"SKIN_{skin}");

        public bool HasVariants() => skin.GetVariants() is not null;

        /// <summary>The names of the variants in the skin's atlas. Null for a skin without variants.</summary>
        public IReadOnlyList<string>? GetVariants() => skin == COUNTRYBALL ? CountryballVariants.variants : null;
    }
}
