using static EmberAndOath.Rules.PlayerActionType;

namespace EmberAndOath.Client;

/// <summary>What is heard when a card is played. Whatever flies sounds like the planes of its player's skin.</summary>
public static class CardSounds
{
    private static readonly string[] SHOT_DOWN = ["FLAK_HIT"];

    internal static readonly Dictionary<PlayerActionType, string[]> EFFECTS = new()
    {
        [AIR_RAID_ACTION] = ["BOMB_EXPLOSION"],
        [AIR_TRANSPORT_ACTION] = [nameof(SFX.MOVE_TROOP)],
        [ARTILLERY_ACTION] = ["ARTILLERY"],
        [ARTILLERY_ATTACK_ACTION] = ["ARTILLERY_SHOT"],
        [BLITZKRIEG_ACTION] = ["BLITZ"],
        [BLOCKADE_ACTION] = ["BLOCKADE"],
        [BUNKER_ACTION] = ["BUNKER"],
        [CHEMICAL_WARFARE_ACTION] = ["CHEMICAL_WARFARE"],
        [COMMS_HACK_ACTION] = ["COMMS_HACK"],
        [FORCED_ALLIANCE_ACTION] = ["FORCED_ALLIANCE"],
        [GIFT_NATION_ACTION] = [nameof(SFX.MOVE_TROOP)],
        [INSURGENCE_ACTION] = ["INSURGENCE"],
        [KAMIKAZE_ACTION] = ["KAMIKAZE"],
        [KILL_THE_GENERAL_ACTION] = ["SHOOT", "BLOOD"],
        [MEDIC_ACTION] = ["MEDIC"],
        [MILITIA_SUPPORT_ACTION] = ["MILITIA_SUPPORT"],
        [MINEFIELD_ACTION] = ["MINEFIELD_DEPLOY"],
        [MORALE_BOOST_ACTION] = ["MORALE_BOOST"],
        [NUCLEAR_ACTION] = ["SIREN", "EXPLOSION"],
        [PARATROOPERS_ACTION] = ["PARACHUTE"],
        [POWERPLANT_ACTION] = ["POWERPLANT"],
        [REINFORCEMENTS_ACTION] = [nameof(SFX.PLACE_TROOP)],
        [ROCKETS_ACTION] = ["ROCKETS"],
        [ROCKET_ATTACK_ACTION] = ["EXPLOSION_2"],
        [SABOTAGE_ACTION] = ["DAMAGE"],
        [SKELETON_ARMY_ACTION] = ["UNDEAD"],
        [STEAL_CARD_ACTION] = ["STEAL_CARD"],
        [WAR_PRODUCTION_ACTION] = ["WAR_PRODUCTION"],
    };

    /// <summary>Plays what an action has done.</summary>
    public static void Play(PlayerAction action, SkinType skin)
    {
        SoundController sounds = SoundController.Instance;
        if (action.Type is AIR_RAID_ACTION or AIR_TRANSPORT_ACTION or PARATROOPERS_ACTION)
            sounds.PlayClip(skin.GetPlaneSound());
        foreach (string effect in IsShotDown(action) ? SHOT_DOWN : EFFECTS.GetValueOrDefault(action.Type, []))
            sounds.PlayClip(SoundClip.Effect($"Sounds/{effect}.ogg"));
    }

    private static bool IsShotDown(PlayerAction action) => action
        is AirRaidAction { FailReason: FailReason.FLAK_TOWER }
        or ChemicalWarfareAction { Failed: true } or NuclearAction { Failed: true } or ParatroopersAction { Failed: true };
}
