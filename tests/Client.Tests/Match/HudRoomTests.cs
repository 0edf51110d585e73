/*
 * Deals a hand of cards in a match on a test stage and measures, by the rectangles drawn, whether
 * the panels around the map keep clear of each other. Window size and layout settings are set
 * first, then the match is built, through Deal or straight from HudSamples. After each change the
 * test steps the stage, because panels only move while its time runs, and only then compares
 * places or asks what can be clicked.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

/// <summary>What stands around the map leaves room for everything else there.</summary>
public sealed class HudRoomTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test and each row of data, so no two of them share a
    /// stage.
    /// </summary>
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(1440, 1080, 1920, 1080)]
    [InlineData(1920, 1080, 1440, 1080)]
    public void The_older_deck_stays_whole_when_the_window_changes(int width, int height, int newWidth, int newHeight)
    {
        // The first size and the layout must be set before Deal. The second size then meets a deck
        // that is already laid out, which is the case under test.
        Screen.SetSize(width, height);
        SettingsController.NewInGameUI = false;
        GameViewController match = Deal();
        Screen.SetSize(newWidth, newHeight);
        stage.StepSeconds(1);
        // The cast fails unless the setting really brought up the older deck.
        var deck = (OldCardDeckView)match.CardDeckView;
        SKRect energy = OnScreen.Find(deck.energyBar.Rect), buttons = OnScreen.Find(deck.objectiveButton.Rect);
        Assert.All(deck.cardPool.GetActiveItems().Select(card => OnScreen.Find(card.Rect)),
            card => Assert.False(card.IntersectsWith(energy) || card.IntersectsWith(buttons), $"{card} is covered"));
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1440, 1080)]
    public void The_list_of_new_troops_stands_beside_the_hand(int width, int height)
    {
        Screen.SetSize(width, height);
        GameViewController match = Deal();
        ReinforcementPlate breakdown = ((PlaceTroopTool)match.Tools.Find(PlayerTools.PLACE_TROOP_TOOL)!).breakdown;
        // The button is invoked directly, so this test does not depend on it being within reach of
        // a click.
        breakdown.breakdownButton.onClick.Invoke();
        stage.StepSeconds(1);
        // The first line stands for the list. First throws if the list is empty, so a list that
        // did not open fails the test.
        SKRect line = OnScreen.Find(breakdown.breakdownPool.GetActiveItems().First().SceneObject.Rect!);
        Assert.All(((HexCardDeckView)match.CardDeckView).actionPool.GetActiveItems(),
            card => Assert.False(OnScreen.Find(card.SceneObject.Rect!).IntersectsWith(line), "a card covers the list"));
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1440, 1080)]
    public void However_many_orders_are_listed_the_energy_and_the_hand_stay_free(int width, int height)
    {
        Screen.SetSize(width, height);
        GameViewController match = Deal();
        Player player = match.Game.GetLocalPlayer()!;
        // One order for each nation on the map, whoever owns it, is written straight into the plan
        // instead of going through PlayAction.
        match.Plans[player.UserId] = [.. match.Game.Map.Nations.Select(nation => new PlaceTroopAction(player.UserId, nation.NationId, 1))];
        match.turnActionListViewController.Show();
        stage.StepSeconds(1);
        var deck = (HexCardDeckView)match.CardDeckView;
        // Makes sure that the list is really long, counted over all its groups. With a short list
        // the next two checks would prove little.
        Assert.True(match.turnActionListViewController.playerActionPool.GetActiveItems().Sum(group => group.ActiveItems.Count()) > 20);
        Assert.True(stage.CanClick(deck.showHideButton));
        Assert.False(OnScreen.Find(deck.energyBar.Rect).IntersectsWith(OnScreen.Find(match.turnActionListViewController.list.Rect)));
    }

    [Fact]
    public void The_hand_is_away_while_the_continents_are_shown_and_the_map_stays_in_place()
    {
        GameViewController match = Deal();
        Vector3 before = match.cameraController.CameraPosition;
        match.MapModes.ToggleContinents();
        CheckHand(isOpen: false);
        // The match gets its own state back while the continents are shown. Rebuilding it must not
        // bring the hand back.
        match.ApplyResync(match.Game.Write(), null, showMessage: false);
        CheckHand(isOpen: false);
        match.MapModes.ToggleContinents();
        CheckHand(isOpen: true);

        void CheckHand(bool isOpen)
        {
            // The cards need time to move away or return before a click on the first one tells
            // anything.
            stage.StepSeconds(1);
            Assert.Equal(isOpen, stage.CanClick(match.CardDeckView.GetCardDeckItem(0).infoButton));
            Assert.Equal(before, match.cameraController.CameraPosition);
        }
    }

    [Fact]
    public void In_the_older_layout_the_map_keeps_half_of_the_window_while_a_round_is_played()
    {
        SettingsController.NewInGameUI = false;
        SettingsController.ShowRoundActionList = true;
        GameViewController match = Deal();
        match.PlayAction(new EndTurnAction(match.Game.GetLocalPlayer()!.UserId, false));
        stage.StepSeconds(2);
        // The width only counts if it is measured while the round is being played and its list is
        // open.
        Assert.True(match.IsSimulating && match.roundSimulationView.IsOpen());
        Assert.True(OnScreen.Find(match.cameraController.mapBounds, match.cameraController.Camera).Width > OnScreen.Whole.Width / 2);
    }

    [Fact]
    public void The_first_line_of_a_round_without_a_banner_is_as_high_as_the_others()
    {
        SettingsController.ShowRoundActionList = true;
        // Deal takes no settings, so the match is started here. With selectNations there are
        // nations without an owner, which the search for a free one needs.
        GameViewController match = HudSamples.Start(stage, change: settings => settings.selectNations = true);
        Player player = match.Game.GetLocalPlayer()!;
        Nation free = match.Game.Map.Nations.First(nation => nation.Owner is null);
        match.PlayAction(new SelectNationAction(player.UserId, free.NationId));
        match.EndTurn(player);
        stage.StepSeconds(0.5);
        float height = Eyes.All<TintedRow>().Max(row => row.Height);
        // The tallest row is held to fixed bounds: 100 and 300 pass, 90 or 320 would fail. Max
        // throws if no row is shown.
        Assert.InRange(height, 100, 300);
    }

    [Fact]
    public void In_the_older_layout_the_list_of_a_round_leaves_no_sliver_of_the_button_behind_it()
    {
        Screen.SetSize(1440, 1080);
        SettingsController.NewInGameUI = false;
        SettingsController.ShowRoundActionList = true;
        GameViewController match = Deal();
        match.PlayAction(new EndTurnAction(match.Game.GetLocalPlayer()!.UserId, false));
        stage.StepSeconds(2);
        SKRect list = OnScreen.Find(match.roundSimulationView.panel.foldButton!.Rect);
        // The button may reach at most as far right as the list. With the list ending at 400, a
        // button ending at 390 passes and one ending at 410 fails.
        Assert.InRange(OnScreen.Find(((OldCardDeckView)match.CardDeckView).showHideButton.Rect).Right, 1, list.Right);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1440, 1080)]
    public void In_the_older_layout_the_turn_can_be_ended_with_the_cards_hidden(int width, int height)
    {
        Screen.SetSize(width, height);
        SettingsController.NewInGameUI = false;
        GameViewController match = Deal();
        Player player = match.Game.GetLocalPlayer()!;
        // One order places all reinforcements, so that no troops left to place stand in the way of
        // ending the turn.
        match.PlayAction(new PlaceTroopAction(player.UserId, player.NationsOwnedIds[0], PlayerUtils.GetReinforcements(match.Game, [], player.UserId)));
        stage.Press(((OldCardDeckView)match.CardDeckView).showHideButton);
        stage.StepSeconds(1);
        stage.Press(match.endTurnButton);
        stage.Press(match.endTurnButton);   // without an attack, the first press only warns
        Assert.True(match.IsSimulating);
    }

    /// <summary>
    /// Replaces the local player's hand with one card for each entry of the offline deck, numbered
    /// from 900, so the third card is 902. The deck is shown and the interface updated after the
    /// cards are set, and a second passes so that everything is in place before it is measured.
    /// </summary>
    private GameViewController Deal()
    {
        GameViewController match = HudSamples.Start(stage);
        match.Game.GetLocalPlayer()!.Cards = [.. DeckUtils.GetOfflineDeck().Select((type, i) => new Card(900 + i, type, 1))];
        match.CardDeckView.Show(immediate: true);
        match.UpdateUserInterface();
        stage.StepSeconds(1);
        return match;
    }
}
