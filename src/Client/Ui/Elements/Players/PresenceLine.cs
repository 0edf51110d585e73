/*
 * Puts a state's symbol to the left of a caption. Show sets both children together and keeps no
 * state of its own, so a change of background needs another call.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A symbol and a short text that tell what a player is doing.</summary>
public sealed class PresenceLine : Widget
{
    private readonly Image presenceIcon = new() { Touchable = false, KeepsAspect = true, Place = Place.At(Spot.LEFT, 0, 0, 44, 44) };
    private readonly Caption presenceLabel = new() { Place = Place.Fill(54, 0, 0, 0) };

    public PresenceLine()
    {
        AddChild(presenceIcon);
        AddChild(presenceLabel);
        (Width, Height) = (560, 60);
    }

    public void Show(PresenceState state, string text, bool isOnVellum)
    {
        // The background decides first: on vellum, offline players get the same colour as the
        // others.
        SKColor color = isOnVellum ? Palette.PAPER_QUIET : state == PresenceState.OFFLINE ? Palette.TEXT_FAINT : Palette.TEXT_QUIET;
        presenceIcon.Sprite = state.GetSprite();
        presenceLabel.Format = TextStyle.Body(42, 500).In(color);
        presenceLabel.Text = text;
    }
}
