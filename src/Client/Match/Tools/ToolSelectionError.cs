/*
 * Names the reasons for which a tool turns down a territory and links them to the texts for the
 * player. A tool's check hands out one value, as PlacementTool.IsSelectedNationValid does, and the
 * tool passes it to Refuse. GetLocKey turns it into a text key.
 */
namespace EmberAndOath.Client;

/// <summary>Why a tool refuses a territory.</summary>
public enum ToolSelectionError
{
    /// <summary>
    /// The only value with which PlacementTool accepts a territory. It is also the enum's default.
    /// </summary>
    NONE = 0,
    /// <summary>
    /// PlacementTool uses this for a missing territory or player, and also for an own territory
    /// when no troops are left or planned there.
    /// </summary>
    INVALID = 1,
    ALLY = 2,
    FORCED_ALLIANCE = 3,
    OUT_OF_REACH = 4,
    NOT_OWNED = 5,
    NOT_ENOUGH_TROOPS = 6,
    GENERAL_KILLED = 7,
    FROM_BLOCKADED = 8,
    TO_BLOCKADED = 9,
    ALREADY_BLOCKADED = 10,
    OWNED_BY_REBELS = 11,
    NOT_ENOUGH_REBELS = 12,
    GENERAL_ALREADY_KILLED = 13,
    NO_TROOPS_TO_RECOVER = 14,
    ALREADY_HAS_MINEFIELD = 15,
    NATION_NO_ROCKETS = 16,
    ALREADY_BUILT = 17,
}

/// <summary>
/// NONE and INVALID have no arm and give null. A new error without an arm does the same, so it
/// would be refused without an explanation.
/// </summary>
public static class ToolSelectionErrorExtensions
{
    /// <summary>The text that explains the error; null for errors that only play a sound.</summary>
    public static LocKey? GetLocKey(this ToolSelectionError error) => error switch
    {
        ToolSelectionError.ALLY => LocKey.GENERAL_TOOL_ERROR_ALLY,
        ToolSelectionError.FORCED_ALLIANCE => LocKey.GENERAL_TOOL_ERROR_FORCED_ALLIANCE,
        ToolSelectionError.OUT_OF_REACH => LocKey.OUT_OF_REACH_ERROR,
        ToolSelectionError.NOT_OWNED => LocKey.TERRITORY_NOT_OWNED_ERROR,
        ToolSelectionError.NOT_ENOUGH_TROOPS => LocKey.NOT_ENOUGH_TROOPS_ERROR,
        ToolSelectionError.GENERAL_KILLED => LocKey.ATTACK_OR_TRANSFER_GENERAL_KILLED,
        ToolSelectionError.FROM_BLOCKADED => LocKey.ATTACK_OR_TRANSFER_FROM_TERRITORY_BLOCKADED,
        ToolSelectionError.TO_BLOCKADED => LocKey.CANNOT_MOVE_TO_BLOCKADED,
        ToolSelectionError.ALREADY_BLOCKADED => LocKey.TERRITORY_ALREADY_BLOCKADED,
        ToolSelectionError.OWNED_BY_REBELS => LocKey.TERRITORY_OWNED_BY_REBELS,
        ToolSelectionError.NOT_ENOUGH_REBELS => LocKey.NOT_ENOUGH_REBELS_ERROR,
        ToolSelectionError.GENERAL_ALREADY_KILLED => LocKey.GENERAL_ALREADY_KILLED,
        ToolSelectionError.NO_TROOPS_TO_RECOVER => LocKey.GENERAL_TOOL_ERROR_NO_TROOPS_TO_RECOVER,
        ToolSelectionError.ALREADY_HAS_MINEFIELD => LocKey.TERRITORY_ALREADY_HAS_MINEFIELD,
        ToolSelectionError.NATION_NO_ROCKETS => LocKey.ROCKET_TOOL_NATION_NO_ROCKETS,
        ToolSelectionError.ALREADY_BUILT => LocKey.TERRITORY_ALREADY_BUILT,
        _ => null,
    };
}
