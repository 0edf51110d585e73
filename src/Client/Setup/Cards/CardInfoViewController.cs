namespace EmberAndOath.Client;

/// <summary>The details of a card, opened from a deck.</summary>
public sealed class CardInfoViewController() : UIModalViewController<CardInfoView>(CardInfoLayout.Build)
{
    private bool unlocked, offline;
    private int cardLevel, cardCount;

    public CardInfoView CardInfoView => view;

    public CardType CardType { get; private set; }

    public void Show(CardType cardType, bool unlocked, int cardLevel, int cardCount, bool offline, UIViewController parent)
    {
        (CardType, this.unlocked, this.cardLevel, this.cardCount, this.offline) = (cardType, unlocked, cardLevel, cardCount, offline);
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        view.UpdateUI(CardType, unlocked, cardLevel, cardCount, offline);
        if (!PersistentData.GetBool(Variables.NEW_CARD + CardType, false))
            return;

        PersistentData.SetBool(Variables.NEW_CARD + CardType, false);
        PersistentData.Save();
    }
}
