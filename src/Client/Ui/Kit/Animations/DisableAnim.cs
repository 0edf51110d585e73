/*
 * Deactivates an object only when the clip ends.
 */
namespace EmberAndOath.Client;

public sealed class DisableAnim : ActionAnim
{
    public SceneObject? target;

    protected override void EndAnimation() => target?.Active = false;
}
