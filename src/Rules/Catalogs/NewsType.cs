/*
 * Names the kinds of news; unknown ones are read as UNSUPPORTED.
 */
namespace EmberAndOath.Rules;

public enum NewsType
{
    NONE = 0,
    UNSUPPORTED = 1,
    BASIC = 2,
    PATCH_NOTES = 3,
}
