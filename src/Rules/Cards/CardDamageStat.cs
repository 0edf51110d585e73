namespace EmberAndOath.Rules;

/// <summary>The damage of a strike at one level: to its target, to each neighbour, and the extra damage of a critical hit.</summary>
public sealed class CardDamageStat(int baseDamage, int indirectDamage, float criticalChance, int criticalExtraDamage)
{
    public readonly int baseDamage = baseDamage;
    public readonly int indirectDamage = indirectDamage;
    public readonly float criticalChance = criticalChance;
    public readonly int criticalExtraDamage = criticalExtraDamage;

    public CardDamageStat(int baseDamage) : this(baseDamage, 0, 0, 0) { }

    public CardDamageStat(int baseDamage, int indirectDamage) : this(baseDamage, indirectDamage, 0, 0) { }

    public CardDamageStat(int baseDamage, float criticalChance, int criticalExtraDamage)
        : this(baseDamage, 0, criticalChance, criticalExtraDamage) { }

    /// <summary>Whether such a strike can cause that damage. Anything else was sent by a manipulated client.</summary>
    public bool Allows(CardDamage? rolled) =>
        rolled is { damage: >= 0, indirectDamage: >= 0 }
        && rolled.damage <= baseDamage + criticalExtraDamage
        && rolled.indirectDamage <= indirectDamage;
}
