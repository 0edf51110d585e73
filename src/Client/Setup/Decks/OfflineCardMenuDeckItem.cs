namespace EmberAndOath.Client;

/// <summary>A card of the practice deck or of its collection. A tap shows its details; the button below takes it out or puts it in.</summary>
public sealed class OfflineCardMenuDeckItem : Component, IPoolObject<CardType>
{
    /// <summary>What it needs below the card.</summary>
    public const float BUTTON_ROOM = 116;

    private const float BUTTON = 100;

    private readonly CardView cardView = new() { Place = Place.At(Spot.TOP) };
    private readonly CardSlot emptyGo = new() { Place = Place.At(Spot.TOP), Touchable = false };
    private readonly EmberButton moveButton = new() { Kind = ButtonKind.IRON, Place = Place.Bottom(BUTTON) };
    private AnimController animController = null!;

    public CardType CardType { get; private set; }

    public Button InfoButton => cardView;

    /// <summary>In the deck it is the one that removes.</summary>
    public Button AddButton => moveButton;

    public static OfflineCardMenuDeckItem Build(OfflineDeckView view, float size, bool deckItem)
    {
        var item = new OfflineCardMenuDeckItem();
        item.cardView.Size = item.emptyGo.Size = size;
        item.moveButton.Text = Localization.Say(deckItem ? LocKey.REMOVE : LocKey.CARD_DECK_ADD);
        item.cardView.onClick += () => view.OnViewCard.Invoke(item.CardType);
        item.moveButton.onClick += () => (deckItem ? view.OnRemoveCard : view.OnAddCard).Invoke(item.CardType);
        var group = new Group();
        var box = new Box
        {
            Width = item.cardView.Width, Height = size + BUTTON_ROOM, Behaviours = [group, item],
            Children = [item.emptyGo, item.cardView, item.moveButton],
        };
        item.animController = box.SceneObject.Add(Motion.PutDown(group, box.Transform));
        return item;
    }

    public void Initialize(CardType cardType)
    {
        CardType = cardType;
        emptyGo.Active = cardType == CardType.NONE;
        cardView.Active = moveButton.Active = !emptyGo.Active;
        if (cardView.Active)
            cardView.ShowNameOnly(cardType);
        animController.PlayAnimationImmediate(AnimConstants.OpenKey);
    }

    public void FadeOut(Action onFinish) => animController.Play(AnimConstants.CloseKey, onFinish);
}
