namespace EmberAndOath.Client;

/// <summary>
/// Reports whether an action on a territory has also changed who owns its continent, or collected a key. Must be created before the action
/// is applied.
/// </summary>
internal sealed class Stakes(Game game, Nation target, Player? attacker)
{
    private readonly Player? defender = target.Owner;
    private readonly bool defenderOwnsContinent = target.Owner != null && target.Continent.IsOwnedBy(target.Owner);
    private readonly bool hasMapItem = HasItemToCollect(attacker, target);

    public void TellOfKey()
    {
        if (hasMapItem && !HasItemToCollect(attacker, target) && game.IsPlayerLocal(attacker))
            ToastViewController.Instance.Show(LocKey.KEY_COLLECTED);
    }

    /// <summary>To be called after the attacker has taken the territory.</summary>
    public void TellOfConquest()
    {
        if (attacker != null && target.Continent.IsOwnedBy(attacker))
            EventsManager.Instance.OnContinentConquered.Invoke(game, target.Continent, attacker);
        TellOfLostContinent();
    }

    public void TellOfLostContinent()
    {
        if (defenderOwnsContinent && !target.Continent.IsOwnedBy(defender))
            EventsManager.Instance.OnContinentLost.Invoke(game, target.Continent, defender!, attacker);
    }

    private static bool HasItemToCollect(Player? player, Nation nation) =>
        player != null && player.MapItems.TryGetValue(nation.NationId, out bool isCollected) && !isCollected;
}
