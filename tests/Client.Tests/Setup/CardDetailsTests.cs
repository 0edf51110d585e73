/*
 * Holds card tables, the practice deck editor and the copies bar of a CardView against the rules
 * they must follow. xUnit builds the class anew for each test case, so each gets its own
 * TestStage, which Dispose ends. The editor test presses the buttons themselves and then reads
 * both decks back from DeckUtils.
 */
namespace EmberAndOath.Client.Tests;

public sealed class CardDetailsTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Every_table_has_a_row_for_each_level_and_a_cell_for_each_title() => Assert.All(DeckEditing.GetCardsOutside([]), card =>
    {
        List<string[]> rows = [.. CardLevelTable.GetRows(card)];
        Assert.Equal(card.HasLevelTable() ? card.GetMaxLevel() : 0, rows.Count);
        // There is one title more than cells: four titles mean three cells in a row.
        Assert.All(rows, cells => Assert.Equal(card.GetTableTitleKeys().Count - 1, cells.Length));
    });

    [Fact]
    public void The_practice_deck_can_be_emptied_and_filled_anew_without_touching_the_battle_deck()
    {
        // The battle deck holds the very cards the editor removes, so a write to the wrong deck
        // would show in the last assertion.
        DeckUtils.SetBattleDeckCards([CardType.MEDIC, CardType.BUNKER]);
        PracticeSamples.Open(stage).EditDeck();
        OfflineDeckView editor = stage.See<OfflineDeckView>();
        stage.Press(editor.GetDeckCardItem(CardType.MEDIC)!.removeButton);
        stage.Press(editor.GetDeckCardItem(CardType.BUNKER)!.removeButton);
        stage.Press(editor.GetCollectionCardItem(CardType.SABOTAGE)!.AddButton);

        Assert.Equal([CardType.SABOTAGE], DeckUtils.GetOfflineDeck());
        Assert.Equal([CardType.MEDIC, CardType.BUNKER], DeckUtils.GetBattleDeckCards());
    }

    [Theory]
    [InlineData(3, "3 / 4", ProgressKind.COPIES, 0.75f, 1)]
    [InlineData(5, "5 / 4", ProgressKind.READY, 1, 1)]
    [InlineData(5, "5", ProgressKind.HIGHEST, 1, 3)]
    public void The_copies_bar_follows_the_servers_table(int copies, string text, ProgressKind kind, float share, int level)
    {
        stage.SignIn("veteran");
        // Level 1 needs 4 copies, so 3 fill 0.75 of the bar and 5 fill it just once. Level 3 lies
        // past both entries and has no target to show.
        InformationController.Instance.GameData.cardStatsMap[CardType.MEDIC].upgradeCards = [4, 10];
        CardView card = stage.Add(new CardView());
        card.ShowWithLevelAndProgress(CardType.MEDIC, level, copies);

        ProgressBar bar = card.SceneObject.GetBelow<ProgressBar>()!;
        Assert.Equal((text, kind, share), (bar.Text, bar.Kind, bar.Share));
        Assert.Equal(kind == ProgressKind.HIGHEST, card.Level.Contains("MAX"));
    }
}
