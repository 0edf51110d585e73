namespace EmberAndOath.Client;

/// <summary>Buys something, and says for how much.</summary>
public sealed class PriceButton : EmberButton
{
    public PriceButton() => Kind = ButtonKind.VERDIGRIS;

    public long Coins
    {
        set => Show("softcurrency", Formats.Number(value));
    }

    /// <summary>Real money, as the store writes it.</summary>
    public string Money
    {
        set => Show(null, value);
    }

    protected override void OnResized() => TextSize = MathF.Round(Height * 0.5f);

    protected override void Awake() => OnResized();

    private void Show(string? currency, string price)
    {
        Picture = currency;
        Text = Localization.Prepare(price);
    }
}
