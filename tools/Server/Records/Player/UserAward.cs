/*
 * Holds one award given to a player, with free-form metadata.
 */
namespace EmberAndOath.Server;

public sealed class UserAward
{
    public long userId;
    public AwardType awardType;
    public string identifier = "";
    public JObject metadata = [];
    public long creationDate;
}
