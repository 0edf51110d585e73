/*
 * Names the kinds of notification; unknown ones are read as UNSUPPORTED.
 */
namespace EmberAndOath.Rules;

public enum NotificationType
{
    NONE = 0,
    UNSUPPORTED = 1,
    BASIC = 2,
    PENALTY = 3,
    REPORT_SUCCESS = 4,
    WELCOME_BACK = 5,
}
