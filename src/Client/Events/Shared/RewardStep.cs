using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The step below a reward, with a text that says for what it is given. Those of the best three places look like metal.</summary>
public sealed class RewardStep : Widget
{
    private static readonly Gradient PLAIN = new(Palette.SOOT_4, Palette.SOOT_2);
    private static readonly Gradient[] METALS =
    [
        new(Palette.BRASS.Light, Palette.BRASS.Bright, Palette.BRASS.Base),
        new(SKColors.White, Palette.Rgb(0xDAD6CE), Palette.Rgb(0xA29C94)),
        new(Palette.Rgb(0xFFDDB8), Palette.Rgb(0xD9935A), Palette.Rgb(0xA9622E)),
    ];

    public readonly Caption positionLabel = new() { Place = Place.Fill(14, 4, 14, 4) };

    private Gradient face = PLAIN;

    public RewardStep()
    {
        Touchable = false;
        Children = [positionLabel];
    }

    /// <param name="place">Counted from 0; null if the reward isn't given for a place.</param>
    public void Show(string text, int? place)
    {
        ChangeLook(ref face, METALS.ElementAtOrDefault(place ?? -1) ?? PLAIN);
        positionLabel.Format = TextStyle.Display(place == 0 ? 60 : 48).In(face == PLAIN ? Palette.TEXT : Palette.PAPER_INK).Centred
            with { Wrap = true, MinSize = 30 };
        positionLabel.Text = Localization.Prepare(text);
    }

    protected override void Draw(SKCanvas canvas) => canvas.Strip(SKRect.Create(Width, Height), 14, face);
}
