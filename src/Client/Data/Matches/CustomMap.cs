namespace EmberAndOath.Client;

/// <summary>The server's data about a map that a player has made.</summary>
public sealed class CustomMap
{
    public string mapId = "";
    public int version;
    public string name = "";
    public long authorUserId;
    public long creationDate;
    public bool validated;
}
