using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Places a balloon that points at a territory so that it opens towards the middle of the map.</summary>
internal static class MapBalloon
{
    private const float AWAY = 55, ASIDE = 39;

    public static TooltipSide GetBestTooltipSide(Vector3 troopPosition, SKRect mapBounds)
    {
        float aside = troopPosition.X - mapBounds.MidX, far = 0.25f * mapBounds.Width;
        if (troopPosition.Y > mapBounds.MidY)
            return aside > far ? TooltipSide.BOTTOM_LEFT : aside < -far ? TooltipSide.BOTTOM_RIGHT : TooltipSide.BOTTOM;
        return aside > far ? TooltipSide.TOP_LEFT : aside < -far ? TooltipSide.TOP_RIGHT : TooltipSide.TOP;
    }

    /// <summary>
    /// The distance from the middle of the troops' chip to the balloon, in units of the interface, so that the chip stays free at every zoom.
    /// </summary>
    public static Vector2 OffsetOf(TooltipSide side) => side switch
    {
        TooltipSide.TOP => new(0, AWAY + HelpBalloon.REACH),
        TooltipSide.BOTTOM => new(0, -AWAY - HelpBalloon.REACH),
        TooltipSide.TOP_LEFT => new(-ASIDE, ASIDE + HelpBalloon.REACH),
        TooltipSide.TOP_RIGHT => new(ASIDE, ASIDE + HelpBalloon.REACH),
        TooltipSide.BOTTOM_LEFT => new(-ASIDE, -ASIDE - HelpBalloon.REACH),
        TooltipSide.BOTTOM_RIGHT => new(ASIDE, -ASIDE - HelpBalloon.REACH),
        TooltipSide.RIGHT => new(AWAY + HelpBalloon.REACH, 0),
        _ => new(-AWAY - HelpBalloon.REACH, 0),
    };
}
