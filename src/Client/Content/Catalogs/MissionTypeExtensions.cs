/*
 * Gives each mission its title, its goal and the key for its stored progress. The title and the
 * key are built from the enum member's name, so renaming a member makes the title ERROR unless
 * LocKey has the new name too, and progress stored under the old key is no longer found. The goal
 * comes from GOALS.
 */
using static EmberAndOath.Rules.MissionType;

namespace EmberAndOath.Client;

/// <summary>The missions of a day.</summary>
public static class MissionTypeExtensions
{
    /// <summary>The number of matches, troops or uses that completes a mission. It is 1 for those that aren't listed.</summary>
    private static readonly Dictionary<MissionType, int> GOALS = new()
    {
        [PLAY_4_FFA] = 4,
        [WIN_4_FFA] = 4,
        [PLAY_4_2V2] = 4,
        [WIN_4_2V2] = 4,
        [KILL_WITH_AIR_RAID] = 15,
        [KILL_WITH_NUCLEAR_BOMB] = 30,
        [KILL_WITH_ATTACK_BONUS] = 50,
        [GET_TROOPS_WITH_ATTACK_BONUS] = 30,
        [GET_TROOPS_WITH_REINFORCEMENTS] = 40,
        [DEFEND_WITH_DEFENSE_BONUS] = 5,
        [CANCEL_ATTACKS_WITH_FORCED_ALLIANCE] = 5,
        [CANCEL_ATTACKS_WITH_KILL_THE_GENERAL] = 5,
        [SABOTAGE_PLAYERS] = 5,
        [MOVE_TROOPS_WITH_AIR_TRANSPORT] = 40,
        [DEFEND_WITH_BLOCKADE] = 5,
        [USE_WAR_PRODUCTION] = 5,
        [KILL_WITH_CHEMICAL_WARFARE] = 40,
        [TRANSFER_TERRITORIES] = 10,
        [DESTROY_WITH_FLAK_TOWER] = 3,
        [KILL_WITH_KAMIKAZE] = 30,
        [GET_ENERGY_WITH_POWERPLANT] = 100,
        [TRIGGER_MINEFIELD] = 5,
        [CONQUER_WITH_PARATROOPERS] = 5,
        [GET_ATTACKS_WITH_BLITZKRIEG] = 15,
        [REVIVE_TROOPS_WITH_MEDIC] = 40,
        [KILL_WITH_ARTILLERY] = 40,
        [MOVE_TROOPS_WITH_COMMS_HACK] = 20,
        [TRANSFORM_WITH_INSURGENCE] = 15,
        [REVIVE_TROOPS_WITH_SKELETON_ARMY] = 40,
        [KILL_WITH_ROCKETS] = 40,
    };

    extension(MissionType type)
    {
        // PLAY_4_FFA becomes MISSION_TITLE_PLAY_4_FFA, for example. A mission without such a key
        // shows the ERROR text instead of throwing.
        public string GetTitle() => Localization.LocalizeKey(Enum.TryParse($"MISSION_TITLE_{type}", out LocKey title) ? title : LocKey.ERROR);

        // The 4 in a name such as WIN_4_FFA isn't read, so the table must be changed along with
        // it.
        public int GetMissionGoal() => GOALS.GetValueOrDefault(type, 1);

        /// <summary>The key under which this device stores the progress.</summary>
        public string GetPersistentDataKey() => $"mission_{type}".ToLowerInvariant();
    }
}
