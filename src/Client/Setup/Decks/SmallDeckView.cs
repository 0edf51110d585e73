namespace EmberAndOath.Client;

/// <summary>Shows the cards of a deck side by side, as high as this widget. They can't be touched.</summary>
public sealed class SmallDeckView : Widget
{
    private readonly Row cardsContainer = new() { Place = Place.Fill(), Along = Align.CENTRE };
    private readonly ObjectPool<SmallDeckCardItem, (CardType type, int level)> cardPool;

    public SmallDeckView()
    {
        Touchable = false;
        AddChild(cardsContainer.Pool(out cardPool, () => SmallDeckCardItem.Build(this)));
    }

    /// <summary>False for the practice deck, in which every card has its highest level.</summary>
    public bool ShowsLevels { get; init; } = true;

    public void UpdateUI(IReadOnlyList<CardType> cardTypes) => UpdateUI(cardTypes, [.. cardTypes.Select(card => card.GetMaxLevel())]);

    public void UpdateUI(IReadOnlyList<CardType> cardTypes, IReadOnlyList<int> cardLevels)
    {
        if (cardLevels.Count < cardTypes.Count)
        {
            Log.Error($"The deck {RulesJson.Write(cardTypes)} has only the levels {RulesJson.Write(cardLevels)}");
            return;
        }

        cardPool.Set(cardTypes.Zip(cardLevels));
        OnResized();
    }

    protected override void OnResized()
    {
        cardsContainer.Spacing = Height / 7;
        foreach (SmallDeckCardItem item in cardPool?.GetItems() ?? [])
            item.cardImage.Size = Height;
    }
}
