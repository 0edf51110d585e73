namespace EmberAndOath.Client;

/// <summary>What the server knows of a map that a player made.</summary>
public sealed class CustomMap
{
    public string mapId = "";
    public int version;
    public string name = "";
    public long authorUserId;
    public long creationDate;
    public bool validated;
}
