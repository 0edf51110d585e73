/*
 * Fills a CardFace from a card type, its level and its count. The named methods are presets that
 * all lead to Show. Optional parts are off by default, except the cost, which stands in the corner
 * unless a preset says otherwise. The level text and the progress bar both depend on the card's
 * server data, found through CardProgressView.FindStat.
 */
namespace EmberAndOath.Client;

/// <summary>
/// Shows an action card with the data of the catalog. Each "Show" method sets everything but
/// <see cref="CardFace.IsPicked"/>, so a view can be reused for another card.
/// </summary>
public sealed class CardView : CardFace
{
    public enum CostDisplayType { NONE = 0, TOP_LEFT = 1, BOTTOM_CENTER = 2 }

    public void ShowWithLevel(CardType cardType, int cardLevel) => Show(cardType, cardLevel, 0, showName: true, showLevel: true);

    public void ShowWithLevelAndProgress(CardType cardType, int cardLevel, int cardCount) =>
        Show(cardType, cardLevel, cardCount, showName: true, showLevel: true, showProgress: true);

    /// <summary>Shows the cost, too.</summary>
    public void ShowNameOnly(CardType cardType) => Show(cardType, 0, 0, showName: true);

    public void ShowLocked(CardType cardType) => Show(cardType, 0, 0, grayscale: true, costDisplayType: CostDisplayType.NONE);

    public void ShowCostOnly(CardType cardType, CostDisplayType costDisplayType) => Show(cardType, 0, 0, costDisplayType: costDisplayType);

    /// <summary>
    /// Parts not asked for are cleared rather than skipped: an empty text or a null cost removes
    /// the strip or flame that an earlier card left.
    /// </summary>
    public void Show(CardType cardType, int cardLevel, int cardCount, bool showName = false, bool showLevel = false,
        bool showProgress = false, bool grayscale = false, CostDisplayType costDisplayType = CostDisplayType.TOP_LEFT)
    {
        Type = cardType;
        SetGrayscale(grayscale);
        Title = showName ? Localization.Say(cardType.GetNameKey()) : "";
        Cost = costDisplayType == CostDisplayType.NONE ? null : cardType.GetEnergyCost();
        IsCostAtBottom = costDisplayType == CostDisplayType.BOTTOM_CENTER;
        Level = showLevel ? WriteLevel(cardType, cardLevel) : "";
        cardProgressView.Active = showProgress;
        // The bar is filled only when shown; while hidden it may keep an earlier card's numbers.
        if (showProgress)
            cardProgressView.Initialize(cardType, cardLevel, cardCount);
    }

    public void SetGrayscale(bool grayscale) => IsOwned = !grayscale;

    private static string WriteLevel(CardType cardType, int cardLevel)
    {
        string level = Localization.Fill(LocKey.CARD_STATS_LEVEL, cardLevel);
        // Without server data the right side is null and the comparison is false, so the level
        // appears without the mark for the highest one.
        if (cardLevel >= CardProgressView.FindStat(cardType)?.GetMaxLevel())
            level += $" <size=80%>{Localization.LocalizeKey(LocKey.CARD_STATS_MAX_LEVEL_SHORT).ToUpperInvariant()}</size>";
        return Localization.Prepare(level);
    }
}
