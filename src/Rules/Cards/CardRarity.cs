/*
 * Rarity classes that the catalog in CardTypeExtensions assigns to cards.
 */
namespace EmberAndOath.Rules;

public enum CardRarity
{
    COMMON = 0,
    SPECIAL = 1,
    LEGENDARY = 2,
}
