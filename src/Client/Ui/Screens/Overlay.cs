namespace EmberAndOath.Client;

/// <summary>A view with one widget in front of the screen. The rest of the screen stays visible and touchable.</summary>
public sealed class Overlay : ViewFrame
{
    public Overlay(View view, Widget piece) : base(view)
    {
        AddChild(piece);
        Animate(Motion.PutDown(Group, piece.Transform));
    }
}
