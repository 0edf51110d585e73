/*
 * Builds the list of icons that NationViewController hands to its TerritoryView. Find goes through
 * the planned actions, where IconOf turns an action into one icon or none, then lets AddStanding
 * add what the state of the nation shows, and ends with the key. It keeps no state and changes
 * nothing, so the list is made anew for each update. Fog limits the planned icons and drops the
 * standing ones.
 */
using Icon = (EmberAndOath.Client.NationEventIconType Type, EmberAndOath.Rules.Player? Player);

namespace EmberAndOath.Client;

/// <summary>Finds the icons of a territory: first those of the local team's planned actions, then those of what is already there.</summary>
internal static class TerritoryEvents
{
    public static List<Icon> Find(Game game, Nation nation, ILocalPlayerActionHolder? plans)
    {
        bool isVisible = nation.IsVisible(null);
        var found = new List<Icon>();
        foreach (PlayerAction action in plans is null ? [] : Planned(plans))
        {
            // The icon carries the player from whom the action comes, who needn't own the
            // territory. Equal actions of several players give several icons, because nothing is
            // merged.
            if (IconOf(action, nation, isVisible) is { } type)
                found.Add((type, action.GetActionOrigin(game)));
        }

        // Must stay behind this check, or the icons would give away what stands on a territory in
        // fog.
        if (isVisible)
            AddStanding(found, game, nation);
        // Doesn't depend on fog. An entry with false is an item that the local player hasn't
        // collected yet; a territory without an entry has none.
        if (game.GetLocalPlayer() is { } player && player.MapItems.TryGetValue(nation.NationId, out bool isCollected) && !isCollected)
            found.Add((NationEventIconType.KEY, nation.Owner));
        return found;
    }

    /// <summary>
    /// The local player's actions come before those of the teammates, and the icons keep this
    /// order.
    /// </summary>
    private static IEnumerable<PlayerAction> Planned(ILocalPlayerActionHolder plans) =>
        plans.GetTurnActionsForLocalPlayer().Concat(plans.GetTurnActionsForTeammates().Values.SelectMany(actions => actions));

    private static void AddStanding(List<Icon> found, Game game, Nation nation)
    {
        Player? owner = nation.Owner;
        // This icon belongs to the player who killed the general, unlike the others here, which
        // belong to the owner.
        if (nation.GeneralKilledDuration > 0)
            found.Add((NationEventIconType.KILL_THE_GENERAL, game.GetPlayerWithId(nation.GeneralKilledByPlayerId)));
        if (nation.BlockadeDuration > 0)
            found.Add((NationEventIconType.BLOCKADE, owner));
        if (nation.ArtilleryAmmo > 0)
            found.Add((NationEventIconType.ARTILLERY, owner));
        // A minefield is only added from the point of view of the owner's team. Land without an
        // owner doesn't show one.
        if (nation.HasMinefield && owner != null && game.HasTeamPov(owner.TeamId))
            found.Add((NationEventIconType.MINEFIELD, owner));
        // Without an owner the comparison is false, so no icon is added.
        if (owner?.CommandCenterNationId == nation.NationId)
            found.Add((NationEventIconType.COMMAND_CENTER, owner));
        if (nation.Rockets != null)
            found.Add((NationEventIconType.ROCKETS, owner));
        if (nation.Bunker != null)
            found.Add((NationEventIconType.BUNKER, owner));
    }

    // On a territory in fog, only the first four are shown.
    private static NationEventIconType? IconOf(PlayerAction action, Nation nation, bool isVisible)
    {
        int id = nation.NationId;
        // The order of the cases is the rule for fog: the case that gives null for a hidden
        // territory ends the search, so a case moved above it would show in fog. Most cases
        // compare the territory, but a forced alliance and a sabotage aim at a player and so mark
        // each visible territory of that player.
        return action switch
        {
            SetCommandCenterAction own when own.nationId == id => NationEventIconType.COMMAND_CENTER,
            ParatroopersAction own when own.targetNationId == id => NationEventIconType.PARATROOPERS,
            CommsHackAction own when own.fromNationId == id => NationEventIconType.COMMS_HACK,
            SkeletonArmyAction own when own.nationIds.Contains(id) => NationEventIconType.SKELETON_ARMY,
            _ when !isVisible => null,
            AirRaidAction card when card.targetNationId == id => NationEventIconType.AIR_RAID,
            ForcedAllianceAction card when card.targetPlayerId == nation.OwnerId => NationEventIconType.FORCED_ALLIANCE,
            KillTheGeneralAction card when card.targetNationId == id => NationEventIconType.KILL_THE_GENERAL,
            NuclearAction card when card.targetNationId == id => NationEventIconType.NUCLEAR,
            SabotageAction card when card.targetPlayerId == nation.OwnerId => NationEventIconType.SABOTAGE,
            BlockadeAction card when card.targetNationId == id => NationEventIconType.BLOCKADE,
            ChemicalWarfareAction card when card.targetNationId == id => NationEventIconType.CHEMICAL_WARFARE,
            GiftNationAction card when card.targetNationId == id => NationEventIconType.GIFT_NATION,
            KamikazeAction card when card.toNationId == id => NationEventIconType.KAMIKAZE,
            ArtilleryAction card when card.targetNationId == id => NationEventIconType.ARTILLERY,
            MinefieldAction card when card.targetNationId == id => NationEventIconType.MINEFIELD,
            InsurgenceAction card when card.targetNationId == id => NationEventIconType.INSURGENCE,
            RocketsAction card when card.targetNationId == id => NationEventIconType.ROCKETS,
            RocketAttackAction card when card.targetId == id => NationEventIconType.ROCKET_ATTACK,
            BunkerAction card when card.targetNationId == id => NationEventIconType.BUNKER,
            _ => null,
        };
    }
}
