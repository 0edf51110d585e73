namespace EmberAndOath.Client;

/// <summary>One frame of an animated sprite.</summary>
public sealed class AnimKeyFrame
{
    /// <summary>Seconds for which the frame is shown.</summary>
    public float time;

    /// <summary>The number at the end of the sprite's name.</summary>
    public int frameIdx;

    internal Sprite? sprite;
    internal float startTime;
}
