/*
 * Weighs one user's vote, 2 for a VIP and 1 otherwise.
 */
namespace EmberAndOath.Client;

public sealed class UserMapVote
{
    public long userId;
    public bool vip;

    public int GetValue() => vip ? 2 : 1;
}
