/*
 * Draws its mesh once with each paint that the material's look supplies, one over the other. The
 * paints are kept between drawings and made anew when the stamp changes for a reason other than
 * movement, or each time while the look is moving.
 */
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Shows a mesh in a material.</summary>
public class MeshRenderer(Material material) : MaterialRenderer(material)
{
    private readonly List<SKPaint> paints = [];
    private Mesh? mesh;
    private long painted = -1;

    public MeshRenderer(Material material, Mesh mesh) : this(material) => this.mesh = mesh;

    public Mesh? Mesh { get => mesh; set => Change(ref mesh, value); }

    internal override bool IsMoving => Material.Look.IsMoving;

    internal override long Stamp => base.Stamp + (mesh?.Version ?? 0);

    internal override void Draw(SKCanvas canvas, in Projection view)
    {
        if (mesh?.Vertices is not { } vertices)
            return;

        RefreshPaints(mesh);
        int saved = canvas.Save();
        Enter(canvas, view);
        foreach (SKPaint paint in paints)
            canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
        canvas.RestoreToCount(saved);
    }

    protected override void OnDestroy() => DropPaints();

    private void RefreshPaints(Mesh shown)
    {
        // The transform's version is taken out of the stamp, so an object that only moves keeps
        // its paints; changes of mesh, material or values still replace them.
        long wanted = Stamp - Transform.Version;
        if (painted == wanted && !Material.Look.IsMoving)
            return;

        painted = wanted;
        DropPaints();
        Material.Look.Paint(paints, Values, shown);
    }

    private void DropPaints()
    {
        foreach (SKPaint paint in paints)
            paint.Dispose();
        paints.Clear();
    }
}
