namespace EmberAndOath.Client;

/// <summary>Changes the preferred height, or width, of an element in a row or column.</summary>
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
