namespace EmberAndOath.Client;

/// <summary>What an icon of a territory stands for: something that is there, or something that is planned.</summary>
public enum NationEventIconType
{
    AIR_RAID = 0,
    FORCED_ALLIANCE = 1,
    KILL_THE_GENERAL = 2,
    MORALE = 3,
    NUCLEAR = 4,
    SABOTAGE = 5,
    BLOCKADE = 6,
    CHEMICAL_WARFARE = 7,
    GIFT_NATION = 8,
    KAMIKAZE = 9,
    ARTILLERY = 10,
    MINEFIELD = 11,
    INSURGENCE = 12,
    PARATROOPERS = 13,
    COMMS_HACK = 14,
    SKELETON_ARMY = 15,
    KEY = 16,
    COMMAND_CENTER = 17,
    ROCKETS = 18,
    ROCKET_ATTACK = 19,
    BUNKER = 20,
}
