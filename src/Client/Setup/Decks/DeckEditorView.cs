namespace EmberAndOath.Client;

/// <summary>What the editors of battle decks and of the practice deck share: a deck above cards that scroll.</summary>
public abstract class DeckEditorView : View
{
    public ScrollList scrollRect = null!;

    /// <summary>With whether the player owns it, its level and its copies.</summary>
    public Signal<CardType, bool, int, int> OnViewCard = new();
    public Signal<CardType> OnAddCard = new(), OnRemoveCard = new();

    public void BindController(Action<CardType, bool, int, int> viewCard, Action<CardType> addCard, Action<CardType> removeCard)
    {
        OnViewCard.SetListener(viewCard);
        OnAddCard.SetListener(addCard);
        OnRemoveCard.SetListener(removeCard);
    }
}
