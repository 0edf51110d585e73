using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Plays the animations of its object by name, one at a time, in real time. The callback of <see cref="PlayAnimation"/> runs one
/// frame after the last clip has ended. It doesn't run if the animation is interrupted by another one, by <see cref="Stop"/> or
/// by deactivating the object, nor if a parent of the object is inactive.
/// </summary>
public sealed class AnimController : Component
{
    public readonly List<Anim> animations = [];

    /// <summary>The animation that starts when the object becomes active, and after each other animation.</summary>
    public string? defaultAnim;

    /// <summary>Follows the speed of the game instead of real time, for objects on the map.</summary>
    public bool useTimeScale;

    private Dictionary<string, Anim>? animationsDictionary;
    private Routine? running;
    private int stops;
    private bool disableOnFinish;
    private long lastTick;

    public bool IsPlaying { get; private set; }

    /// <summary>The name of the animation that was started last.</summary>
    public string? LastAnimation { get; private set; }

    public IReadOnlyDictionary<string, Anim> Animations => animationsDictionary ??= animations.ToDictionary(anim => anim.id);

    private bool IsGone => this == null || SceneObject == null;

    public void PlayAnimation(string? animationKey, Action? onFinishedCallback, bool animationFromCurrentState, bool disableOnFinish)
    {
        if (IsGone || string.IsNullOrEmpty(animationKey))
            return;

        if (!Animations.TryGetValue(animationKey, out Anim? anim))
        {
            Log.Error($"{animationKey} key does not exist");
            return;
        }

        if (animationFromCurrentState && IsPlaying && animationKey == LastAnimation)
            return;

        SceneObject.Active = true;   // may start the default animation
        Stop();
        LastAnimation = animationKey;
        this.disableOnFinish = disableOnFinish;
        if (SceneObject.ActiveInHierarchy)
        {
            Start(Run(anim, onFinishedCallback, animationFromCurrentState));
            return;
        }

        PlayAnimationImmediate(animationKey);
        if (disableOnFinish)
            SceneObject.Active = false;
    }

    /// <summary>Plays an animation from its start.</summary>
    public void Play(string animationKey, Action? then = null) =>
        PlayAnimation(animationKey, then, animationFromCurrentState: false, disableOnFinish: false);

    /// <summary>Activates its object and plays "in", from its present state.</summary>
    public void In(Action? then = null) => PlayAnimation(AnimConstants.OpenKey, then, animationFromCurrentState: true, disableOnFinish: false);

    /// <summary>Plays "out" from its present state, then deactivates its object.</summary>
    public void Out(Action? then = null) => PlayAnimation(AnimConstants.CloseKey, then, animationFromCurrentState: true, disableOnFinish: true);

    /// <summary>Jumps to the end of an animation.</summary>
    public void PlayAnimationImmediate(string? animationKey)
    {
        if (IsGone || string.IsNullOrEmpty(animationKey))
            return;

        LastAnimation = animationKey;
        Stop();
        if (Animations.TryGetValue(animationKey, out Anim? anim))
            Try(anim.End);
        else
            Log.Error($"{animationKey} key does not exist");
    }

    /// <summary>Stops the animation where it is.</summary>
    public void Stop()
    {
        if (IsGone)
            return;

        IsPlaying = false;
        stops++;
        running?.Stop();
        running = null;
    }

    protected override void OnEnable() =>
        PlayAnimation(defaultAnim, null, animationFromCurrentState: false, disableOnFinish: false);

    protected override void OnDisable()
    {
        if (!IsPlaying)
            return;

        if (!Animations[LastAnimation!].Loop)
            Log.Warning($"Disabling {SceneObject.Path} while animation {LastAnimation} is playing");
        if (disableOnFinish)
            SceneObject.Active = false;
        Stop();
    }

    // StartRoutine runs the first step at once. If a clip calls Stop or starts another animation in it, this routine is outdated.
    private void Start(IEnumerator steps)
    {
        int before = stops;
        Routine started = StartRoutine(steps);
        if (before == stops)
            running = started;
        else
            started.Stop();
    }

    private IEnumerator Run(Anim anim, Action? onFinishedCallback, bool animationFromCurrentState)
    {
        bool hidesAfterwards = disableOnFinish;
        IsPlaying = true;
        Begin(anim, animationFromCurrentState);
        while (true)
        {
            yield return null;
            if (!anim.IsFinished())
                Tick(anim);
            else if (anim.Loop)
                Begin(anim, animationFromCurrentState: false);
            else
                break;
        }

        IsPlaying = false;
        if (!hidesAfterwards)
            PlayAnimation(defaultAnim, null, animationFromCurrentState: true, disableOnFinish: false);
        if (onFinishedCallback is not null)
            Try(onFinishedCallback);

        // If the callback has started another animation, that one decides whether the object is deactivated.
        if (disableOnFinish && !IsPlaying)
            SceneObject.Active = false;
    }

    private void Begin(Anim anim, bool animationFromCurrentState)
    {
        Try(() => anim.Play(animationFromCurrentState));
        lastTick = TimeUtils.GetTimestamp(withOffset: true);
        Tick(anim);
    }

    private void Tick(Anim anim)
    {
        long now = TimeUtils.GetTimestamp(withOffset: true);
        float dt = Math.Max(0, now - lastTick) / 1000f;   // negative if the system's clock was set back
        lastTick = now;
        try
        {
            anim.Tick(useTimeScale ? dt * GameTime.Scale : dt);
        }
        catch (Exception error)
        {
            Report(error);
        }
    }

    private void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Report(error);
        }
    }

    private void Report(Exception error) => Log.Error($"{SceneObject.Name} transition error => {error}");
}
