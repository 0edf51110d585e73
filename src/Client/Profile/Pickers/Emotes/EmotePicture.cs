/*
 * Shows an emote as an animated icon, a still sprite or a translated phrase, and can be reused for
 * another emote by calling Show again.
 */
namespace EmberAndOath.Client;

/// <summary>An emote in a menu: a still or animated face, or a phrase.</summary>
public sealed class EmotePicture : Widget
{
    private readonly Image icon = new() { KeepsAspect = true, Touchable = false, Place = Place.Fill() };
    private readonly Caption phrase = new() { Format = TextStyle.LABEL.Centred with { Wrap = true }, Place = Place.Fill(-30, 0, -30, 0) };
    private Widget? animatedIcon;

    public EmotePicture() => Children = [icon, phrase];

    public void Show(EmoteType emote, bool moves)
    {
        // The previous animation is a child of its own, so it must go before the next emote is
        // shown.
        animatedIcon?.SceneObject.Destroy();
        animatedIcon = moves ? emote.GetAnimatedIcon() : null;
        if (animatedIcon is not null)
            AddChild(animatedIcon).Place = Place.Fill();

        // The still icon also stands in when no animated one is returned.
        icon.Active = emote.IsIcon() && animatedIcon is null;
        icon.Sprite = icon.Active ? emote.GetSprite() : null;
        phrase.Text = emote.IsText() ? Localization.Say(emote.GetLocKey()) : "";
    }
}
