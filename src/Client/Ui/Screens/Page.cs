namespace EmberAndOath.Client;

/// <summary>A view that fills its parent.</summary>
public sealed class Page : ViewFrame
{
    public Page(View view) : base(view) => Animate(Motion.PutDown(Group, Transform));
}
