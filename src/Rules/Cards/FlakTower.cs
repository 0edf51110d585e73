namespace EmberAndOath.Rules;

/// <summary>The passive card with which a defender may stop strikes from the air.</summary>
internal static class FlakTower
{
    /// <summary>Whether the defender's flak tower stops a strike. If it does, its cooldown starts.</summary>
    /// <param name="draw">Gives a random number from 0 to 1. It is only called when there is a flak tower that is ready.</param>
    public static bool Stops(Player? defender, Func<float> draw)
    {
        if (defender?.GetCard(CardType.FLAK_TOWER) is not { Cooldown: 0 } tower || draw() >= tower.Read(Card.FLAK_TOWER_PERCENTAGE))
            return false;

        tower.Cooldown = tower.Type.GetCooldown(tower.Level);
        return true;
    }
}
