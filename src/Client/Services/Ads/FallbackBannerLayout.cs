namespace EmberAndOath.Client;

/// <summary>The banner that promotes another game of ours: one wide button at the bottom of the screen.</summary>
public static class FallbackBannerLayout
{
    public static SceneObject Build(string text, Action open)
    {
        var button = new EmberButton
        {
            Text = PlayerText.Line(text),
            Kind = ButtonKind.IRON,
            Width = 1100,
            Height = 140,
            Place = Place.At(Spot.BOTTOM, 0, 24),
        };
        button.onClick += open;
        return UIManager.Instance.overlayUI.AddChild(button).SceneObject;
    }
}
