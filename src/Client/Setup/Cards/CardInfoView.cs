using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>One card, large: what it does, what it costs, how it grows, and a small map on which it is played.</summary>
public sealed class CardInfoView : View
{
    public Modal panel = null!;
    public CardView cardView = null!;
    public Caption cardRarityLabel = null!, cardDescriptionLabel = null!;
    public FactTile energyCostLabel = null!, cooldownLabel = null!;
    public CardLevelTableView cardLevelTableView = null!;
    public Widget sideColumn = null!, demoFrame = null!, stealPanel = null!, cardsAffectedPanel = null!;
    public CameraImage demoPicture = null!;
    public ObjectPool<CardInfoCardLayoutItem, int> stealPool = null!;
    public ObjectPool<CardInfoCardItem, CardType> cardsAffectedPool = null!;

    private MapPreview? mapPreview;

    public void UpdateUI(CardType cardType, bool unlocked, int cardLevel, int cardCount, bool offline)
    {
        cardView.Show(cardType, cardLevel, cardCount, showName: true, showLevel: offline || unlocked, showProgress: unlocked && !offline);
        panel.Title = Localization.Say(cardType.GetNameKey());
        cardRarityLabel.Text = Localization.Say(cardType.GetRarity().GetLocKey());
        cardRarityLabel.Format = cardRarityLabel.Format.In(CardLook.Metal(cardType).Bright);
        cardDescriptionLabel.Text = Localization.Say(cardType.GetDescriptionKey());
        energyCostLabel.Value = cardType.GetEnergyCost().ToString(CultureInfo.InvariantCulture);
        cooldownLabel.Value = cardType.GetCooldown(cardLevel).ToString(CultureInfo.InvariantCulture);
        cardLevelTableView.Active = cardType.HasLevelTable();
        if (cardLevelTableView.Active)
            cardLevelTableView.Initialize(cardType, cardLevel);
        ShowRelatedCards(cardType);
        ShowDemo(cardType);
        sideColumn.Active = demoFrame.Active || cardsAffectedPanel.Active || stealPanel.Active;
        panel.PanelWidth = sideColumn.Active ? ModalPanel.WIDE : ModalPanel.NARROW;
    }

    protected override void OnDisable() => StopDemo();

    private void ShowRelatedCards(CardType cardType)
    {
        stealPanel.Active = cardType == CardType.STEAL_CARD;
        stealPool.Set(stealPanel.Active ? Card.STEAL_CARDS_LEVEL.Keys : []);
        IReadOnlyList<CardType> affected = cardType switch
        {
            CardType.BUNKER => Card.CARDS_AFFECTED_BY_BUNKER,
            CardType.SABOTAGE => Card.CARDS_AFFECTED_BY_SABOTAGE,
            _ => [],
        };
        cardsAffectedPanel.Active = affected.Count > 0;
        cardsAffectedPool.Set(affected);
    }

    private void ShowDemo(CardType cardType)
    {
        StopDemo();
        demoFrame.Active = MapPreview.IsCardSupported(cardType);
        if (demoFrame.Active)
            (mapPreview ??= MapPreview.Build(Scenes.Active.Root, demoPicture)).PreviewCard(cardType, loop: true);
    }

    private void StopDemo()
    {
        if (mapPreview != null)
            mapPreview.Stop();
    }
}
