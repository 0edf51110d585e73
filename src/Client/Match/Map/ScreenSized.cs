using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Keeps what stands on the map equally large on the screen and lets it face the camera.</summary>
public sealed class ScreenSized : CameraFollower
{
    private float? picturedUnits;

    /// <summary>How many units of the map one of the interface may cover. From further away it looks smaller, like the land.</summary>
    public float Widest { get; init; } = float.PositiveInfinity;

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
        Transform.LocalScale = new Vector3(MathF.Min(picturedUnits ?? CameraController?.MapUnitsPerUnit ?? 1, Widest));
        Transform.LocalEuler = new Vector3(picturedUnits is null ? CameraController?.CameraTilt ?? 0 : 0, 0, 0);
    }
}
