namespace EmberAndOath.Client;

/// <summary>Somebody who asks to join or was invited, as the clan sees it.</summary>
public sealed class ClanRequestInfo : NamedUser
{
    public string id = "";
    public int points;
    public ClanRequestType type;
}
