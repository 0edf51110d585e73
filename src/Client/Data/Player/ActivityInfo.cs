/*
 * Gives the time since creationDate in fractional days, at least 0.
 */
namespace EmberAndOath.Client;

public sealed class ActivityInfo
{
    public long creationDate;
    public long lastActiveDate;

    public float GetDaysAfterInstall() => Math.Max(0, (ServerClock.Now - creationDate) / (float)ServerClock.DAY);
}
