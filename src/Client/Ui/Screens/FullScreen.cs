namespace EmberAndOath.Client;

/// <summary>A view that covers the whole screen. All menus have the same backdrop, so only the widget on it is animated.</summary>
public sealed class FullScreen : ViewFrame
{
    public FullScreen(View view, Widget piece) : base(view)
    {
        AddChild(new Backdrop { Touchable = true });
        AddChild(piece);
        Animate(Motion.PutDown(Group, piece.Transform));
    }
}
