/*
 * Switches on one component at the clip's beginning and again at its end.
 */
namespace EmberAndOath.Client;

public sealed class EnableBehaviourAnim : ActionAnim
{
    public Component? target;

    protected override void BeginAnimation() => EndAnimation();

    protected override void EndAnimation() => target?.enabled = true;
}
