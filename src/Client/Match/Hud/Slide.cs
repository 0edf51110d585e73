namespace EmberAndOath.Client;

/// <summary>The frame of a view that slides in from an edge of the screen. It draws no panel.</summary>
public sealed class Slide : ViewFrame
{
    private readonly Box slider;

    public Slide(View view, Spot edge) : base(view)
    {
        slider = AddChild(new Box { Place = Place.Fill() });
        Animate(Motion.SlideFrom(edge, Group, slider.Rect));
    }

    public new IEnumerable<Widget> Children
    {
        init
        {
            foreach (Widget child in value)
                slider.AddChild(child);
        }
    }
}
