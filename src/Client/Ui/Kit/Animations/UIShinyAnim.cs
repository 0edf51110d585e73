namespace EmberAndOath.Client;

/// <summary>Lets a band of light run over a picture.</summary>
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
