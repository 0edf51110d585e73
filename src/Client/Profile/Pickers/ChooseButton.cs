namespace EmberAndOath.Client;

/// <summary>The button below an item of a picker. It says "Choose", or shows the price if the item has to be bought first.</summary>
public sealed class ChooseButton : EmberButton
{
    /// <summary>The kind of button if there is nothing to pay.</summary>
    public ButtonKind FreeKind { get; init; } = ButtonKind.IRON;

    public void Show(Price price)
    {
        (string? currency, int amount) = price switch
        {
            { Diamonds: > 0 and var diamonds } => ("hardcurrency", diamonds),
            { Coins: > 0 and var coins } => ("softcurrency", coins),
            _ => (null, 0),
        };
        Kind = currency is null ? FreeKind : ButtonKind.VERDIGRIS;
        Picture = currency;
        Text = currency is null ? Localization.Say(LocKey.SELECT) : Localization.Prepare(Formats.Number(amount));
    }
}
