namespace EmberAndOath.Client;

/// <summary>A darkened screen with a light in it, for the moment in which something is won.</summary>
public sealed class Showroom : ViewFrame
{
    private readonly Box table = new() { Place = Place.Centre(3840, 2160) };

    /// <param name="behind">Fills the screen behind the content: what takes a tap anywhere.</param>
    public Showroom(View view, Limelight light, Widget? behind = null) : base(view)
    {
        AddChild(new Backdrop { Touchable = true, Darkness = 0.7f });
        AddChild(light);
        AddChild(new Sparks { Place = Place.Fill() });
        if (behind is not null)
            AddChild(behind);
        AddChild(table);
        Animate(Motion.PutDown(Group, table.Transform));
    }

    /// <summary>Content places itself on the smallest screen there is, which lies in the middle of the real one.</summary>
    protected override Widget Room => table;
}
