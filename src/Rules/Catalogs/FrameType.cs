/*
 * Names the frames; an unknown name becomes UNSUPPORTED, not DEFAULT, which is a frame itself.
 */
namespace EmberAndOath.Rules;

public enum FrameType
{
    NONE = 0,
    UNSUPPORTED = 1,
    DEFAULT = 2,
    VOIDHELM = 3,
    ROMANS = 4,
    GOLD = 5,
    EGYPTIAN = 6,
    OLD_GOLD = 7,
    PIRATE = 8,
    MEDIEVAL = 9,
    JUNGLE = 10,
    PINK = 11,
    GILDMARK = 12,
    HALLOWEEN = 13,
}
