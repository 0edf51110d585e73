namespace EmberAndOath.Client;

/// <summary>A view that fills the room it is given, and is put down as a whole.</summary>
public sealed class Page : ViewFrame
{
    public Page(View view) : base(view) => Animate(Motion.PutDown(Group, Transform));
}
