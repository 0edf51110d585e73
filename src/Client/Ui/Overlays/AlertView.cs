/*
 * Holds the alert's widgets, which are null until AlertLayout.Build assigns them.
 */
namespace EmberAndOath.Client;

public sealed class AlertView : View
{
    public Label content = null!;
    public Widget buttons = null!;
    public ObjectPool<AlertButtonItem, AlertButton> buttonsPool = null!;
}
