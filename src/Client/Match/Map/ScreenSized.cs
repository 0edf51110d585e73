using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Keeps what stands on the map equally large on the screen and lets it face the camera.</summary>
public sealed class ScreenSized : CameraFollower
{
    private float? picturedUnits;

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
        Transform.LocalScale = new Vector3(picturedUnits ?? CameraController?.MapUnitsPerUnit ?? 1);
        Transform.LocalEuler = new Vector3(picturedUnits is null ? CameraController?.CameraTilt ?? 0 : 0, 0, 0);
    }
}
