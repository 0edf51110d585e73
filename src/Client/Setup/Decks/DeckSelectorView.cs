namespace EmberAndOath.Client;

/// <summary>
/// Tabs with the names of the five decks, of which three are for VIPs only. A tap doesn't change the selected tab: that is done by
/// <see cref="UpdateUI"/>.
/// </summary>
public sealed class DeckSelectorView : Widget
{
    private const float GAP = 16;

    public readonly Tab[] deckButtons = [.. Enumerable.Range(0, Constants.MAX_DECKS).Select(_ => new Tab { Width = 0, Grow = 1 })];

    /// <summary>Empty if the names can't be changed here.</summary>
    public readonly DeckNameField[] deckInputFields = [];

    public Signal<int> OnChangeDeck = new();

    private int selected;

    /// <param name="allowNameEdit">Set in the editor of decks. It also puts all tabs into one row instead of two.</param>
    public DeckSelectorView(bool allowNameEdit = false)
    {
        AddChild(new Column
        {
            Place = Place.Fill(), Spacing = GAP, Across = Align.STRETCH,
            Children = allowNameEdit
                ? [BuildRow(deckButtons)]
                : [BuildRow(deckButtons[..Constants.FREE_DECKS]), BuildRow(deckButtons[Constants.FREE_DECKS..])],
        });
        foreach ((int deck, Tab button) in deckButtons.Index())
            button.onValueChanged += _ => ButtonClick_ChangeDeck(deck);
        if (allowNameEdit)
            deckInputFields = [.. deckButtons.Select(AddNameField)];
    }

    /// <summary>Whether the player can use this deck.</summary>
    public static bool IsOpen(int deck) =>
        deck < Constants.FREE_DECKS || InformationController.SignedInUser?.economyInfo.vipSubscriptionActive.Value == true;

    public void UpdateUI(int selectedDeck)
    {
        selected = selectedDeck;
        foreach ((int deck, Tab button) in deckButtons.Index())
        {
            string name = DeckUtils.GetBattleDeckName(deck).Trim() is { Length: > 0 } given ? given : $"{deck + 1}";
            button.Text = IsOpen(deck) ? PlayerText.Line(name) : "";
            button.Symbol = IsOpen(deck) ? null : "Lock";
            button.SetSilently(deck == selectedDeck);
            deckInputFields.ElementAtOrDefault(deck)?.editButton.Active = deck == selectedDeck && IsOpen(deck);
        }
    }

    public void ButtonClick_ChangeDeck(int deck)
    {
        UpdateUI(selected);
        OnChangeDeck.Invoke(deck);
    }

    public void ButtonClick_EditDeckName(int deck)
    {
        if (IsOpen(deck))
            deckInputFields[deck].Edit();
    }

    private static Row BuildRow(Tab[] buttons) =>
        new() { Spacing = GAP, Height = 0, Grow = 1, Across = Align.STRETCH, Children = [.. buttons] };

    private DeckNameField AddNameField(Tab button, int deck)
    {
        DeckNameField name = button.AddChild(new DeckNameField(deck));
        name.editButton.onClick += () => ButtonClick_EditDeckName(deck);
        name.OnRenamed += () => UpdateUI(selected);
        return name;
    }
}
