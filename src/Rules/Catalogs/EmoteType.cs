/*
 * Names the emotes, icons and texts alike; an unknown one is read as UNSUPPORTED.
 */
namespace EmberAndOath.Rules;

public enum EmoteType
{
    NONE = 0,
    UNSUPPORTED = 1,
    ICON_SMILE = 2,
    ICON_KISS = 3,
    ICON_SLEEP = 4,
    ICON_EXPLODE = 5,
    ICON_CRY = 6,
    ICON_ANGRY = 7,
    ICON_SKULL = 8,
    ICON_POO = 9,
    ICON_THUMBS_UP = 10,
    TEXT_STOP_ATTACKING_ME = 11,
    TEXT_HURRY_UP = 12,
    TEXT_WELL_PLAYED = 13,
    TEXT_THANKS = 14,
    /// <summary>
    /// The VIP icons repeat the plain ones in the same order, 13 higher: ICON_SMILE is 2,
    /// ICON_SMILE_VIP 15.
    /// </summary>
    ICON_SMILE_VIP = 15,
    ICON_KISS_VIP = 16,
    ICON_SLEEP_VIP = 17,
    ICON_EXPLODE_VIP = 18,
    ICON_CRY_VIP = 19,
    ICON_ANGRY_VIP = 20,
    ICON_SKULL_VIP = 21,
    ICON_POO_VIP = 22,
    ICON_THUMBS_UP_VIP = 23,
}
