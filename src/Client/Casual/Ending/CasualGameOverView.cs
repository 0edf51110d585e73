/*
 * Holds the result caption and home button that BuildLayout assigns.
 */
namespace EmberAndOath.Client;

public sealed class CasualGameOverView : View
{
    public Caption resultLabel = null!;
    public EmberButton homeButton = null!;
}
