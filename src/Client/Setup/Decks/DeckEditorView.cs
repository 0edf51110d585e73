namespace EmberAndOath.Client;

/// <summary>The common part of both editors of decks: the deck, with a list of other cards below.</summary>
public abstract class DeckEditorView : View
{
    public ScrollList scrollRect = null!;

    /// <summary>Raised with the card, whether the player owns it, its level and its number of copies.</summary>
    public Signal<CardType, bool, int, int> OnViewCard = new();
    public Signal<CardType> OnAddCard = new(), OnRemoveCard = new();

    public void BindController(Action<CardType, bool, int, int> viewCard, Action<CardType> addCard, Action<CardType> removeCard)
    {
        OnViewCard.SetListener(viewCard);
        OnAddCard.SetListener(addCard);
        OnRemoveCard.SetListener(removeCard);
    }
}
