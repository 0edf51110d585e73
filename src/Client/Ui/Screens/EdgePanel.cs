namespace EmberAndOath.Client;

/// <summary>A view on a panel that slides in from an edge of the screen.</summary>
public sealed class EdgePanel : ViewFrame
{
    private readonly Panel panel;

    public EdgePanel(View view, Spot edge) : base(view)
    {
        panel = AddChild(new Panel { Place = Place.Fill() });
        Animate(Motion.SlideFrom(edge, Group, panel.Rect));
    }

    protected override Widget Room => panel;
}
