using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// A named animation of clips that run at the same time: <c>new Anim("in") { new FadeAnim { … }, new ScaleAnim { … } }</c>.
/// </summary>
public sealed class Anim(string id) : IEnumerable<BaseAnim>
{
    public readonly string id = id;
    public readonly List<BaseAnim> animations = [];
    public bool loop;

    public bool Loop => loop;

    public void Add(BaseAnim clip) => animations.Add(clip);

    public List<BaseAnim> GetAnimations() => animations;

    public void Play(bool animationFromCurrentState)
    {
        // All clips are rewound before the first one starts. If a clip throws an exception when it starts, those after it would
        // otherwise keep the state of the last play.
        foreach (BaseAnim clip in animations)
            clip.Rewind(animationFromCurrentState);
        foreach (BaseAnim clip in animations)
            clip.Play(animationFromCurrentState);
    }

    public void Tick(float dt)
    {
        foreach (BaseAnim clip in animations)
            clip.Tick(dt);
    }

    public void End()
    {
        foreach (BaseAnim clip in animations)
            clip.End();
    }

    public bool IsFinished()
    {
        foreach (BaseAnim clip in animations)
        {
            if (!clip.IsFinished())
                return false;
        }

        return true;
    }

    IEnumerator<BaseAnim> IEnumerable<BaseAnim>.GetEnumerator() => animations.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => animations.GetEnumerator();
}
