/*
 * Shows whatever card UpdateUI is given, and can be updated any number of times while it is open.
 * UpdateUI fills the card and the facts, then decides which buttons, related cards and demo are
 * visible, and sets the panel's width last. The demo runs on a map that is built by a routine when
 * first needed and kept for later cards; shownDemo remembers which card and level it belongs to.
 * CardInfoLayout must have filled the public fields before any of this is called.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The details of a card: its effect, cost and levels, and a small map that shows it in action.</summary>
public sealed class CardInfoView : View
{
    public Modal panelRectTransform = null!;
    public CardView cardView = null!;
    public Caption cardRarityLabel = null!, cardDescriptionLabel = null!;
    public FactTile energyCostLabel = null!, cooldownLabel = null!;
    public CardLevelTableView cardLevelTableView = null!;
    public Widget sideColumn = null!, demoFrame = null!, stealPanel = null!, cardsAffectedPanel = null!;
    public CameraImage demoPicture = null!;
    public ObjectPool<CardInfoCardLayoutItem, (int Level, bool IsOwn)> stealPool = null!;
    public ObjectPool<CardInfoCardItem, CardType> cardsAffectedPool = null!;

    public Widget copiesRoom = null!, upgradeButtonContainer = null!, debugButtons = null!;
    public PriceButton upgradeButtonGo = null!;
    public EmberButton addButton = null!, removeButton = null!;
    public EmberButton debugGetButton = null!, debugUpgradeButton = null!, debugFillButton = null!;
    public UpgradeEffect upgradeEffect = null!;

    /// <summary>
    /// Null until the first demo; StopDemo stops it but keeps it, so that the next card needn't
    /// wait for a new map.
    /// </summary>
    private MapPreview? mapPreview;
    private Routine? beginningDemo;
    /// <summary>
    /// The default, with level 0, stands for no demo.
    /// </summary>
    private (CardType Type, int Level) shownDemo;

    public Button UpgradeButton => upgradeButtonGo;

    public Button CloseButton => panelRectTransform.CloseButton;

    /// <summary>Whether the animation of an upgrade is playing.</summary>
    public bool IsAnimating => upgradeEffect.IsAnimating;

    public void BindController(Action upgradeCard, Action addCard, Action removeCard)
    {
        upgradeButtonGo.onClick.SetListener(upgradeCard);
        addButton.onClick.SetListener(addCard);
        removeButton.onClick.SetListener(removeCard);
    }

    /// <summary>
    /// The routine is stopped first, or a demo still waiting for its map would begin during the
    /// animation. Clearing shownDemo makes the next UpdateUI start the demo again.
    /// </summary>
    public void UpgradeCard()
    {
        StopRoutine(beginningDemo);
        if (mapPreview != null)
            mapPreview.StopAction();
        shownDemo = default;
        upgradeEffect.Play();
    }

    public void UpdateUI(CardType cardType, bool unlocked, int cardLevel, int cardCount, bool offline)
    {
        // A practice card shows its level even if it isn't unlocked, but never the progress
        // towards an upgrade.
        cardView.Show(cardType, cardLevel, cardCount, showName: true, showLevel: offline || unlocked, showProgress: unlocked && !offline);
        panelRectTransform.Title = Localization.Say(cardType.GetNameKey());
        cardRarityLabel.Text = Localization.Say(cardType.GetRarity().GetLocKey());
        cardRarityLabel.Format = cardRarityLabel.Format.In(CardLook.Metal(cardType).Bright);
        cardDescriptionLabel.Text = Localization.Say(cardType.GetDescriptionKey());
        energyCostLabel.Value = Formats.Number(cardType.GetEnergyCost());
        cooldownLabel.Value = Formats.Number(cardType.GetCooldown(cardLevel));
        cardLevelTableView.Active = cardType.HasLevelTable();
        if (cardLevelTableView.Active)
            cardLevelTableView.Initialize(cardType, cardLevel);
        ShowButtons(cardType, cardLevel, cardCount, isOwn: unlocked && !offline);
        debugButtons.Active = !offline && Edition.ENVIRONMENT.HasFlag(EnvironmentFlag.DEVELOPMENT);
        ShowRelatedCards(cardType, cardLevel);
        ShowDemo(cardType, cardLevel);
        // Has to follow the two calls above, which set these flags. A card with neither a demo nor
        // affected cards gets the narrow panel.
        sideColumn.Active = demoFrame.Active || cardsAffectedPanel.Active;
        panelRectTransform.PanelWidth = sideColumn.Active ? ModalPanel.WIDE : ModalPanel.NARROW;
    }

    /// <summary>
    /// This also clears shownDemo, so the demo starts again if the same card is opened next.
    /// </summary>
    protected override void OnDisable() => StopDemo();

    private void ShowButtons(CardType cardType, int cardLevel, int cardCount, bool isOwn)
    {
        copiesRoom.Active = isOwn;
        removeButton.Active = isOwn && DeckUtils.GetBattleDeckCards().Contains(cardType);
        addButton.Active = isOwn && !removeButton.Active;

        CardStat? stat = CardProgressView.FindStat(cardType);
        // Without a stat, the comparison with null is false and the container is hidden, so the
        // code below the return can rely on stat.
        upgradeButtonContainer.Active = isOwn && cardLevel < stat?.GetMaxLevel();
        if (!upgradeButtonContainer.Active)
            return;

        // The lists start with the step from level 1 to 2: at level 3, index 2 holds the cost of
        // reaching level 4.
        upgradeButtonGo.Coins = stat!.upgradeSoftCosts[cardLevel - 1];
        // Only missing copies grey the button. Missing coins are dealt with when it is pressed.
        upgradeButtonGo.IsGreyed = cardCount < stat.upgradeCards[cardLevel - 1];
    }

    private void ShowRelatedCards(CardType cardType, int cardLevel)
    {
        stealPanel.Active = cardType == CardType.STEAL_CARD;
        // For other cards the pool is set to nothing, which clears the rows of the card shown
        // before.
        stealPool.Set(stealPanel.Active ? Card.STEAL_CARDS_LEVEL.Keys.Select(level => (level, level == cardLevel)) : []);
        IReadOnlyList<CardType> affected = cardType switch
        {
            CardType.BUNKER => Card.CARDS_AFFECTED_BY_BUNKER,
            CardType.SABOTAGE => Card.CARDS_AFFECTED_BY_SABOTAGE,
            _ => [],
        };
        cardsAffectedPanel.Active = affected.Count > 0;
        cardsAffectedPool.Set(affected);
    }

    // If the same card is shown already, its demo isn't started again.
    private void ShowDemo(CardType cardType, int cardLevel)
    {
        if (shownDemo == (cardType, cardLevel))
            return;

        // Comes before the assignment, because it resets shownDemo.
        StopDemo();
        shownDemo = (cardType, cardLevel);
        demoFrame.Active = MapPreview.IsCardSupported(cardType);
        if (demoFrame.Active)
            beginningDemo = StartRoutine(BeginDemo(cardType, cardLevel));
    }

    private IEnumerator BeginDemo(CardType cardType, int cardLevel)
    {
        // If the routine is stopped before the map is built, the field stays null and the next
        // demo goes through these waits again.
        if (mapPreview == null)
        {
            // Building the map takes as long as the rest of the panel, so the panel is shown first. It is visible in its second frame.
            yield return null;
            yield return null;
            mapPreview = MapPreview.Build(Scenes.Active.Root, demoPicture);
            yield return null;
        }

        mapPreview.PreviewCard(cardType, loop: true, cardLevel);
    }

    /// <summary>
    /// Stops the waiting routine as well as the map, or a demo could still begin after the panel
    /// has closed.
    /// </summary>
    private void StopDemo()
    {
        shownDemo = default;
        StopRoutine(beginningDemo);
        if (mapPreview != null)
            mapPreview.Stop();
    }
}
