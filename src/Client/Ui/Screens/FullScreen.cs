namespace EmberAndOath.Client;

/// <summary>A view that takes the whole screen. Its ground is the one behind every menu, so only what stands on it moves.</summary>
public sealed class FullScreen : ViewFrame
{
    public FullScreen(View view, Widget piece) : base(view)
    {
        AddChild(new Backdrop { Touchable = true });
        AddChild(piece);
        Animate(Motion.PutDown(Group, piece.Transform));
    }
}
