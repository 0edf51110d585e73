/*
 * Layers the cup of an event over a faint wreath that fills the widget. Both pictures stay hidden
 * until Show picks the sprites for a type, and the wreath appears just for types with series.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The large picture of an event. Tournaments and eliminations have a wreath around it.</summary>
public sealed class EventCup : Widget
{
    private readonly Image wreath = new() { Touchable = false, KeepsAspect = true, Place = Place.Fill(), Active = false };
    private readonly Image cupImage = new() { Touchable = false, KeepsAspect = true, Place = Place.Fill(), Active = false };

    public EventCup()
    {
        Children = [wreath, cupImage];
        wreath.Color = Palette.BRASS.Light.Fade(0.26f);
        // Anchors the cup from 7% to 93% of the widget, so it takes up 86% each way and leaves a
        // rim for the wreath.
        cupImage.Rect.SetAnchors(new Vector2(0.07f), new Vector2(0.93f), new Vector2(0.5f));
    }

    public void Show(GameEventType type)
    {
        wreath.Sprite = Artwork.Picture("Large_Wreath");
        wreath.Active = type.HasSeries();
        cupImage.Sprite = type.GetLargeCupSprite();
        cupImage.Active = true;
    }
}
