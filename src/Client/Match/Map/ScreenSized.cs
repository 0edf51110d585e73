using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Keeps what stands on the map equally large on the screen and lets it face the camera.</summary>
public sealed class ScreenSized : CameraFollower
{
    private const float ROUND_PLATE = 170;

    private float? picturedUnits;

    /// <summary>How many units of the map one of the interface may cover. From further away it looks smaller, like the land.</summary>
    public float Widest { get; init; } = float.PositiveInfinity;

    /// <summary>By what share it looks larger at the nearest zoom than at the farthest.</summary>
    public float LargerFromNear { get; init; }

    /// <summary>Its share of that size on the small map, which has much less room.</summary>
    public float OnSmallMap { get; init; } = 1;

    /// <summary>How far its place is from the edges of the view, in its own units.</summary>
    public Edges Room
    {
        get
        {
            if (CameraController?.Camera is not { } camera)
                return new Edges(1000);

            Vector3 place = camera.WorldToView(Transform.Position);
            float height = 2 * place.Z * MathF.Tan(Space.ToRadians(camera.FieldOfView) / 2) / Transform.LocalScale.Y, width = height * camera.Aspect;
            return new Edges(place.X * width, (1 - place.Y) * height, (1 - place.X) * width, place.Y * height);
        }
    }

    /// <summary>The same, but at the top only as far as the plate that counts the rounds.</summary>
    public Edges RoomBelowPlate => Room with { Top = Room.Top - (CameraController?.Camera.Image is null ? ROUND_PLATE : 0) };

    /// <summary>While a dialog shows the map in a picture: the units of the map for one of the picture.</summary>
    public float? PicturedUnits
    {
        set
        {
            picturedUnits = value;
            Follow();
        }
    }

    protected override void Follow()
    {
        float growth = CameraController?.Camera.Image is null ? 1 + LargerFromNear * (CameraController?.NormalizedZoom ?? 0) : OnSmallMap;
        Transform.LocalScale = new Vector3(growth * MathF.Min(picturedUnits ?? CameraController?.MapUnitsPerUnit ?? 1, Widest));
        Transform.LocalEuler = new Vector3(picturedUnits is null ? CameraController?.CameraTilt ?? 0 : 0, 0, 0);
    }
}
