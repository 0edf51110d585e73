/*
 * Holds the tab row and the room for the pages, both set by ManualLayout.Build.
 */
namespace EmberAndOath.Client;

public sealed class ManualView : View
{
    public TabRow tabs = null!;
    public Box room = null!;
}
