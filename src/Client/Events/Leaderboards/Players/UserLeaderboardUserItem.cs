/*
 * Lets a pool fill a player cell sized by its row: height 132 gives 108.24 and a text size of
 * 60.32.
 */
namespace EmberAndOath.Client;

public sealed class UserLeaderboardUserItem(float rowHeight)
    : PlayerCell(rowHeight * 0.82f, TextStyle.Display(26 + rowHeight * 0.26f)), IPoolObject<UserLeaderboardUser>
{
    public void Initialize(UserLeaderboardUser entry) => Show(entry);
}
