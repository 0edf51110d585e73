namespace EmberAndOath.Client;

/// <summary>A view that lies over everything and leaves the rest of the screen in reach; its one piece is put down.</summary>
public sealed class Overlay : ViewFrame
{
    public Overlay(View view, Widget piece) : base(view)
    {
        AddChild(piece);
        Animate(Motion.PutDown(Group, piece.Transform));
    }
}
