namespace EmberAndOath.Client;

/// <summary>What a victory is shown on: the darkened map with light from behind the winner.</summary>
public sealed class Celebration : ViewFrame
{
    public Celebration(View view) : base(view)
    {
        AddChild(new Dim());
        AddChild(new LightRays { Place = Place.Fill(0, -900, 0, 340), Color = Palette.BRASS.Bright.Fade(0.16f) });
        AddChild(new Sparks { Place = Place.Fill() });
        Animate(new AnimController
        {
            animations =
            {
                new Anim(AnimConstants.OpenKey) { new FadeAnim { canvasGroup = Group, duration = Motion.NORMAL } },
                new Anim(AnimConstants.CloseKey) { new FadeAnim { canvasGroup = Group, fadeFrom = 1, fadeTo = 0, duration = Motion.LEAVING } },
            },
        });
    }
}
