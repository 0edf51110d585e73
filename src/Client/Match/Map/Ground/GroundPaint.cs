using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The painted ground of one map: as seen from far at once, as a match begins with the whole map, and as seen from near on
/// the side. The next match is often on the same map, so the last paint from far is kept until that of another map is put away.
/// </summary>
internal sealed class GroundPaint
{
    private static GroundPaint? last;

    private readonly string? mapId;
    private readonly Vector2[] plan;
    private readonly Lazy<Pictures> far;
    private readonly Func<Pictures> paintNear;

    /// <param name="plan">All points that the painters start from: players change their maps.</param>
    public GroundPaint(string? mapId, Vector2[] plan, Func<GroundPainter> far, Func<GroundPainter> near, SKRect shore, SKRect land, SeaChart chart)
    {
        this.mapId = mapId;
        this.plan = plan;
        this.far = new(() => Paint(far()));
        paintNear = () => Paint(near());

        Pictures Paint(GroundPainter painter)
        {
            Task<SKImage> relief = Task.Run(() => painter.PaintRelief(land));
            return new Pictures(painter.PaintWater(shore, chart), relief.Result);
        }
    }

    public bool IsPainted => far.IsValueCreated;

    public Pictures Far => far.Value;

    /// <summary>The largest pictures of the game, 90 MB. They are not kept: whoever asks disposes them.</summary>
    public Task<Pictures> PaintNear() => Task.Run(paintNear);

    /// <summary>The paint of the last match, if it was on this map. Whoever takes it puts it away again.</summary>
    public static GroundPaint? TakeLast(string? mapId, Vector2[] plan)
    {
        if (last is not { } kept || kept.mapId != mapId || !kept.plan.AsSpan().SequenceEqual(plan))
            return null;

        last = null;
        return kept;
    }

    public void PutAway()
    {
        if (!IsPainted)
            return;

        last?.Far.Dispose();
        last = this;
    }

    public sealed class Pictures(SKImage water, SKImage relief) : IDisposable
    {
        public SKImage Water { get; private set; } = water;

        public SKImage Relief { get; private set; } = relief;

        /// <summary>Moves them to the graphics driver, one in each frame: they are large. Then only the main thread may dispose them.</summary>
        public IEnumerator HandOver()
        {
            Water = Engine.Pictures.HandOver(Water);
            yield return null;
            Relief = Engine.Pictures.HandOver(Relief);
        }

        public void Dispose()
        {
            Water.Dispose();
            Relief.Dispose();
        }
    }
}
