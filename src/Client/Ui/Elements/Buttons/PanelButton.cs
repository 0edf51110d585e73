using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A panel that is one large button, such as a tile of the shop.</summary>
public class PanelButton : Button
{
    public PanelButton() => SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SOFT });

    /// <summary>The size of the notches at its corners.</summary>
    public float Bite { get; init; } = 40;

    /// <summary>Whether it glows, because it is selected or has a reward to claim.</summary>
    public bool IsLit { get; set => ChangeLook(ref field, value); }

    protected override void StateChanged(ControlState state) => Redraw();

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, Bite);
        if (IsLit)
            canvas.Glow(plate, Palette.EMBER.Bright, 60, isChosen: true);
        else if (State == ControlState.HOVER)
            canvas.Drop(plate, Shadow.Glow(Palette.BRASS.Bright, 46, 0.5f));
        canvas.SootPanel(Width, Height, Bite);
        if (State == ControlState.PRESSED)
            canvas.Fill(plate, SKColors.Black.Fade(0.25f));
        if (State == ControlState.FOCUSED)
            canvas.FocusLine(Width, Height, Bite);
    }
}
