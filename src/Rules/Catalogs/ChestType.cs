/*
 * Names the kinds of chest. An unknown name in JSON becomes UNSUPPORTED, while NONE is the unset
 * value.
 */
namespace EmberAndOath.Rules;

public enum ChestType
{
    NONE = 0,
    UNSUPPORTED = 1,
    FREE = 2,
    VIP = 3,
    SHOP = 4,
    SHOP_GUARANTEED_NEW_CARD = 5,
    OLD_USER = 6,
    BATTLE_SILVER = 7,
    BATTLE_GOLD = 8,
    BATTLE_PLATINUM = 9,
    GIFT = 10,
    CARDS = 11,
    PROMO_CODE = 12,
}
