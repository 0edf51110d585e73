namespace EmberAndOath.Rules;

/// <summary>The card that waits in a defender's hand for whatever comes from the air.</summary>
internal static class FlakTower
{
    /// <summary>
    /// Whether a ready flak tower stops the aircraft; it then has to rest. The chance is only drawn when there is one.
    /// </summary>
    public static bool Stops(Player? defender, Func<float> draw)
    {
        if (defender?.GetCard(CardType.FLAK_TOWER) is not { Cooldown: 0 } tower || draw() >= tower.Read(Card.FLAK_TOWER_PERCENTAGE))
            return false;

        tower.Cooldown = tower.Type.GetCooldown(tower.Level);
        return true;
    }
}
