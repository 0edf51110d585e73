namespace EmberAndOath.Client;

/// <summary>A view at an edge of the match, from which it slides in. Its children stand on a panel.</summary>
public sealed class EdgePanel : ViewFrame
{
    private readonly Panel panel;

    public EdgePanel(View view, Spot edge) : base(view)
    {
        AddChild(panel = new Panel { Place = Place.Fill() });
        Animate(Motion.SlideFrom(edge, Group, panel.Rect));
    }

    protected override Widget Room => panel;
}
