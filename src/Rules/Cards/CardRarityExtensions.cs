/*
 * Translates a rarity into the key of its display text.
 */
namespace EmberAndOath.Rules;

public static class CardRarityExtensions
{
    /// <summary>
    /// A new rarity needs its own arm, as other values throw.
    /// </summary>
    public static LocKey GetLocKey(this CardRarity type) => type switch
    {
        CardRarity.COMMON => LocKey.CARD_STATS_RARITY_COMMON,
        CardRarity.SPECIAL => LocKey.CARD_STATS_RARITY_SPECIAL,
        CardRarity.LEGENDARY => LocKey.CARD_STATS_RARITY_LEGENDARY,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
