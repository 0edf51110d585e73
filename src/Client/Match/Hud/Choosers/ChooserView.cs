/*
 * Holds the controls that ChooserLayout.Build assigns; until then they are null.
 */
namespace EmberAndOath.Client;

public sealed class ChooserView : View
{
    public Modal panel = null!;
    public Column playerContainer = null!;
    public Caption noPlayersAvailableObject = null!;
}
