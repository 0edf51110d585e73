namespace EmberAndOath.Rules;

/// <summary>What a strike of one level destroys: on its target, on each neighbour, and more on a lucky hit.</summary>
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

    /// <summary>Whether this strike can have rolled that damage. Nobody else may send another.</summary>
    public bool Allows(CardDamage? rolled) =>
        rolled is { damage: >= 0, indirectDamage: >= 0 }
        && rolled.damage <= baseDamage + criticalExtraDamage
        && rolled.indirectDamage <= indirectDamage;
}
