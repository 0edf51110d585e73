/*
 * Drives an image's Shine value from one factor to another, by default from 0 to 1. Current relies
 * on HasTarget for a non-null image.
 */
namespace EmberAndOath.Client;

/// <summary>Moves a band of light across an image.</summary>
public sealed class UIShinyAnim : NumberAnim
{
    public Image? uiShiny;
    public float effectFactorFrom, effectFactorTo = 1;

    protected override bool HasTarget => uiShiny != null;

    protected override float From => effectFactorFrom;

    protected override float To => effectFactorTo;

    protected override float Current
    {
        get => uiShiny!.Shine;
        set => uiShiny!.Shine = value;
    }
}
