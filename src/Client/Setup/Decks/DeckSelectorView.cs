namespace EmberAndOath.Client;

/// <summary>The five decks by their names: everybody's two, and below them those of VIPs. It shows a change when it is told to.</summary>
public sealed class DeckSelectorView : Widget
{
    private const float GAP = 16;

    public readonly Tab[] deckButtons = [.. Enumerable.Range(0, Constants.MAX_DECKS).Select(_ => new Tab { Width = 0, Grow = 1 })];

    public Signal<int> OnChangeDeck = new();

    private int selected;

    public DeckSelectorView()
    {
        AddChild(new Column
        {
            Place = Place.Fill(), Spacing = GAP, Across = Align.STRETCH,
            Children = [BuildRow(deckButtons[..Constants.FREE_DECKS]), BuildRow(deckButtons[Constants.FREE_DECKS..])],
        });
        foreach ((int deck, Tab button) in deckButtons.Index())
            button.onValueChanged += _ => ButtonClick_ChangeDeck(deck);
    }

    public void UpdateUI(int selectedDeck)
    {
        selected = selectedDeck;
        bool isVip = InformationController.SignedInUser?.economyInfo.vipSubscriptionActive.Value == true;
        foreach ((int deck, Tab button) in deckButtons.Index())
        {
            bool isOpen = deck < Constants.FREE_DECKS || isVip;
            (button.Text, button.Symbol) = isOpen ? (PlayerText.Line(DeckUtils.GetBattleDeckName(deck)), null) : ("", "Lock");
            button.SetSilently(deck == selectedDeck);
        }
    }

    public void ButtonClick_ChangeDeck(int deck)
    {
        UpdateUI(selected);
        OnChangeDeck.Invoke(deck);
    }

    private static Row BuildRow(Tab[] buttons) => new() { Spacing = GAP, Height = 0, Grow = 1, Across = Align.STRETCH, Children = [.. buttons] };
}
