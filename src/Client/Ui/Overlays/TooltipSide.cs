namespace EmberAndOath.Client;

/// <summary>The side of a widget or place on which a menu or balloon appears.</summary>
public enum TooltipSide
{
    TOP = 0,
    BOTTOM = 1,
    TOP_LEFT = 2,
    TOP_RIGHT = 3,
    BOTTOM_LEFT = 4,
    BOTTOM_RIGHT = 5,
    RIGHT = 6,
    LEFT = 7,
}
