using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>What the room of the camera depends on: the map, the window, and what stands before the map.</summary>
public sealed record CameraView
{
    /// <summary>From its lower left to its upper right corner.</summary>
    public required SKRect Land { get; init; }

    /// <summary>Degrees from the lower to the upper edge.</summary>
    public required float FieldOfView { get; init; }

    /// <summary>Width over height.</summary>
    public required float Aspect { get; init; }

    public bool IsTilted { get; init; }

    /// <summary>Where troops stand on the map, or leave it.</summary>
    public IReadOnlyList<Vector2> Chips { get; init; } = [];

    /// <summary>What a chip and its figure take around their place. Here and below: shares of the window, from its bottom left.</summary>
    public SKRect Chip { get; init; }

    public IReadOnlyList<SKRect> Panels { get; init; } = [];

    /// <summary>How far a wheel reaches up from the lower edge when it is open.</summary>
    public float Wheel { get; init; }

    /// <summary>Half of what the camera sees of a plane at the distance 1, from its middle upwards.</summary>
    internal float Slope => MathF.Tan(Space.ToRadians(FieldOfView) / 2);

    internal MapSight LookFrom(float distance, float tilt) => new(distance, IsTilted ? Space.ToRadians(tilt) : 0, Slope, Aspect);
}
