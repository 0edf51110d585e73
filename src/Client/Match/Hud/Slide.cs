namespace EmberAndOath.Client;

/// <summary>A view of a match that comes from its edge of the screen and stands on no panel of its own.</summary>
public sealed class Slide : ViewFrame
{
    private readonly Box slider;

    public Slide(View view, Spot edge) : base(view)
    {
        AddChild(slider = new Box { Place = Place.Fill() });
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
