/*
 * Picks the matching skin, colour and avatar that the starter bundle holds for this player. A set
 * stored on the device wins; otherwise GetStarterBundleParams tries the player's country, then a
 * random past pass, then the usual set, and stores the result. The pop-up, the shop tile and
 * BundleOffers all ask here, so whichever comes first fixes the set for the others.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>The contents of the starter bundle. They are chosen once and stored on the device, so that the offer doesn't change.</summary>
public sealed record StarterBundleParams(SkinType skinType, ColorType colorType, AvatarType avatarType)
{
    /// <summary>
    /// This must stay above BY_COUNTRY: static fields are initialised in the order of the text, and
    /// a row there would otherwise copy null.
    /// </summary>
    private static readonly StarterBundleParams USUAL = new(SkinType.SOVIET, ColorType.SOVIET, AvatarType.BEAR);

    /// <summary>
    /// The first matching row wins, so a country code belongs in one row only. Codes are separated
    /// by single spaces.
    /// </summary>
    private static readonly (string Countries, StarterBundleParams Set)[] BY_COUNTRY =
    [
        ("US IL", new(SkinType.AMERICANS, ColorType.USA, AvatarType.EAGLE)),
        ("IT", new(SkinType.ITALIAN, ColorType.ITALY, AvatarType.ROMAN_SWORD)),
        ("RU", USUAL),
        ("GB AU CA NZ", new(SkinType.UK, ColorType.UK, AvatarType.BULLDOG)),
        ("JP", new(SkinType.JAPANESE, ColorType.JAPAN, AvatarType.ONI)),
        ("AF BH DZ EG IR IQ JO KW LB LY MA OM PK PS QA SY TN AE YE", new(SkinType.ARAB, ColorType.DESERT, AvatarType.SCORPION)),
        ("DE AT", new(SkinType.GERMANS, ColorType.DARK_CAMO, AvatarType.CHEERS)),
        ("FR", new(SkinType.FRENCH, ColorType.SPECIAL_5, AvatarType.ROOSTER)),
        ("BR", new(SkinType.BRAZIL, ColorType.BRAZIL, AvatarType.SNAKE)),
        ("TR", new(SkinType.TURKISH, ColorType.TURKEY, AvatarType.CRESCENT_MOON)),
    ];

    private static readonly StarterBundleParams[] OF_PAST_PASSES =
    [
        new(SkinType.DINOSAURS, ColorType.JURASSIC, AvatarType.DINO_EYE),
        new(SkinType.RETRO, ColorType.RETRO, AvatarType.RETRO),
        new(SkinType.VOIDHELM, ColorType.VOIDHELM, AvatarType.VOIDHELM),
        new(SkinType.STEAMPUNK, ColorType.STEAMPUNK, AvatarType.STEAMPUNK),
        new(SkinType.ROMAN, ColorType.ROMAN, AvatarType.ROMAN),
        new(SkinType.MAFIA, ColorType.MAFIA, AvatarType.MAFIA),
        new(SkinType.PIRATES, ColorType.PIRATES, AvatarType.PIRATE),
        new(SkinType.ORCS, ColorType.ORCS, AvatarType.ORC),
        new(SkinType.HUMANS, ColorType.HUMANS, AvatarType.WOLF),
    ];

    private static UserInfo User => InformationController.Instance.UserInfo;

    public static StarterBundleParams GetStarterBundleParams()
    {
        if (ReadStored() is { } stored)
            return stored;

        // Whole codes are compared, so "CA" finds the row "GB AU CA NZ". A code in no row, such as
        // "ES", yields a default tuple whose Set is null, and the search goes on with the past
        // passes.
        StarterBundleParams set = BY_COUNTRY.FirstOrDefault(row => row.Countries.Split(' ').Contains(User.accountInfo.countryCode)).Set
            ?? GetPastBattlePassBundle() ?? USUAL;
        PersistentData.SetObject(Variables.STARTER_BUNDLE_PARAMS, set);
        PersistentData.Save();
        return set;
    }

    /// <summary>A random set from a past battle pass of which the player owns nothing, or null.</summary>
    public static StarterBundleParams? GetPastBattlePassBundle() =>
        Array.FindAll(OF_PAST_PASSES, set => set.OwnedIn(User.economyInfo) == default) is { Length: > 0 } left
            ? left[Chance.ForLooks.Next(left.Length)]
            : null;

    /// <summary>
    /// GetPastBattlePassBundle compares this with default, which is (false, false, false), so one
    /// owned item is enough to rule a set out.
    /// </summary>
    public (bool Skin, bool Color, bool Avatar) OwnedIn(EconomyInfo economy) =>
        (economy.ownedSkins.Contains(skinType), economy.ownedColors.Contains(colorType), economy.ownedAvatars.Contains(avatarType));

    private static StarterBundleParams? ReadStored()
    {
        try
        {
            // A missing set fails the pattern, and so does one with any value at or below
            // UNSUPPORTED. The caller then picks a new set and overwrites the old.
            return PersistentData.GetObject<StarterBundleParams>(Variables.STARTER_BUNDLE_PARAMS, null)
                is { skinType: > SkinType.UNSUPPORTED, colorType: > ColorType.UNSUPPORTED, avatarType: > AvatarType.UNSUPPORTED } set
                    ? set : null;
        }
        catch (JsonException error)
        {
            // Text that isn't valid JSON counts as nothing stored; other exceptions pass through.
            Log.Error("The starter bundle's looks can't be read", error);
            return null;
        }
    }
}
