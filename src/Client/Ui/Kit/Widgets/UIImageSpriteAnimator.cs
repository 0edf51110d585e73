/*
 * Finds an animation by name, shows its start frame and lets a routine advance the frames with
 * game time. Play leaves the current animation alone, while ForcePlay restarts even that one. When
 * a sequence that doesn't loop is over, or the component is disabled, the current animation is
 * cleared, so Play can start the same one again.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Plays named sequences of sprites on the image beside it.</summary>
public sealed class UIImageSpriteAnimator : Component
{
    public sealed record Animation(string name, int fps, Sprite[] frames);

    public Animation[] animations = [];
    public string playAnimationOnStart = "";
    public float speedMultiplier = 1;

    private Image image = null!;
    private bool loop;

    public bool playing { get; private set; }

    public Animation? currentAnimation { get; private set; }

    public int currentFrame { get; private set; }

    /// <summary>Changes nothing if this animation plays already.</summary>
    public void Play(string name, bool loop, int startFrame)
    {
        if (GetAnimation(name) is not { } animation)
            Log.Warning($"could not find animation: {name}");
        else if (animation != currentAnimation)
            ForcePlay(name, loop, startFrame);
    }

    /// <summary>
    /// The start frame must be an index into the frames. An unknown name leaves the present
    /// animation running.
    /// </summary>
    public void ForcePlay(string name, bool loop, int startFrame)
    {
        if (GetAnimation(name) is not { } animation)
        {
            Log.Warning($"Could not find animation: {name}");
            return;
        }

        image = SceneObject.Get<Image>()!;
        currentAnimation = animation;
        this.loop = loop;
        playing = true;
        currentFrame = startFrame;
        image.Sprite = animation.frames[startFrame];
        // Without this, the old routine would go on and advance the same currentFrame as the new
        // one.
        StopAllRoutines();
        StartRoutine(Run(animation));
    }

    /// <summary>Continues at the present frame if one of the other animations plays, otherwise starts at the wanted frame.</summary>
    public void SlipPlay(string name, int wantFrame, params ReadOnlySpan<string> otherNames)
    {
        if (currentAnimation is { } now && otherNames.Contains(now.name))
            Play(name, true, currentFrame);
        // Does nothing if the call above has just made this animation the current one.
        Play(name, true, wantFrame);
    }

    public bool IsPlaying(string name) => currentAnimation?.name == name;

    public Animation? GetAnimation(string name) => Array.Find(animations, animation => animation.name == name);

    /// <summary>1 to the right, -1 to the left.</summary>
    public int GetFacing() => Transform.LocalScale.X >= 0 ? 1 : -1;

    /// <summary>
    /// Zero faces right. The Y and Z scales become 1, whatever they were.
    /// </summary>
    public void FlipTo(float dir) => Transform.LocalScale = new Vector3(dir < 0 ? -1 : 1, 1, 1);

    /// <summary>Faces a position.</summary>
    public void FlipTo(Vector3 position) => FlipTo(position.X - Transform.Position.X);

    protected override void Start()
    {
        if (playAnimationOnStart.Length > 0)
            Play(playAnimationOnStart, true, 0);
    }

    protected override void OnDisable() => End();

    private IEnumerator Run(Animation animation)
    {
        float delay = 1f / animation.fps, timer = 0;
        while (loop || currentFrame < animation.frames.Length - 1)
        {
            // Catches up after a slow frame and keeps the rest: at 10 fps and normal speed, 0.25
            // seconds advance two frames and leave 0.05. Without looping it stops at the last
            // frame.
            for (; timer >= delay && (loop || currentFrame < animation.frames.Length - 1); timer -= delay)
            {
                currentFrame = (currentFrame + 1) % animation.frames.Length;
                image.Sprite = animation.frames[currentFrame];
            }

            timer += GameTime.Delta * speedMultiplier;
            yield return null;
        }

        // Reached only without looping; the last sprite stays on the image.
        End();
    }

    private void End()
    {
        playing = false;
        currentAnimation = null;
    }
}
