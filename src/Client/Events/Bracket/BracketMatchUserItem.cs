/*
 * Fills one pooled player cell of a bracket team from the user's id and info.
 */
namespace EmberAndOath.Client;

public sealed class BracketMatchUserItem() : PlayerCell(84, TextStyle.Display(56), showsDots: true), IPoolObject<(long UserId, NamedUser? Info)>
{
    public void Initialize((long UserId, NamedUser? Info) entry) => Show(entry.UserId, entry.Info);
}
