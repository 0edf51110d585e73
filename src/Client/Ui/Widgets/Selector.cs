using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A value between two arrows that lead to the one before and the next.</summary>
public sealed class Selector : Component
{
    public required Label label;
    public required Image prevArrow, nextArrow;

    public void SetText(string text) => label.Text = text;

    public void SetPrevButtonEnabled(bool enabled) => Show(prevArrow, enabled);

    public void SetNextButtonEnabled(bool enabled) => Show(nextArrow, enabled);

    private static void Show(Image arrow, bool enabled) => arrow.Color = new SKColorF(1, 1, 1, enabled ? 1 : 0.5f);
}
