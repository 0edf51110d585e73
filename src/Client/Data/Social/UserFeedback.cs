namespace EmberAndOath.Client;

/// <summary>A message to support, or its reply.</summary>
public sealed class UserFeedback
{
    public long userId;
    public string text = "";
    public bool reply;
    public long creationDate;
}
