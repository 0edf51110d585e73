/*
 * Runs the side panel of the older layout: it fills the card slots, keeps the buttons in step with
 * the match, and slides the panel in and out. Awake connects the buttons and the match's signals,
 * most of which lead to ShowButtons, where the state is read afresh. Show, Hide and the handle all
 * go through Slide, which records the hidden flag and starts one routine that moves the panel and
 * the map's viewport together. The widgets are assigned from outside and must be there before
 * Awake runs.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// The deck of the older layout: a panel at the left with the energy, the cards in two columns, and buttons. The map has the room
/// beside it. Once the player has hidden the panel, the map has the whole screen, and only the button that ends the turn stays.
/// </summary>
public sealed class OldCardDeckView : CardDeck
{
    private const float ROCKETS_LEFT = 48, LOW = 56;

    public Widget panel = null!, endTurnPlace = null!, gameplayViewportTransform = null!;
    public EnergyGauge energyBar = null!;
    public AnimController energyAnimController = null!, rocketsGlowAnimController = null!;
    /// <summary>
    /// A null card stands for an empty slot.
    /// </summary>
    public ObjectPool<CardDeckItem, Card?> cardPool = null!;
    public EmberButton objectiveButton = null!, transferButton = null!, endTurnButton = null!;
    public ToolButton showHideButton = null!, rocketsButton = null!;

    private bool hidden = true;
    private Routine? sliding;

    public required OldDeckMeasures Measures { get; init; }

    /// <summary>How high buttons stand at the lower left of the map. When the cards are hidden, the one that ends the turn is below them.</summary>
    public float CornerBottom => hidden ? Measures.Bar : LOW;

    protected override IEnumerable<CardDeckItem> Slots => cardPool.GetItems();

    // The first lessons have neither the transfer nor the objective's button.
    private bool IsFirstLesson =>
        InformationController.SignedInUser is not null
        && Game is { GameContext: GameContext.TUTORIAL } or { GameContext: GameContext.FIXED, gameSettings.gameName: "Fixed_1" };

    public override void Show(bool immediate) => Slide(false, immediate);

    public override void Hide(bool immediate) => Slide(true, immediate);

    public void ButtonClick_ShowHideCards() => Slide(!hidden, immediate: false);

    /// <summary>
    /// Transfer and objective depend on opposite values of teamGame, so at most one of them is
    /// active. They need this, because the layout gives both the same place.
    /// </summary>
    public void ConfigureForGame(Game game)
    {
        transferButton.Active = game.gameSettings.teamGame && !IsFirstLesson;
        objectiveButton.Active = !game.gameSettings.teamGame && !IsFirstLesson;
        showHideButton.Active = !gameViewController.Mode.IsWatched;
        endTurnPlace.Active = !gameViewController.Mode.IsWatched;
    }

    public override void PulseEnergy()
    {
        base.PulseEnergy();
        energyAnimController.Play(AnimConstants.PulseKey);
    }

    public override RectTransform GetEnergyLabelContainer() => energyBar.NumberRect;

    /// <summary>
    /// Creates nothing, so the index must belong to a slot that the pool already holds. ShowSlots
    /// provides at least Card.DECK_SLOTS of them.
    /// </summary>
    public override CardDeckItem GetCardDeckItem(int index) => cardPool.GetItems()[index];

    protected override void Awake()
    {
        showHideButton.onClick += ButtonClick_ShowHideCards;
        transferButton.onClick += ButtonClick_TransferTerritory;
        objectiveButton.onClick += gameViewController.ButtonClick_Objective;
        rocketsButton.onClick += gameViewController.ButtonClick_RocketAttack;
        endTurnButton.onClick += EndTurn;
        WhileAlive.Listen(gameViewController.GameReplaced, ConfigureForGame);
        WhileAlive.Listen(gameViewController.ActionCountChanged, (_, _) => ShowButtons());
        WhileAlive.Listen(gameViewController.MapModeChanged, ShowButtons);
        WhileAlive.Listen(gameViewController.ToolChanged, ShowButtons);
    }

    /// <summary>
    /// The size of the cards depends on the panel's height, so a resize has to place them again.
    /// </summary>
    protected override void OnResized() => PlaceSlots();

    protected override void ShowSlots(Player player)
    {
        // Empty slots fill the hand up to Card.DECK_SLOTS. With more cards than that, Math.Max
        // keeps the length of the padding array at zero instead of negative, and every card still
        // gets a slot.
        cardPool.Set([.. player.Cards, .. new Card?[Math.Max(0, Card.DECK_SLOTS - player.Cards.Count)]], sortItems: false);
        PlaceSlots();
    }

    protected override void ShowEnergy(int energy) => energyBar.Energy = energy;

    private void PlaceSlots()
    {
        List<CardDeckItem> slots = cardPool.GetActiveItems();
        foreach ((int index, CardDeckItem slot) in slots.Index())
            (slot.Place, slot.CardSize) = Measures.PlaceSlot(index, slots.Count, panel.Height);
    }

    /// <summary>
    /// The buttons are read again right after the press, without waiting for a signal from the
    /// match.
    /// </summary>
    private void EndTurn()
    {
        gameViewController.ButtonClick_NextPhase(endTurnButton.Rect);
        ShowButtons();
    }

    private void ShowButtons()
    {
        // Without a player nothing can be planned, which also leaves the rocket count at zero.
        bool canPlan = Player is { } player && gameViewController.CanMakeActions(player);
        endTurnButton.Interactable = gameViewController.OffersEndTurn;
        transferButton.Interactable = canPlan && PlayerUtils.HasTransferAvailable(Planned);
        int rockets = canPlan && !gameViewController.ObjectiveInfoMode ? PlayerUtils.GetRockets(Game, Planned, userId, null) : 0;
        // Has to be read before Active is set below. The glow then plays only when the button
        // appears, not whenever the count changes.
        bool isNew = rockets > 0 && !rocketsButton.Active;
        rocketsButton.Active = rockets > 0;
        rocketsButton.Count = rockets;
        if (isNew)
            rocketsGlowAnimController.Play(AnimConstants.PulseKey);
    }

    /// <summary>
    /// The flag is set first because CornerBottom, used for the rockets button, reads it. Stopping
    /// the earlier routine keeps two slides from moving the panel against each other.
    /// </summary>
    private void Slide(bool hides, bool immediate)
    {
        hidden = hides;
        showHideButton.Symbol = hides ? "Right" : "Left";
        rocketsButton.Place = Place.At(Spot.BOTTOM_LEFT, ROCKETS_LEFT, CornerBottom);
        sliding?.Stop();
        sliding = StartRoutine(SlideTo(hides ? -Measures.Width : 0, immediate));
    }

    private IEnumerator SlideTo(float left, bool immediate)
    {
        // Starting from the present position lets a slide that is reversed halfway turn back
        // without a jump.
        float from = panel.Rect.AnchoredPosition.X;
        if (!immediate)
            yield return Routines.Over(Motion.NORMAL, share => MoveTo(float.Lerp(from, left, share)));
        // Sets the exact end, and is the whole movement when immediate. The camera makes room only
        // afterwards, once the viewport has its final size.
        MoveTo(left);
        gameViewController.cameraController.MakeRoom();
    }

    /// <summary>
    /// The viewport begins at the panel's right edge: at left = 0 it leaves Measures.Width free, at
    /// left = -Measures.Width it starts at 0 and fills the screen.
    /// </summary>
    private void MoveTo(float left)
    {
        panel.Rect.AnchoredPosition = new Vector2(left, panel.Rect.AnchoredPosition.Y);
        gameplayViewportTransform.Place = Place.Fill(left + Measures.Width, 0, 0, 0);
    }
}
