using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>An award that is shown on the player's profile.</summary>
public sealed class UserAward
{
    public long userId;
    public AwardType awardType;

    /// <summary>Tells awards of one type apart.</summary>
    public string? identifier;

    /// <summary>Its members depend on the type.</summary>
    public JObject metadata = [];
    public long creationDate;
}
