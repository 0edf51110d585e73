namespace EmberAndOath.Client;

/// <summary>The background music; each track is a file of its name in assets/Music.</summary>
public enum BGS
{
    BG_NOTHING = 0,
    BG_MENU = 1,
    BG_PLANNING_1 = 2,
    BG_PLANNING_2 = 3,
    BG_PLANNING_3 = 4,
    BG_BATTLE_1 = 5,
    BG_BATTLE_2 = 6,
    BG_BATTLE_3 = 7,
    BG_BATTLE_4 = 8,
    BG_BATTLE_5 = 9,
    BG_CASUAL_GAME = 10,
}
