/*
 * Draws a side row of fixed purpose: vellum while its content is on display, otherwise a dark
 * plate whose brass edge goes from 0.55 opacity to full under the pointer.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The buttons for friends and support, below the channels.</summary>
public sealed class ChatSideButton : ChatSideRow
{
    public new const float HEIGHT = 156;

    private const float BITE = 30;
    private static readonly Gradient REST = new(Palette.SOOT_3, Palette.SOOT_2, Palette.SOOT_1);

    public ChatSideButton(LocKey text, string symbolName, string alertKey)
    {
        label.Text = Localization.Say(text);
        symbol.Symbol = symbolName;
        // Must be set before the row is enabled, because the base class then looks up the alerts
        // under this key.
        badge.alertKey = alertKey;
        label.Place = Place.Fill(TEXT_LEFT, 0, 40, 0);
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (IsCurrent)
            canvas.Vellum(Width, Height, BITE);
        else
            canvas.SootPlate(Shapes.Plate(Width, Height, BITE), REST, Palette.BRASS.Base.Fade(State == ControlState.HOVER ? 1 : 0.55f), inset: 12);

        if (State == ControlState.FOCUSED)
            canvas.FocusLine(Width, Height, BITE);
    }
}
