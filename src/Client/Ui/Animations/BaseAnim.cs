namespace EmberAndOath.Client;

public enum AnimationState { NONE = 0, WAITING = 1, ANIMATING = 2, ENDED = 3 }

/// <summary>A clip of an <see cref="Anim"/>, such as a fade. It waits for its delay, then runs for its duration.</summary>
public abstract class BaseAnim
{
    /// <summary>Seconds.</summary>
    public float duration = 0.15f;

    /// <summary>Seconds from the start of the animation.</summary>
    public float delay;

    protected float time;
    protected AnimationState state;

    /// <summary>Whether it starts from the present state of its target, not from its own start value.</summary>
    protected bool animationFromCurrentState;

    public void Play(bool animationFromCurrentState)
    {
        Rewind(animationFromCurrentState);
        InitializeAnimation();
    }

    public void Tick(float dt)
    {
        time += dt;
        if (state == AnimationState.WAITING && time >= delay)
        {
            state = AnimationState.ANIMATING;
            BeginAnimation();
        }

        if (state != AnimationState.ANIMATING)
            return;

        float elapsed = time - delay;
        if (duration <= elapsed)
            End();
        else
            Animate(elapsed / duration);
    }

    /// <summary>Jumps to the end, even if it hasn't begun yet.</summary>
    public void End()
    {
        state = AnimationState.ENDED;
        Animate(1);
        EndAnimation();
    }

    public bool IsFinished() => state == AnimationState.ENDED;

    internal void Rewind(bool animationFromCurrentState)
    {
        time = 0;
        state = AnimationState.WAITING;
        this.animationFromCurrentState = animationFromCurrentState;
    }

    /// <summary>Called when the animation starts, before the delay.</summary>
    protected abstract void InitializeAnimation();

    protected virtual void BeginAnimation() { }

    /// <summary>Called in each frame with a progress below 1, and at the end with exactly 1.</summary>
    protected virtual void Animate(float progress) { }

    protected virtual void EndAnimation() { }
}
