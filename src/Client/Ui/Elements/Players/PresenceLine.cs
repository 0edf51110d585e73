using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A dot and a few words on what a player is doing.</summary>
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

    /// <param name="away">How long ago a player who is offline was last seen.</param>
    public void Show(PresenceState state, TimeSpan away = default, bool isOnVellum = false) => Show(
        state, Localization.Say(state.GetLocKey(), StringUtils.GetShortTimeString(away, Localization.SelectedLanguageCursive)), isOnVellum);

    public void Show(PresenceState state, string text, bool isOnVellum)
    {
        SKColor color = isOnVellum ? Palette.PAPER_QUIET : state == PresenceState.OFFLINE ? Palette.TEXT_FAINT : Palette.TEXT_QUIET;
        presenceIcon.Sprite = state.GetSprite();
        presenceLabel.Format = TextStyle.Body(42, 500).In(color);
        presenceLabel.Text = text;
    }
}
