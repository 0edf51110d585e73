namespace EmberAndOath.Client;

/// <summary>What one of the fingers does in this frame.</summary>
public enum TouchState
{
    NONE = 0,

    /// <summary>It began just now.</summary>
    DOWN = 1,
    HELD = 2,

    /// <summary>It ended just now.</summary>
    RELEASED = 3,
}
