namespace EmberAndOath.Client;

public enum AnimationState { NONE = 0, WAITING = 1, ANIMATING = 2, ENDED = 3 }

/// <summary>One change to one thing within an animation: it waits for its delay, then runs for its duration.</summary>
public abstract class BaseAnim
{
    /// <summary>Seconds.</summary>
    public float duration = 0.15f;

    /// <summary>Seconds from the start of the animation.</summary>
    public float delay;

    protected float time;
    protected AnimationState state;

    /// <summary>Whether it leaves from where its target stands, not from its own start value.</summary>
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

    /// <summary>Jumps to the end, also when it never began.</summary>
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

    /// <summary>The animation starts; the delay is still to come.</summary>
    protected abstract void InitializeAnimation();

    protected virtual void BeginAnimation() { }

    /// <summary>With less than 1 while it runs, and once with exactly 1.</summary>
    protected virtual void Animate(float progress) { }

    protected virtual void EndAnimation() { }
}
