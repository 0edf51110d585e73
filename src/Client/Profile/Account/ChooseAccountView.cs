/*
 * Holds the two account panels, which are null until ChooseAccountLayout.Build assigns them.
 */
namespace EmberAndOath.Client;

public sealed class ChooseAccountView : View
{
    public ChooseAccountItem currentAccountItem = null!, otherAccountItem = null!;
}
