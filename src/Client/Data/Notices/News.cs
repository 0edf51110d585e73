using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>Something that the game's makers tell everybody.</summary>
public sealed class News
{
    [JsonProperty("_id")] public string id = "";
    public NewsType type;
    public GameVersion gameVersion;
    public long creationDate;

    /// <summary>Where there is one, it is shown in place of <see cref="content"/>.</summary>
    public LocKey? contentKey;

    /// <summary>By the name of the language.</summary>
    public Dictionary<string, string> content = [];
    public Gift? gift;
}
