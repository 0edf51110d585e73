/*
 * Plain data of one feedback text, its user and its date.
 */
namespace EmberAndOath.Server;

public sealed class UserFeedback
{
    public long userId;
    public string text = "";
    public bool reply;
    public long creationDate;
}
