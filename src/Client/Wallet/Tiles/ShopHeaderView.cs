/*
 * Shows three balances from the player's economy record side by side and keeps them current while
 * the header is enabled. Enabling it subscribes to the three values and then sets the counters at
 * once through UpdateUI; later changes arrive in the private handlers, which pass them on with
 * immediate off. Both ways end in the same Update methods, which hand the number to the animator
 * of that counter. GetDestination is separate: it only tells a reward animation where to fly.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The player's coins, diamonds and token doublers, at the top of the screens that sell something.</summary>
public sealed class ShopHeaderView : Widget
{
    public readonly CurrencyCounter coins = new() { Picture = "softcurrency", Width = 360, Touchable = false };
    public readonly CurrencyCounter diamonds = new() { Picture = "hardcurrency", Width = 310, Touchable = false };
    public readonly CurrencyCounter tokenDoublers = new() { Picture = "TokenX2", Width = 280, Touchable = false };

    /// <summary>
    /// Each one is made by AddCounting on its own counter, so the constructor must run that before
    /// anything calls an Update method.
    /// </summary>
    private readonly NumericLabelAnimator coinsLabelAnimator, diamondsLabelAnimator, tokenDoublersLabelAnimator;

    public ShopHeaderView()
    {
        coinsLabelAnimator = coins.AddCounting();
        diamondsLabelAnimator = diamonds.AddCounting();
        tokenDoublersLabelAnimator = tokenDoublers.AddCounting();
        AddChild(new Row { Place = Place.Fill(), Along = Align.CENTRE, Spacing = 40, Children = [coins, diamonds, tokenDoublers] });
        Width = 1060;
        Height = 104;
    }

    private static EconomyInfo Economy => InformationController.Instance.UserInfo.economyInfo;

    /// <summary>The place of a currency's picture on the screen, to which bought currency flies.</summary>
    public Vector3 GetDestination(RewardItemAnimType type)
    {
        // Any type other than coins and token doublers ends at the diamonds, so a new currency
        // needs a case of its own here.
        RectTransform counter = type switch
        {
            RewardItemAnimType.SOFT_CURRENCY => coins.Rect,
            RewardItemAnimType.TOKEN_DOUBLER => tokenDoublers.Rect,
            _ => diamonds.Rect,
        };
        // Takes the counter's minimum x and half its height, not its centre: with Min (10, 20) and
        // Height 100, the point is (10, 70) before the conversion to world space.
        return counter.ToWorld(new Vector3(counter.Min + new Vector2(0, counter.Height / 2), 0));
    }

    public void UpdateUI()
    {
        UpdateCoins(Economy.softCurrency.Value, immediate: true);
        UpdateDiamonds(Economy.hardCurrency.Value, immediate: true);
        UpdateTokenDoublers(Economy.tokenBoostAmount.Value, immediate: true);
    }

    public void UpdateCoins(int value, bool immediate) => coinsLabelAnimator.Follow(value, immediate);

    public void UpdateDiamonds(int value, bool immediate) => diamondsLabelAnimator.Follow(value, immediate);

    public void UpdateTokenDoublers(int value, bool immediate) => tokenDoublersLabelAnimator.Follow(value, immediate);

    protected override void OnEnable()
    {
        WhileEnabled.Listen(Economy.softCurrency.OnValueChanged, OnCoinsChanged);
        WhileEnabled.Listen(Economy.hardCurrency.OnValueChanged, OnDiamondsChanged);
        WhileEnabled.Listen(Economy.tokenBoostAmount.OnValueChanged, OnTokenDoublersChanged);
        // The events report only changes, so the values that are already there have to be fetched
        // once.
        UpdateUI();
    }

    private void OnCoinsChanged(int value, int previous) => UpdateCoins(value, immediate: false);

    private void OnDiamondsChanged(int value, int previous) => UpdateDiamonds(value, immediate: false);

    private void OnTokenDoublersChanged(int value, int previous) => UpdateTokenDoublers(value, immediate: false);
}
