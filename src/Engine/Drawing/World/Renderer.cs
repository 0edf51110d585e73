using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>What lies under what in the world, whatever its order and distance.</summary>
public enum SortingLayer { BACKGROUND, TERRITORIES, OVERLAY, DEFAULT }

/// <summary>Something that cameras see. See <see cref="Camera"/> for all kinds.</summary>
public abstract class Renderer : Component
{
    private SortingLayer sortingLayer = SortingLayer.DEFAULT;
    private int sortingOrder;
    private long changes, drawnStamp;
    private bool facesCamera;

    public SortingLayer SortingLayer { get => sortingLayer; set => Change(ref sortingLayer, value); }

    /// <summary>Within the sorting layer higher ones are drawn above lower ones.</summary>
    public int SortingOrder { get => sortingOrder; set => Change(ref sortingOrder, value); }

    /// <summary>
    /// Meshes, sprites and canvases lie in the plane of their object, and lean with it towards the sides of a tilted view.
    /// With this they stand upright instead, as texts and figures should.
    /// </summary>
    public bool FacesCamera { get => facesCamera; set => Change(ref facesCamera, value); }

    /// <summary>
    /// It changes so faintly by itself that a few drawings a second are enough. For it alone the whole map isn't drawn in each
    /// frame; whenever something else is drawn, so is this.
    /// </summary>
    public bool IsFaint { get; init; }

    /// <summary>Distance from the camera that draws just now.</summary>
    internal float Distance { get; set; }

    /// <summary>It looks different in each frame, even if nobody touches it.</summary>
    internal virtual bool IsMoving => false;

    /// <summary>
    /// Another number whenever the renderer may look different. A version can be smaller after its owner was replaced;
    /// <c>changes</c> outweighs that.
    /// </summary>
    internal virtual long Stamp => (changes << 32) + Transform.Version;

    internal bool NeedsDrawing => IsMoving || drawnStamp != Stamp;

    /// <summary>For how many drawings it has looked the same.</summary>
    internal int StillFrames { get; private set; }

    protected override void OnEnable() => WorldPainter.Add(this);

    protected override void OnDisable() => WorldPainter.Remove(this);

    /// <summary>Draws into the picture that the projection describes.</summary>
    internal abstract void Draw(SKCanvas canvas, in Projection view);

    /// <summary>Moves a canvas to where the x and y of this object are drawn, y up.</summary>
    protected void Enter(SKCanvas canvas, in Projection view)
    {
        SKMatrix place = facesCamera ? view.Facing(Transform.LocalToWorld) : view.OnPlane(Transform.LocalToWorld);
        canvas.Concat(in place);
    }

    internal void CountStillFrames() => StillFrames = NeedsDrawing ? 0 : StillFrames + 1;

    internal void RememberLook()
    {
        _ = Transform.LocalToWorld;   // so that its next change is counted
        drawnStamp = Stamp;
    }

    protected void LookChanged() => changes++;

    /// <summary>Sets a field and has the renderer drawn again, if the value is a new one.</summary>
    protected bool Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;

        field = value;
        changes++;
        return true;
    }
}

/// <summary>A renderer whose look is a material.</summary>
public abstract class MaterialRenderer : Renderer
{
    private Material material;
    private bool ownsMaterial;

    protected MaterialRenderer(Material material)
    {
        this.material = material;
        Values = new MaterialValues(material.Values);
    }

    /// <summary>Shared with everybody else who was given it. Values set on this renderer stay when it changes.</summary>
    public Material Material
    {
        get => material;
        set
        {
            if (ReferenceEquals(material, value))
                return;

            material = value;
            ownsMaterial = false;
            Values.Fallback = value.Values;
            LookChanged();
        }
    }

    /// <summary>A copy that belongs to this renderer alone, made when it is first asked for.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (!ownsMaterial)
            {
                Material = material.Copy();
                ownsMaterial = true;
            }

            return material;
        }
    }

    /// <summary>This renderer's own values. What isn't set here reads as the material has it.</summary>
    public MaterialValues Values { get; }

    public SKColorF Color { get => Values.Color; set => Values.Color = value; }

    internal override long Stamp => base.Stamp + Values.Version;
}
