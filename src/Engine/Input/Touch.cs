using System.Numerics;

namespace EmberAndOath.Engine;

public enum TouchPhase { BEGAN, MOVED, STATIONARY, ENDED, CANCELED }

/// <summary>One finger in this frame. Positions are pixels from the window's bottom left corner, as canvases count them.</summary>
public readonly record struct Touch(long Id, Vector2 Position, TouchPhase Phase)
{
    public bool IsOver => Phase is TouchPhase.ENDED or TouchPhase.CANCELED;
}
