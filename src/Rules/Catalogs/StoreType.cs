/*
 * Names the stores. NONE is 6, so an unset value means GOOGLE_PLAY.
 */
namespace EmberAndOath.Rules;

public enum StoreType
{
    GOOGLE_PLAY = 0,
    ITUNES = 1,
    CAFE_BAZAAR = 2,
    STEAM = 3,
    XSOLLA = 4,
    OTHER = 5,
    NONE = 6,
}
