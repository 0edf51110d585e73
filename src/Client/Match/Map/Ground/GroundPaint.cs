using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The painted pictures of one map's ground, for two zoom levels. A match begins with the whole map, so those for the far view are
/// needed first. They are kept after the match, because the next one is often on the same map.
/// </summary>
internal sealed class GroundPaint
{
    private static GroundPaint? last;

    private readonly string? mapId;
    private readonly Vector2[] points;
    private readonly Lazy<Pictures> far;
    private readonly Func<Pictures> paintNear;

    /// <param name="points">All points of the map. They tell whether a custom map was changed since it was painted.</param>
    public GroundPaint(string? mapId, Vector2[] points, Func<GroundPainter> far, Func<GroundPainter> near, SKRect shore, SKRect land, SeaChart chart)
    {
        this.mapId = mapId;
        this.points = points;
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

    /// <summary>Paints the pictures for the near view. They take 90 MB, so they are not kept: the caller disposes them.</summary>
    public Task<Pictures> PaintNear() => Task.Run(paintNear);

    /// <summary>Takes over the pictures of the last match, if it was on this map; otherwise null.</summary>
    public static GroundPaint? TakeLast(string? mapId, Vector2[] points)
    {
        if (last is not { } kept || kept.mapId != mapId || !kept.points.AsSpan().SequenceEqual(points))
            return null;

        last = null;
        return kept;
    }

    /// <summary>Keeps the far pictures for the next match, in place of those of the map before.</summary>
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

        /// <summary>
        /// Moves the pictures to the graphics driver, only one in each frame because they are large. From then on they must be disposed on
        /// the main thread.
        /// </summary>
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
