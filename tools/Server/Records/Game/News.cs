/*
 * Holds a news item with its text and an optional gift; null means that nothing comes with it.
 */
namespace EmberAndOath.Server;

public sealed class News
{
    [JsonProperty("_id")] public string id = "";
    public NewsType type = NewsType.BASIC;
    public GameVersion gameVersion;
    public long creationDate;
    public LocKey? contentKey;

    /// <summary>By language.</summary>
    public Dictionary<string, string> content = [];
    public Gift? gift;
}
