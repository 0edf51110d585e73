namespace EmberAndOath.Rules;

/// <summary>The random damage of a strike. It is sent with the action, so that every client applies the same damage.</summary>
public sealed class CardDamage
{
    public int damage;
    public int indirectDamage;
    public bool critical;
}
