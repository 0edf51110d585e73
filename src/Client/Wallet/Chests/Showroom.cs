namespace EmberAndOath.Client;

/// <summary>The frame of screens that present a reward: a dark background with a light behind the content.</summary>
public sealed class Showroom : ViewFrame
{
    private readonly Box table = new() { Place = Place.Centre(3840, 2160) };

    /// <param name="behind">Fills the screen behind the content, for example a button for clicks anywhere.</param>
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

    /// <summary>Has the size of the smallest supported screen, and is in the middle of larger ones.</summary>
    protected override Widget Room => table;
}
