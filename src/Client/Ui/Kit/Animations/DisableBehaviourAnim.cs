/*
 * Switches off one component when the clip ends, not its object.
 */
namespace EmberAndOath.Client;

public sealed class DisableBehaviourAnim : ActionAnim
{
    public Component? target;

    protected override void EndAnimation() => target?.enabled = false;
}
