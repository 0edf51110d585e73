using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>An announcement to all players.</summary>
public sealed class News
{
    [JsonProperty("_id")] public string id = "";
    public NewsType type;
    public GameVersion gameVersion;
    public long creationDate;

    /// <summary>If there is one, it is shown instead of <see cref="content"/>.</summary>
    public LocKey? contentKey;

    /// <summary>By the name of the language.</summary>
    public Dictionary<string, string> content = [];
    public Gift? gift;
}
