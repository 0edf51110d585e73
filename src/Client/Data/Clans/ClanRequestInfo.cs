namespace EmberAndOath.Client;

/// <summary>A player who has asked to join the clan, or was invited into it.</summary>
public sealed class ClanRequestInfo : NamedUser
{
    public string id = "";
    public int points;
    public ClanRequestType type;
}
