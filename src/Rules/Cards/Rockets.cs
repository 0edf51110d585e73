namespace EmberAndOath.Rules;

/// <summary>A rocket launcher on a territory.</summary>
public sealed class Rockets
{
    public int ammo;
    public int level;
}
