/*
 * Brings matches on the test stage into chosen states of the hand, such as a refused card, an
 * aiming tool, an open chooser or a finished plan. Most samples call Deal for a match with known
 * cards and ample energy, then Use, which plays a card through the deck's own checks and returns
 * the tool that became active for further taps. Deal replaces the players' cards, so changes to
 * single cards have to follow it. The draft samples go through OpenDraft instead and select cards
 * there.
 */
namespace EmberAndOath.Client;

/// <summary>The cards in the player's hand, and the steps by which each kind of card gets into the plan.</summary>
internal static class HandSamples
{
    /// <summary>
    /// CreateActionWithoutTool handles none of these types, so UseCard looks for a tool for each of
    /// them.
    /// </summary>
    private static readonly CardType[] AIMED =
    [
        CardType.KAMIKAZE, CardType.SKELETON_ARMY, CardType.ATTACK_BONUS, CardType.MEDIC,
        CardType.AIR_TRANSPORT, CardType.SABOTAGE, CardType.STEAL_CARD, CardType.ROCKETS,
    ];

    [Sample]
    public static void Open(TestStage stage)
    {
        GameViewController match = Deal(stage, [.. DeckUtils.GetOfflineDeck()]);
        // Deal leaves 80 energy and no cooldowns. The lower energy and the resting minefield vary
        // how the cards look, and since Deal has already updated the interface, it has to be
        // updated again.
        match.Game.GetLocalPlayer()!.Energy = 38;
        CardOf(match, CardType.MINEFIELD).Cooldown = 2;
        match.UpdateUserInterface();
        stage.StepSeconds(1);
        // In the hexagonal deck, a pointer resting on a card brings up its tip after a short
        // delay.
        stage.Input.MoveMouse(TestStage.MiddleOf(match.CardDeckView.GetCardDeckItemFor(CardType.PARATROOPERS)!));
    }

    [Sample]
    public static void Fullest(TestStage stage)
    {
        // The hand holds the eight cards of AIMED, and the team settings add the transfer of a
        // territory.
        GameViewController match = Deal(stage, AIMED, PlayInTeamsOfOne);
        Use(match, CardType.ROCKETS).OnTap(Border(match).From);
    }

    /// <summary>
    /// The result of Use is ignored, because a refused card activates no tool.
    /// </summary>
    [Sample]
    public static void Refused(TestStage stage) => Use(Deal(stage, [.. DeckUtils.GetOfflineDeck()]), CardType.FLAK_TOWER);

    [Sample]
    public static void Aiming(TestStage stage) => Use(Deal(stage, [CardType.NUCLEAR_BOMB]), CardType.NUCLEAR_BOMB);

    [Sample]
    public static void Kamikaze(TestStage stage)
    {
        GameViewController match = Deal(stage, AIMED);
        Use(match, CardType.KAMIKAZE).OnTap(Border(match).From);
    }

    [Sample]
    public static void Airlift(TestStage stage) => TapOwn(Deal(stage, AIMED), CardType.AIR_TRANSPORT, 2);

    [Sample]
    public static void Skeletons(TestStage stage) => TapOwn(Deal(stage, AIMED), CardType.SKELETON_ARMY, 2);

    [Sample]
    public static void Morale(TestStage stage) => Use(Deal(stage, AIMED), CardType.ATTACK_BONUS);

    [Sample]
    public static void Medics(TestStage stage) => Use(Deal(stage, AIMED), CardType.MEDIC);

    [Sample]
    public static void Rocket(TestStage stage)
    {
        GameViewController match = Deal(stage, AIMED);
        Use(match, CardType.ROCKETS).OnTap(Border(match).From);
        // Firing is a second step after the rockets are placed. ActiveTool is read anew for the
        // last tap, because the tool that Use returned belonged to the placing.
        match.ButtonClick_RocketAttack();
        match.ActiveTool!.OnTap(Border(match).To);
    }

    [Sample]
    public static void PlayerChooser(TestStage stage) => Use(Deal(stage, AIMED, names: SampleMatch.LONG_NAMES), CardType.SABOTAGE);

    [Sample]
    public static void CardChooser(TestStage stage) => Obstruct(Deal(stage, AIMED));

    [Sample]
    public static void CardChooserOfLongNames(TestStage stage) => Obstruct(Deal(stage, AIMED, names: SampleMatch.LONG_NAMES));

    [Sample]
    public static void NobodyToChoose(TestStage stage)
    {
        GameViewController match = Deal(stage, AIMED);
        // Enemies without cards leave nobody to choose, so the panel shows its caption instead of
        // rows. This has to follow Deal, which hands the cards out.
        match.Game.GetRemainingEnemies(match.Game.GetLocalPlayer()!).ForEach(player => player.Cards.Clear());
        Use(match, CardType.STEAL_CARD);
    }

    [Sample]
    public static void Details(TestStage stage)
    {
        GameViewController match = Deal(stage, [CardType.ARTILLERY]);
        match.CardDeckView.ViewCard(CardOf(match, CardType.ARTILLERY));
    }

