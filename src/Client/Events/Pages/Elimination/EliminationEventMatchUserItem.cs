/*
 * Lets a pool fill a player cell from an id and a user info that may be null.
 */
namespace EmberAndOath.Client;

public sealed class EliminationEventMatchUserItem()
    : PlayerCell(82, TextStyle.Body(50, 700), showsDots: true), IPoolObject<(long UserId, NamedUser? Info)>
{
    public void Initialize((long UserId, NamedUser? Info) entry) => Show(entry.UserId, entry.Info);
}
