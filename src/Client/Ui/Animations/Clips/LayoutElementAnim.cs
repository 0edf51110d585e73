namespace EmberAndOath.Client;

/// <summary>How much height, or width, a row or column should keep for something.</summary>
public sealed class LayoutElementAnim : NumberAnim
{
    public LayoutElement? layoutElement;
    public float from, to;
    public bool isWidth;

    protected override bool HasTarget => layoutElement != null;

    protected override float From => from;

    protected override float To => to;

    protected override float Current
    {
        get => isWidth ? layoutElement!.PreferredWidth : layoutElement!.PreferredHeight;
        set => _ = isWidth ? layoutElement!.PreferredWidth = value : layoutElement!.PreferredHeight = value;
    }
}