    [Sample]
    public static void Thrown(TestStage stage)
    {
        GameViewController match = Deal(stage, AIMED);
        match.cardThrows.throwCardView.Throw(CardType.AIR_RAID, 4, rightSide: true, 680, 260);
        match.cardThrows.throwCardView.Cancel();
        match.cardThrows.throwCounterCardView.Throw(CardType.FLAK_TOWER, 2, rightSide: false, 320, 200);
    }

    [Sample]
    public static void Draft(TestStage stage)
    {
        CardDraftViewController draft = OpenDraft(stage, null);
        // Takes the second card of the second tuple and the first card of the others, so that the
        // choices don't all stand in one position.
        foreach ((int index, CardDraftTupleItem tuple) in draft.view.Tuples.Index())
            draft.SelectCard(index, tuple.Cards[index == 1 ? 1 : 0].CardType);
    }

    [Sample]
    public static void DraftDealt(TestStage stage)
    {
        CardDraftViewController draft = OpenDraft(stage, SampleMatch.LONG_NAMES);
        foreach ((int index, CardDraftTupleItem tuple) in draft.view.Tuples.Index())
            draft.SelectCard(index, tuple.Cards[0].CardType);
        // The turn ends only after a card is selected in each tuple; the sample then runs until
        // the draft can be dismissed, with 30 as the limit of the wait.
        draft.ButtonClick_EndTurn();
        stage.StepUntil(() => draft.view.dismissButton.Active, 30);
    }

    /// <summary>In a team match the hand also has the transfer of a territory.</summary>
    public static void PlayInTeamsOfOne(GameSettings settings)
    {
        // Six teams of one player make six players without teammates, yet the match still counts
        // as a team game.
        settings.teamGame = true;
        settings.teamAmount = 6;
        settings.teamPlayerAmount = 1;
    }

    private static CardDraftViewController OpenDraft(TestStage stage, string[]? names)
    {
        GameSettings settings = SampleMatch.Settings(players: 2, names);
        // The settings have to be changed before Enter, which starts the match from them.
        settings.selectCards = true;
        settings.excludedCardTypes = [];
        return SampleMatch.Enter(stage, settings, rounds: 0).WaitForPlanning(stage).cardDraftViewController;
    }

    /// <summary>
    /// Starts a match, gives all players new cards and prepares the local player so that costs,
    /// cooldowns and lost territories don't get in the way of a sample. The change to the settings
    /// is passed on to the start of the match, since it can't wait until the match runs.
    /// </summary>
    public static GameViewController Deal(TestStage stage, CardType[] cards, Action<GameSettings>? change = null, string[]? names = null)
    {
        GameViewController match = HudSamples.Start(stage, names: names, change: change);
        Game game = match.Game;
        Player local = game.GetLocalPlayer()!;
        foreach ((int seat, Player player) in game.Players.Index())
        {
            // The local player gets the requested cards; the others get the hard deck of the AI
            // whose number equals their seat.
            IEnumerable<CardType> deck = player == local ? cards : ((AIPlayer)seat).GetCardDeck(AIDifficulty.HARD);
            // Ids come from the game's own counter, so they stay distinct, which the deck needs to
            // find a slot by card id.
            player.Cards = [.. deck.Select(type => new Card(game.NextCardId++, type, 3) { Cooldown = 0 })];
        }

        local.Energy = 80;
        // ATTACK_BONUS is refused while this is 0, so the Morale sample depends on it.
        local.PreviousLostTerritoriesByConquest = 3;
        local.NationsOwnedIds.Take(3).ToList().ForEach(id => local.PreviousTroopsLostInTurn[id] = 3);
        match.UpdateUserInterface();
        return match;
    }

    /// <summary>
    /// The type has to be among the cards dealt to the local player; the null check is suppressed
    /// here.
    /// </summary>
    private static Card CardOf(GameViewController match, CardType type) => match.Game.GetLocalPlayer()!.GetCard(type)!;

    /// <summary>
    /// A refused card, or one played without a tool, can leave ActiveTool null despite the return
    /// type. Use the result only for cards that are sure to activate a tool.
    /// </summary>
    private static LocalPlayerTool Use(GameViewController match, CardType type)
    {
        match.CardDeckView.UseCard(CardOf(match, type));
        return match.ActiveTool!;
    }

    /// <summary>
    /// Taps the first territories the local player owns, all with the one tool that Use returned,
    /// so it has to accept that many taps in a row.
    /// </summary>
    private static void TapOwn(GameViewController match, CardType type, int count)
    {
        LocalPlayerTool tool = Use(match, type);
        match.Game.Map.GetNations(match.Game.GetLocalPlayer()!.NationsOwnedIds).Take(count).ToList().ForEach(tool.OnTap);
    }

    private static (Nation From, Nation To) Border(GameViewController match) => ToolSamples.Border(match);

    /// <summary>
    /// The level decides which cards can be taken, so it is raised before the card is used and the
    /// chooser opens.
    /// </summary>
    private static void Obstruct(GameViewController match)
    {
        CardOf(match, CardType.STEAL_CARD).Level = 4;
        Use(match, CardType.STEAL_CARD);
    }
}
