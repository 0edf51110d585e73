using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>A card in a player's hand. Its level selects the entry in the card's tables.</summary>
public sealed partial class Card
{
    [JsonProperty("id")] public int Id;
    [JsonProperty("type")] public CardType Type;
    [JsonProperty("level")] public int Level;

    /// <summary>Rounds until the card can be played again.</summary>
    [JsonProperty("cooldown")] public int Cooldown;

    [JsonConstructor]
    private Card() { }

    public Card(int id, CardType type, int level)
    {
        Id = id;
        Type = type;
        Level = level;
        Cooldown = type.GetInitialCooldown();
    }

    /// <summary>The entry of a table for this card's level.</summary>
    public T Read<T>(IReadOnlyList<T> table) => table[Level - 1];

    /// <summary>
    /// Draws the random damage of a strike. Only the client that plans the strike does so, and sends the result to the others.
    /// </summary>
    public static CardDamage CalculateDamage(CardDamageStat stat)
    {
        bool critical = RulesHost.Random.NextFloat() <= stat.criticalChance;
        return new CardDamage
        {
            damage = stat.baseDamage + (critical ? stat.criticalExtraDamage : 0),
            indirectDamage = stat.indirectDamage,
            critical = critical,
        };
    }

    public static int CalculateAverageDamage(CardDamageStat stat) =>
        (int)MathF.Round(stat.criticalChance * stat.criticalExtraDamage + stat.baseDamage, MidpointRounding.ToEven);

    /// <summary>Whether a steal card of this level can steal that kind of card.</summary>
    public static bool CanSteal(CardType cardType, int level)
    {
        foreach ((int neededLevel, CardType[] types) in STEAL_CARDS_LEVEL)
        {
            if (types.Contains(cardType))
                return level >= neededLevel;
        }

        return level >= STEAL_CARDS_LEVEL.Count;
    }
}
