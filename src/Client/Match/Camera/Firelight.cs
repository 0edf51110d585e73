using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Darkens the sea towards the edges of the view, as if a fire lit the middle. It is a picture in front of the camera, below the land.
/// </summary>
public sealed class Firelight : Component
{
    private const float AHEAD = 50;

    private static readonly Lazy<SKImage> SHADE = new(Paint);

    private readonly MeshRenderer shade = new(new Material(Looks.PICTURE), Mesh.GenerateQuad(1, 1))
    {
        SortingLayer = SortingLayer.BACKGROUND, SortingOrder = MapOrder.FIRELIGHT,
    };

    public required Camera camera;

    protected override void Awake()
    {
        shade.Values.Texture = SHADE.Value;
        SceneObject.Add(shade);
        SceneObject.Layer = GameAssetHelper.Instance.beforeCameraLayer;
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDestroy() => Screen.Resized -= Fit;

    /// <summary>
    /// Adjusts the picture to what the camera sees. To be called when a camera without perspective zooms, and when the size of a camera's
    /// picture changes.
    /// </summary>
    public void Fit()
    {
        float height = 1.01f * (camera.FlatHeight > 0 ? camera.FlatHeight : 2 * AHEAD * MathF.Tan(Space.ToRadians(camera.FieldOfView) / 2));
        Transform.LocalPosition = new Vector3(0, 0, AHEAD);
        Transform.LocalScale = new Vector3(height * camera.Aspect, height, 1);
    }

    private static SKImage Paint()
    {
        const int SIZE = 128;
        SKColor clear = Palette.DIM.WithAlpha(0);
        return RadialPicture.Paint(SIZE, SIZE * 0.66f, [clear, clear, Palette.DIM.WithAlpha(150)], [0, 0.42f, 1]);
    }
}
