namespace EmberAndOath.Rules;

/// <summary>A bunker on a territory. It absorbs losses of the defenders until its health is used up.</summary>
public sealed class Bunker
{
    public int health;
    public int level;
}
