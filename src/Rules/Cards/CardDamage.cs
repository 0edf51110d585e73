namespace EmberAndOath.Rules;

/// <summary>A rolled damage. It travels inside the action, so that every client applies the same.</summary>
public sealed class CardDamage
{
    public int damage;
    public int indirectDamage;
    public bool critical;
}
