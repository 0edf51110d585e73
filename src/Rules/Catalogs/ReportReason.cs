/*
 * Names the grounds for a report; unknown ones are read as UNSUPPORTED.
 */
namespace EmberAndOath.Rules;

public enum ReportReason
{
    NONE = 0,
    UNSUPPORTED = 1,
    ABUSIVE_CHAT = 2,
    SPAM = 3,
    CHEATING = 4,
    INACTIVITY = 5,
    INAPPROPRIATE_NAME = 6,
}
