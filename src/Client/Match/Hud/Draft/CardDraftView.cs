/*
 * Holds the widgets of the draft and the small state that keeps them from being updated
 * needlessly. ShowTuples fills the pool with one item per offer, and the index given there comes
 * back through OnSelect with the tapped card. ShowSeal and ShowSeconds remember what they last
 * showed and return early if nothing has changed.
 */
namespace EmberAndOath.Client;

/// <summary>The offers in the middle, between the hands of the two players.</summary>
public sealed class CardDraftView : View
{
    public Caption titleLabel = null!;
    public Widget timer = null!;
    public Label timerLabel = null!;
    public CardDraftHand localHand = null!, opponentHand = null!;
    public ObjectPool<CardDraftTupleItem, CardDraftTupleItemData> tuplePool = null!;
    public AnimController tuplesAnimController = null!, endTurnButtonAnimationController = null!;
    public Seal endTurnButton = null!;
    public EmberButton cancelButton = null!, dismissButton = null!;

    /// <summary>Raised with the index of an offer and the card that was tapped in it.</summary>
    public Signal<int, CardType> OnSelect = new();

    /// <summary>
    /// No countdown gives -1, so the first value is written even if it is 0.
    /// </summary>
    private int seconds = -1;
    private bool isSealShown;

    public List<CardDraftTupleItem> Tuples => tuplePool.GetActiveItems();

    public void ShowTuples(List<List<CardType>> tuples)
    {
        tuplePool.Set(tuples.Select((cards, index) => new CardDraftTupleItemData(index, cards)));
        tuplesAnimController.Play(AnimConstants.OpenKey);
    }

    public void SetButtonsEnabled(bool isEnabled) => Tuples.ForEach(tuple => tuple.SetButtonsEnabled(isEnabled));

    public void ShowSeal(bool isShown)
    {
        // Callers ask for the seal after each pick, so without this check its animation would
        // start again although it is already shown.
        if (isShown == isSealShown)
            return;

        isSealShown = isShown;
        endTurnButton.Interactable = isShown;
        if (isShown)
            endTurnButtonAnimationController.In();
        else
            endTurnButtonAnimationController.Out();
    }

    public void ShowSeconds(int left)
    {
        // Called on each update while the timer is visible, but the text changes only once a
        // second.
        if (left == seconds)
            return;

        seconds = left;
        timerLabel.Text = Formats.Number(left);
    }
}
