/*
 * Activates an object at the beginning and once more at the end.
 */
namespace EmberAndOath.Client;

public sealed class EnableAnim : ActionAnim
{
    public SceneObject? target;

    protected override void BeginAnimation() => EndAnimation();

    protected override void EndAnimation() => target?.Active = true;
}
