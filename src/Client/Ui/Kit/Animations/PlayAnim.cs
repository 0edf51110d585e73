/*
 * Only starts the other animation and doesn't wait for it; the log line is written even without a
 * target.
 */
namespace EmberAndOath.Client;

/// <summary>Starts an animation of another <see cref="AnimController"/>.</summary>
public sealed class PlayAnim : ActionAnim
{
    public AnimController? target;
    public string anim = "";

    protected override void BeginAnimation()
    {
        Log.Info($"PLAY ANIM = {anim}");
        target?.PlayAnimation(anim, null, animationFromCurrentState: false, disableOnFinish: false);
    }
}
