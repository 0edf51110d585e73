namespace EmberAndOath.Client;

/// <summary>Shows a pack of coins or diamonds: the amount, a picture, and what a VIP gets in addition.</summary>
public sealed class CurrencyHeap : Widget
{
    public readonly Image icon = new() { Touchable = false, KeepsAspect = true, Place = Place.Fill(20, 130, 20, 80) };
    public readonly AmountLabel amountLabel = new(104) { Place = Place.Top(130) };

    public readonly Caption vipExtraRewardLabel = new()
    {
        Format = TextStyle.Body(44, 700).In(Palette.BRASS.Light).Centred.Outlined(4), Place = Place.Bottom(70),
    };

    public CurrencyHeap() => Children = [icon, amountLabel, vipExtraRewardLabel];

    public static string Times(int amount) => Formats.Write($"<size=85>x</size>{amount}");

    /// <param name="currency">The tag of the currency's picture, such as <see cref="Price.COIN"/>.</param>
    public static string ExtraForVips(string currency, int amount) =>
        Localization.Say(LocKey.GET_EXTRA_REWARDS_SUBSCRIPTION, Formats.Write($"{currency}{amount}"));

    public void Show(Sprite? picture, int amount, string currency, int vipExtra)
    {
        icon.Sprite = picture;
        amountLabel.Text = Times(amount);
        vipExtraRewardLabel.Text = ExtraForVips(currency, vipExtra);
    }
}
