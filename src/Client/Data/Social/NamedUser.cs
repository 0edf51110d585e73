namespace EmberAndOath.Client;

/// <summary>The data of another player that is needed for a row in a list.</summary>
public abstract class NamedUser
{
    public long userId;
    public string alias = "";
    public AvatarType avatarType;
    public Country country;
}
