namespace EmberAndOath.Client;

/// <summary>
/// A card or an empty slot in the editor of a deck. A tap shows the card's details. The button at its corner adds it to the deck or
/// removes it.
/// </summary>
public abstract class DeckCardItem : Widget
{
    public readonly RoundButton removeButton = Corner("Minus");

    protected readonly CardView cardView = new() { Place = Place.At(Spot.TOP) };
    protected bool unlocked;
    protected int cardLevel, cardCount;

    private readonly CardSlot emptyGo = new() { Place = Place.At(Spot.TOP), Touchable = false };
    private readonly Box hasCardGo;
    private readonly AnimController animController;
    private readonly DeckEditorView view;
    private readonly bool deckItem;

    /// <param name="deckItem">Whether it is a slot of the deck, and not a card in the lists below the deck.</param>
    protected DeckCardItem(DeckEditorView view, float size, bool deckItem)
    {
        this.view = view;
        this.deckItem = deckItem;
        cardView.Size = size;
        emptyGo.Size = size;
        Width = cardView.Width;
        Height = size;
        AddChild(emptyGo);
        AddChild(hasCardGo = new Box { Place = Place.Fill(), Children = [cardView, AddButton, removeButton] });
        animController = SceneObject.Add(Motion.PutDown(SceneObject.Add(new Group()), hasCardGo.Transform));

        cardView.onClick += ButtonClick_View;
        AddButton.onClick += ButtonClick_Add;
        removeButton.onClick += ButtonClick_Remove;
    }

    public CardType CardType { get; protected set; }

    public Button InfoButton => cardView;

    public Button AddButton { get; } = Corner("Plus");

    public void UpdateUI()
    {
        animController.PlayAnimationImmediate(AnimConstants.OpenKey);
        emptyGo.Active = CardType == CardType.NONE;
        hasCardGo.Active = CardType != CardType.NONE;
        AddButton.Active = unlocked && !deckItem;
        removeButton.Active = deckItem;
        if (CardType != CardType.NONE)
            ShowCard();
    }

    public void FadeOut(Action onFinish) => animController.Play(AnimConstants.CloseKey, onFinish);

    public void ButtonClick_View() => view.OnViewCard.Invoke(CardType, unlocked, cardLevel, cardCount);

    public void ButtonClick_Add() => view.OnAddCard.Invoke(CardType);

    public void ButtonClick_Remove() => view.OnRemoveCard.Invoke(CardType);

    protected abstract void ShowCard();

    /// <summary>Adds signs to the card, which fade out together with it.</summary>
    protected void Mark(params Widget[] signs) => Array.ForEach(signs, sign => hasCardGo.AddChild(sign));

    private static RoundButton Corner(string symbol) => new() { Symbol = symbol, Radius = 50, Place = Place.At(Spot.TOP_RIGHT, -26, -22) };
}
