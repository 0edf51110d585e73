namespace EmberAndOath.Client;

/// <summary>What one of the fingers does in this frame.</summary>
public enum TouchState
{
    NONE = 0,

    /// <summary>The touch began in this frame.</summary>
    DOWN = 1,
    HELD = 2,

    /// <summary>The touch ended in this frame.</summary>
    RELEASED = 3,
}
