/*
 * Sets up matches in the older layout, each sample stopping at a state worth looking at. Deal
 * switches the new interface off and then has HandSamples deal the cards. That order matters,
 * because parts of the HUD, such as HeaderPlayerListViewController, read the setting while they
 * are built.
 */
namespace EmberAndOath.Client;

/// <summary>The match with the deck at its side. A narrow window (--size 1440x1080) puts the players in a row.</summary>
internal static class OlderLayoutSamples
{
    [Sample]
    public static void Planning(TestStage stage)
    {
        GameViewController match = Deal(stage, [.. DeckUtils.GetOfflineDeck().Skip(1)]);
        Player player = match.Game.GetLocalPlayer()!;
        player.Energy = 38;
        player.Cards[2].Cooldown = 2;
        match.UpdateUserInterface();
        match.headerPlayerListViewController.GetPlayerView(2)!.ShowEmote(EmoteType.TEXT_WELL_PLAYED);
    }

    [Sample]
    public static void Fullest(TestStage stage)
    {
        // The steps below pick cards by index, so the ones they use stand at the front of the
        // hand.
        CardType[] hand = [CardType.ROCKETS, CardType.KAMIKAZE, CardType.MEDIC, .. DeckUtils.GetOfflineDeck().Skip(1)];
        GameViewController match = Deal(stage, hand, HandSamples.PlayInTeamsOfOne);
        List<Card> cards = match.Game.GetLocalPlayer()!.Cards;
        match.CardDeckView.UseCard(cards[0]);
        // ActiveTool is taken as not null, so a card has to be used before the tap.
        match.ActiveTool!.OnTap(ToolSamples.Border(match).From);
        match.CardDeckView.UseCard(cards[1]);
        match.turnActionListViewController.Show();
    }

    [Sample]
    public static void RoundPlays(TestStage stage)
    {
        // This sample doesn't go through Deal, so it has to switch the setting itself before the
        // HUD is built.
        SettingsController.NewInGameUI = false;
        HudSamples.RoundPlays(stage);
    }

    [Sample]
    public static void PushedAway(TestStage stage)
    {
        GameViewController match = Deal(stage, [CardType.ROCKETS, CardType.MEDIC]);
        match.CardDeckView.UseCard(match.Game.GetLocalPlayer()!.Cards[0]);
        match.ActiveTool!.OnTap(ToolSamples.Border(match).From);
        // The deck is hidden only after a card has been used and a target tapped, so the sample
        // shows it pushed away with a move under way.
        match.CardDeckView.Hide(immediate: false);
    }

    private static GameViewController Deal(TestStage stage, CardType[] cards, Action<GameSettings>? change = null)
    {
        SettingsController.NewInGameUI = false;
        return HandSamples.Deal(stage, cards, change);
    }
}
