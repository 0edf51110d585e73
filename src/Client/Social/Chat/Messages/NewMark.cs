using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The line between read and new messages.</summary>
public sealed class NewMark : Widget
{
    public const float HEIGHT = 96;

    private static readonly Gradient LINE =
        new((0, Palette.WAX.Bright.Fade(0)), (0.2f, Palette.WAX.Bright), (0.8f, Palette.WAX.Bright), (1, Palette.WAX.Bright.Fade(0)));

    public NewMark()
    {
        Touchable = false;
        AddChild(new Ribbon { Text = Localization.Say(LocKey.NEW), TextSize = 46, Place = Place.Centre(320, 72) });
    }

    protected override void Draw(SKCanvas canvas) => canvas.Fill(SKRect.Create(0, Height / 2 - 2, Width, 4), LINE.Across(0, Width));
}
