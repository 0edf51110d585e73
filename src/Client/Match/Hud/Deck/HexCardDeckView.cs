using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// The deck of the hexagonal layout, at the lower left: the cards in a honeycomb, and the energy above them. It is open while the
/// active tool leaves room for it, unless the player has folded it or looks at the continents, whose bonuses it would cover.
/// </summary>
public sealed class HexCardDeckView : CardDeck
{
    public Widget content = null!, head = null!;
    public ToolButton showHideButton = null!;
    public EnergyGauge energyBar = null!;
    public AnimController actionsAnimController = null!, energyAnimController = null!;
    public ObjectPool<ActionItem, ActionItem.Action> actionPool = null!;
    public CardTip tip = null!;
    public MapCover cardsCover = null!, headCover = null!;

    /// <summary>Raised with the width and height that the deck now takes in its corner of the screen.</summary>
    public Signal<Vector2> ReachChanged = new();

    private bool hidden = true, hasRoom, isOpen;
    private Routine? headMove;

    protected override IEnumerable<CardDeckItem> Slots => actionPool.GetItems().Select(item => item.CardDeckItem);

    public override void Show(bool immediate) => SetHidden(false, immediate);

    public override void Hide(bool immediate) => SetHidden(true, immediate);

    public void ButtonClick_ShowHideCards() => SetHidden(!hidden, immediate: false);

    public void ShowCards() => SetRoom(true);

    public void HideCards() => SetRoom(false);

    public override void PulseEnergy()
    {
        base.PulseEnergy();
        energyAnimController.Play(AnimConstants.PulseKey);
    }

    public override RectTransform GetEnergyLabelContainer() => energyBar.NumberRect;

    /// <summary>Creates an empty slot for the index after the last one, so that a card can fly there before the player has it.</summary>
    public override CardDeckItem GetCardDeckItem(int index)
    {
        if (index >= actionPool.GetItems().Count)
            actionPool.CreateItem(new ActionItem.CardAction(null));
        return actionPool.GetItems()[index].CardDeckItem;
    }

    protected override void Awake()
    {
        showHideButton.onClick += ButtonClick_ShowHideCards;
        WhileAlive.Listen(gameViewController.ToolChanged, FollowTool);
        WhileAlive.Listen(gameViewController.MapModeChanged, () => Arrange(immediate: false));
    }

    protected override void ShowSlots(Player player)
    {
        List<ActionItem.Action> actions = [.. player.Cards.Select(card => new ActionItem.CardAction(card))];
        if (Game.gameSettings.teamGame)
            actions.Add(new ActionItem.TransferAction(cooldown: !PlayerUtils.HasTransferAvailable(Planned)));
        if (PlayerUtils.GetRockets(Game, Planned, userId, null) is > 0 and var rockets)
            actions.Add(new ActionItem.FireRocketAction(rockets));
        actionPool.Set(actions, sortItems: false);
        Arrange(immediate: false);
    }

    protected override void ShowEnergy(int energy)
    {
        energyBar.Energy = energy;
        Arrange(immediate: false);
    }

    private void FollowTool() => SetRoom(gameViewController.ActiveTool?.LeavesRoomForCards == true);

    private void SetRoom(bool value)
    {
        hasRoom = value;
        Arrange(immediate: false);
    }

    private void SetHidden(bool value, bool immediate)
    {
        hidden = value;
        Arrange(immediate);
    }

    private void Arrange(bool immediate)
    {
        int items = actionPool.GetActiveItemCount();
        content.Active = Player is { Lost: false } && !gameViewController.Mode.IsWatched && !gameViewController.ObjectiveInfoMode;
        showHideButton.Active = items > 0;
        showHideButton.Interactable = items > 0 && hasRoom && !IsAwaitingIncome && !gameViewController.MapInfoMode;
        bool opens = content.Active && showHideButton.Interactable && !hidden;
        showHideButton.Count = opens ? 0 : items;
        ReachChanged.Invoke(content.Active ? HexDeckLayout.GetReach(opens ? items : 0) : Vector2.Zero);
        KeepMapClear(items);
        if (opens == isOpen)
            return;

        isOpen = opens;
        tip.Hide();
        if (opens)
            actionsAnimController.In();
        else
            actionsAnimController.Out();
        MoveHead(opens ? HexDeckLayout.HEAD_HIGH : HexDeckLayout.HEAD_LOW, seconds: immediate ? 0 : Motion.QUICK);
    }

    private void MoveHead(float height, float seconds)
    {
        Vector2 start = head.Rect.AnchoredPosition;
        Vector2 end = start with { Y = height };
        headMove?.Stop();
        headMove = StartRoutine(Routines.Over(seconds, share => head.Rect.AnchoredPosition = Vector2.Lerp(start, end, share)));
    }

    // The map keeps the room of the unfolded hand clear, even while a wheel hides the cards, so that it doesn't move each time.
    private void KeepMapClear(int items)
    {
        bool isUnfolded = items > 0 && !hidden && gameViewController.ActiveTool is not null;
        Vector2 reach = HexDeckLayout.GetReach(items);
        cardsCover.Active = isUnfolded;
        cardsCover.Place = Place.At(Spot.BOTTOM_LEFT, 0, 0, reach.X, reach.Y);
        headCover.MoveTo(HexDeckLayout.PlaceHead(isUnfolded));
    }
}
