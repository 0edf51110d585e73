using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Where a balloon stands that points at a territory: so that it opens towards the middle of the map.</summary>
internal static class MapBalloon
{
    private const float AWAY = 55;

    public static TooltipSide GetBestTooltipSide(Vector3 troopPosition, SKRect mapBounds)
    {
        float aside = troopPosition.X - mapBounds.MidX, far = 0.25f * mapBounds.Width;
        if (troopPosition.Y > mapBounds.MidY)
            return aside > far ? TooltipSide.BOTTOM_LEFT : aside < -far ? TooltipSide.BOTTOM_RIGHT : TooltipSide.BOTTOM;
        return aside > far ? TooltipSide.TOP_LEFT : aside < -far ? TooltipSide.TOP_RIGHT : TooltipSide.TOP;
    }

    /// <summary>In units of the map.</summary>
    public static Vector2 OffsetOf(TooltipSide side) => side switch
    {
        TooltipSide.TOP => new(0, AWAY),
        TooltipSide.BOTTOM => new(0, -AWAY),
        TooltipSide.TOP_LEFT => new(AWAY, AWAY),
        TooltipSide.TOP_RIGHT => new(-AWAY, AWAY),
        TooltipSide.BOTTOM_LEFT => new(AWAY, -AWAY),
        TooltipSide.BOTTOM_RIGHT => new(-AWAY, -AWAY),
        TooltipSide.RIGHT => new(-AWAY, 0),
        _ => new(AWAY, 0),
    };
}
