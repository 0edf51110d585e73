using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>
/// Lets pointers and rays meet an object of the world. It has the shape of the <see cref="MeshRenderer"/> beside it,
/// whichever mesh that shows at the moment, or a <see cref="Mesh"/> of its own.
/// </summary>
public sealed class MeshCollider : Component
{
    private static readonly List<MeshCollider> ACTIVE = [];

    public Mesh? Mesh { get; set; }

    private Renderer? Shown => SceneObject.Get<Renderer>();

    internal static void Reset() => ACTIVE.Clear();

    /// <summary>The nearest one on any of these layers that a ray meets, from either side; the uppermost of equally near ones.</summary>
    internal static MeshCollider? Hit(Ray ray, uint layers)
    {
        const float SAME = 1.00001f;
        MeshCollider? nearest = null;
        float shortest = float.PositiveInfinity;
        foreach (MeshCollider collider in ACTIVE)
        {
            if ((layers & (1u << collider.SceneObject.Layer)) == 0)
                continue;

            float distance = collider.Distance(ray);
            if (distance * SAME < shortest
                || distance <= shortest * SAME && nearest is not null && WorldPainter.IsAbove(collider.Shown, nearest.Shown))
            {
                nearest = collider;
                shortest = distance;
            }
        }

        return nearest;
    }

    protected override void OnEnable() => ACTIVE.Add(this);

    protected override void OnDisable() => ACTIVE.Remove(this);

    private float Distance(Ray ray)
    {
        Mesh? shape = Mesh ?? SceneObject.Get<MeshRenderer>()?.Mesh;
        if (shape is null || !Matrix4x4.Invert(Transform.LocalToWorld, out Matrix4x4 toLocal))
            return float.PositiveInfinity;

        // The direction isn't made one unit long again, so that distances stay those of the world.
        return shape.Hit(new Ray(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal)));
    }
}
