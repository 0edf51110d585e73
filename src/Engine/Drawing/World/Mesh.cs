using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// A flat surface of triangles in its object's x and y. Renderers and colliders that hold it follow every change. The
/// first texture coordinates place textures; the second ones fit the whole surface into the square from 0 to 1.
/// </summary>
public sealed class Mesh
{
    private static readonly ushort[] QUAD = [0, 2, 1, 2, 3, 1];

    private Vector3[] positions = [];
    private Vector2[]? firstCoords;
    private ushort[] triangles = [];
    private SKVertices? vertices;
    private SKMatrix? secondToFirst;

    public Vector3[] Positions { get => positions; set => Change(ref positions, value); }

    /// <summary>Null for the positions themselves.</summary>
    public Vector2[]? TexCoords { get => firstCoords; set => Change(ref firstCoords, value); }

    /// <summary>Three indices for each triangle, either way round.</summary>
    public ushort[] Triangles { get => triangles; set => Change(ref triangles, value); }

    /// <summary>The box around all positions.</summary>
    public SKRect Bounds { get; private set; }

    /// <summary>Grows with every change.</summary>
    internal int Version { get; private set; }

    /// <summary>From the second texture coordinates to the first.</summary>
    internal SKMatrix SecondToFirst => secondToFirst ??= MeshCoords.Map(MeshCoords.Fit(positions, Bounds), FirstCoords());

    /// <summary>A rectangle around the origin, textured once.</summary>
    public static Mesh GenerateQuad(float width, float height)
    {
        var mesh = new Mesh();
        mesh.SetQuad(new SKRect(-width / 2, -height / 2, width / 2, height / 2), new SKRect(0, 0, 1, 1));
        return mesh;
    }

    /// <summary>The surface within a closed outline that doesn't cross itself.</summary>
    public static Mesh FromOutline(ReadOnlySpan<Vector2> outline)
    {
        var positions = new Vector3[outline.Length];
        for (int i = 0; i < outline.Length; i++)
            positions[i] = new Vector3(outline[i], 0);
        return new Mesh { Positions = positions, Triangles = Triangulation.OfOutline(outline) };
    }

    internal void SetQuad(SKRect place, SKRect texture)
    {
        Positions =
        [
            new(place.Left, place.Top, 0), new(place.Right, place.Top, 0), new(place.Left, place.Bottom, 0), new(place.Right, place.Bottom, 0),
        ];
        TexCoords =
        [
            new(texture.Left, texture.Top), new(texture.Right, texture.Top),
            new(texture.Left, texture.Bottom), new(texture.Right, texture.Bottom),
        ];
        Triangles = QUAD;
    }

    internal SKVertices? Vertices
    {
        get
        {
            if (vertices is null && triangles.Length >= 3)
                vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, Array.ConvertAll(positions, static at => new SKPoint(at.X, at.Y)),
                    Array.ConvertAll(FirstCoords(), static at => new SKPoint(at.X, at.Y)), null, triangles);
            return vertices;
        }
    }

    /// <summary>How far along a ray in the mesh's own space the ray meets the mesh, from either side; infinite if it doesn't.</summary>
    internal float Hit(Ray ray)
    {
        if (MathF.Abs(ray.Direction.Z) < 1e-9f)
            return float.PositiveInfinity;

        float distance = -ray.Origin.Z / ray.Direction.Z;
        var at = new Vector2(ray.Origin.X + ray.Direction.X * distance, ray.Origin.Y + ray.Direction.Y * distance);
        return distance >= 0 && Contains(at) ? distance : float.PositiveInfinity;
    }

    private bool Contains(Vector2 point)
    {
        if (point.X < Bounds.Left || point.X > Bounds.Right || point.Y < Bounds.Top || point.Y > Bounds.Bottom)
            return false;

        for (int i = 0; i + 2 < triangles.Length; i += 3)
        {
            if (Triangulation.IsInside(point, Flat(i), Flat(i + 1), Flat(i + 2)))
                return true;
        }

        return false;

        Vector2 Flat(int index) => new(positions[triangles[index]].X, positions[triangles[index]].Y);
    }

    private Vector2[] FirstCoords() => firstCoords ?? Array.ConvertAll(positions, static at => new Vector2(at.X, at.Y));

    private void Change<T>(ref T field, T value)
    {
        field = value;
        // Drawings that still use the old vertices have a reference of their own to them.
        vertices?.Dispose();
        vertices = null;
        secondToFirst = null;
        Version++;
        if (positions.Length > 0)
            Bounds = MeshCoords.BoundsOf(positions);
    }
}
