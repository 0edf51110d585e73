namespace EmberAndOath.Client;

/// <summary>One picture of several that follow each other.</summary>
public sealed class AnimKeyFrame
{
    /// <summary>Seconds that it shows.</summary>
    public float time;

    /// <summary>The number at the end of the sprite's name.</summary>
    public int frameIdx;

    internal Sprite? sprite;
    internal float startTime;
}
