namespace EmberAndOath.Client;

/// <summary>As much of a player as a row in a list shows.</summary>
public abstract class NamedUser
{
    public long userId;
    public string alias = "";
    public AvatarType avatarType;
    public Country country;
}
