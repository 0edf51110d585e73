namespace EmberAndOath.Client;

/// <summary>The details of anybody's card during a match, at the level that it has there.</summary>
public sealed class InGameCardInfoViewController() : UIModalViewController<CardInfoView>(CardInfoLayout.Build)
{
    public Card Card { get; private set; } = null!;

    public void Show(Card card, UIViewController parent)
    {
        Card = card;
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        view.UpdateUI(Card.Type, unlocked: true, Card.Level, cardCount: 0, offline: true);
    }
}
