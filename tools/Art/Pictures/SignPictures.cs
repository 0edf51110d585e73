/*
 * Turns each pair of a table into a sprite by way of SymbolPictures.White, so the size of 128
 * pixels, the margin and the white fill are decided there. The key becomes the name of the sprite
 * as it stands, without the prefix that SymbolPictures puts before its own names. The value is
 * handed on as the name of the shape.
 */
namespace EmberAndOath.Art;

/// <summary>White shapes like the symbols, but in the main atlas: for actions, for the middle of texts, and for territories.</summary>
public static class SignPictures
{
    /// <summary>
    /// One shape may serve several names, as crossed-swords does for Action_Attack and
    /// Attack_Button. A key written twice raises no error: the later line replaces the earlier.
    /// </summary>
    private static readonly Dictionary<string, string> icons = new()
    {
        ["Action_Attack"] = "crossed-swords",
        ["Action_Card"] = "card-pick",
        ["Action_Deploy"] = "rally-the-troops",
        ["Attack_Button"] = "crossed-swords",
        ["Troops_Button"] = "rally-the-troops",

        ["card"] = "card-pick",
        ["clock"] = "stopwatch",
        ["eye"] = "eye-target",
        ["lock"] = "padlock",
        ["users"] = "three-friends",
        ["video"] = "film-strip",

        ["NationEventIcon_AIR_RAID"] = "bombing-run",
        ["NationEventIcon_ARTILLERY"] = "field-gun",
        ["NationEventIcon_BLOCKADE"] = "barrier",
        ["NationEventIcon_BUNKER"] = "military-fort",
        ["NationEventIcon_CHEMICAL_WARFARE"] = "poison-gas",
        ["NationEventIcon_COMMAND_CENTER"] = "barracks",
        ["NationEventIcon_COMMS_HACK"] = "radio-tower",
        ["NationEventIcon_FORCED_ALLIANCE"] = "shaking-hands",
        ["NationEventIcon_GIFT_NATION"] = "treasure-map",
        ["NationEventIcon_INSURGENCE"] = "fist",
        ["NationEventIcon_KAMIKAZE"] = "biplane",
        ["NationEventIcon_KEY"] = "key",
        ["NationEventIcon_KILL_THE_GENERAL"] = "crosshair",
        ["NationEventIcon_MINEFIELD"] = "land-mine",
        ["NationEventIcon_MORALE"] = "trumpet-flag",
        ["NationEventIcon_NUCLEAR"] = "mushroom-cloud",
        ["NationEventIcon_PARATROOPERS"] = "parachute",
        ["NationEventIcon_ROCKETS"] = "missile-launcher",
        ["NationEventIcon_ROCKET_ATTACK"] = "missile-swarm",
        ["NationEventIcon_SABOTAGE"] = "dynamite",
        ["NationEventIcon_SKELETON_ARMY"] = "raise-skeleton",
    };

    /// <summary>
    /// TreasurePictures.All and TroopPictures.Bases carry the same mark, so a name used there
    /// should not come up here.
    /// </summary>
    [InAtlas("ui", "ui")]
    public static IEnumerable<Sprite> All() => icons.Select(icon => SymbolPictures.White(icon.Key, icon.Value));
}
