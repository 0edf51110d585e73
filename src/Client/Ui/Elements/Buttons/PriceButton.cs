namespace EmberAndOath.Client;

/// <summary>A button that buys something and shows the price.</summary>
public sealed class PriceButton : EmberButton
{
    public PriceButton() => Kind = ButtonKind.VERDIGRIS;

    public long Coins
    {
        set => Show("softcurrency", Formats.Number(value));
    }

    /// <summary>A price in real money, formatted by the store.</summary>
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
