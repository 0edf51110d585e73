using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Everything that <see cref="CameraRoom"/> depends on: the map, the window, and the panels that cover the map.</summary>
public sealed record CameraView
{
    /// <summary>The bounds of the map. Y points up, so Top is the southern edge.</summary>
    public required SKRect Land { get; init; }

    /// <summary>From the lower to the upper edge, in degrees.</summary>
    public required float FieldOfView { get; init; }

    /// <summary>Width over height.</summary>
    public required float Aspect { get; init; }

    public bool IsTilted { get; init; }

    /// <summary>Places that no panel should cover while the whole map is shown: the territories' chips, and where sea routes leave the map.</summary>
    public IReadOnlyList<Vector2> Chips { get; init; } = [];

    /// <summary>The area of a chip with its figure, relative to the chip's place. In shares of the window's size; Y points up.</summary>
    public SKRect Chip { get; init; }

    /// <summary>The areas that panels cover, in shares of the window's size from its lower left corner.</summary>
    public IReadOnlyList<SKRect> Panels { get; init; } = [];

    /// <summary>The height of the troop wheel when it is open, as a share of the window's height.</summary>
    public float Wheel { get; init; }

    /// <summary>Half the height of what the camera sees at the distance 1.</summary>
    internal float Slope => MathF.Tan(Space.ToRadians(FieldOfView) / 2);

    internal MapSight LookFrom(float distance, float tilt) => new(distance, IsTilted ? Space.ToRadians(tilt) : 0, Slope, Aspect);
}
