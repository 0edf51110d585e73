/*
 * Keeps NONE, the unset value, apart from UNSUPPORTED, which LenientEnumConverter gives for an
 * unknown language.
 */
namespace EmberAndOath.Rules;

/// <summary>Language a clan declares.</summary>
public enum ClanLanguage
{
    NONE = 0,
    UNSUPPORTED = 1,
    EN = 2,
    ES = 3,
    FR = 4,
    IT = 5,
    DE = 6,
    AR = 7,
    PT = 8,
    RU = 9,
    TR = 10,
    FA = 11,
    KO = 12,
    ID = 13,
}
