namespace EmberAndOath.Client;

/// <summary>How much height a row or column should keep for something.</summary>
public sealed class LayoutElementAnim : NumberAnim
{
    public LayoutElement? layoutElement;
    public float from, to;

    protected override bool HasTarget => layoutElement != null;

    protected override float From => from;

    protected override float To => to;

    protected override float Current
    {
        get => layoutElement!.PreferredHeight;
        set => layoutElement!.PreferredHeight = value;
    }
}
