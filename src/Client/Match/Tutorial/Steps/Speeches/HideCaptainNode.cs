/*
 * Hides the captain, who may have stayed on the screen since an earlier step.
 */
namespace EmberAndOath.Client;

public sealed class HideCaptainNode : TutorialNode
{
    protected override void Act() => Captain.Hide();
}
