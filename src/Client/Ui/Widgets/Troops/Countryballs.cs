namespace EmberAndOath.Client;

/// <summary>The weapons of country balls, and the scales of both on the map, by the size of the troops.</summary>
internal static class Countryballs
{
    internal readonly record struct Arms(string Weapon, float BallScale, float WeaponScale);

    private static readonly Arms[] ARMS = [new("KNIFE", 1.2f, 1), new("GUN", 1.4f, 1), new("AK47", 1.8f, 1.5f), new("BAZOOKA", 2.2f, 1.5f)];

    /// <summary>Null for the plane.</summary>
    public static Arms? Find(int troopId) => troopId is >= 1 and <= 4 ? ARMS[troopId - 1] : null;
}
