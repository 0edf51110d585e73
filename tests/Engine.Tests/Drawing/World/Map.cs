using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

/// <summary>A stage with a camera over the plane z = 0, tilted or not. Without tilt one unit is one pixel at its middle.</summary>
internal sealed class Map : IDisposable
{
    public const float DISTANCE = 300;

    public Map(float tilt = 0)
    {
        Stage = new TestStage(800, 600);
        float fieldOfView = 2 * Space.ToDegrees(MathF.Atan(300 / DISTANCE));
        Camera = Add(new Camera { FieldOfView = fieldOfView }, new Vector3(0, -DISTANCE * MathF.Tan(Space.ToRadians(tilt)), -DISTANCE));
        Camera.Transform.LocalEuler = new Vector3(-tilt, 0, 0);
    }

    public TestStage Stage { get; }

    public Camera Camera { get; }

    public static T Add<T>(T component, Vector3 place = default) where T : Component
    {
        Scenes.Add(new SceneObject(typeof(T).Name, component)).Transform.LocalPosition = place;
        return component;
    }

    public static MeshRenderer AddSquare(SKColorF color, float size = 100, Vector3 place = default) =>
        Add(new MeshRenderer(new Material(Looks.PLAIN), Mesh.GenerateQuad(size, size)) { Color = color }, place);

    /// <summary>The colour at a place of the world, as it is drawn now.</summary>
    public SKColor At(Vector3 world)
    {
        Vector3 screen = Camera.WorldToScreen(world);
        using Picture picture = Stage.Draw();
        return picture[(int)screen.X, picture.Height - 1 - (int)screen.Y];
    }

    public void Dispose()
    {
        Assert.Empty(Stage.Errors);
        Stage.Dispose();
    }
}
