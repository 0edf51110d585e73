using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

public sealed class ClanLog
{
    public string clanId = "";
    public ClanLogType type;

    /// <summary>Its members depend on the type.</summary>
    public JObject data = [];
    public long creationDate;
}
