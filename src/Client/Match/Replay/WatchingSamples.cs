/*
 * Opens matches as a viewer sees them. EnterReplay lets computer players play out a match, records
 * each round and opens the record as a replay; Watch enters a match run by ServerMatch and fills
 * its spectator list. The samples build on these two, and those for the older layout change the
 * setting before they open anything.
 */
namespace EmberAndOath.Client;

/// <summary>A match that is only watched: afterwards, or while it is played.</summary>
internal static class WatchingSamples
{
    /// <summary>
    /// Seek plays rounds 0 to 5 unseen from the stored start and leaves the replay paused at
    /// position 6, so the match must last at least six rounds.
    /// </summary>
    [Sample]
    public static void Replay(TestStage stage) => EnterReplay(stage, rounds: 12).Seek(6);

    /// <summary>
    /// Forty rounds crowd the marks of the track, which shrink once 80% of their spacing is less
    /// than their full size.
    /// </summary>
    [Sample]
    public static void LongReplayInTheOlderLayout(TestStage stage)
    {
        // Set before the match opens, so that its views are built under this setting.
        SettingsController.NewInGameUI = false;
        EnterReplay(stage, rounds: 40).Seek(12);
    }

    [Sample]
    public static void Live(TestStage stage) => Cheer(stage, Watch(stage, GameContext.LIVE, named: 5, simulating: false));

    [Sample]
    public static void LiveInTheOlderLayout(TestStage stage)
    {
        SettingsController.NewInGameUI = false;
        Cheer(stage, Watch(stage, GameContext.LIVE, named: 20, simulating: true));
    }

    [Sample]
    public static void Watched(TestStage stage) => Watch(stage, GameContext.ONLINE, named: 5, simulating: false).ButtonClick_ShowSpectatorList();

    [Sample]
    public static void WatchedInTheOlderLayout(TestStage stage)
    {
        SettingsController.NewInGameUI = false;
        Watched(stage);
    }

    /// <summary>A match of computer players, recorded for so many rounds or to its end.</summary>
    public static ReplayViewController EnterReplay(TestStage stage, int rounds, int roundLimit = 0)
    {
        // A fixed seed, set before the match is created and planned, repeats the same random draws
        // in each run.
        RulesHost.Random = new Random(3);
        GameSettings settings = SampleMatch.Settings(players: 5, map: MapType.EUROPEAN_THEATER);
        settings.maxAttackRounds = roundLimit;
        Array.ForEach(settings.slotInfos, slot => slot.cards = AIPlayer.GRIMSAW.GetCardDeck(AIDifficulty.HARD));
        Game game = Game.Create(BuiltInMaps.Read(settings.mapType), settings, GameContext.ONLINE);
        game.StartGame();
        var record = new Data { gameContext = GameContext.REPLAY, gameSettings = settings, gameJson = game.Write(), matchActions = [] };
        while (record.matchActions.Count < rounds && !game.Finished)
        {
            // Plans depend on the current state, so all living players plan before the round is
            // merged and played. The starting state was written before this loop, which leaves
            // every recorded round for the replay to play.
            var planned = game.GetPlayersAlive().ToDictionary(player => player.UserId, player => TurnTable.Plan(game, player, AIDifficulty.HARD));
            // The round is played from its JSON, not from the planned objects, so the match
            // advances by exactly what the replay will read.
            record.matchActions.Add(RulesJson.Write(RoundMerge.Merge(game, planned)));
            RoundPlay.Play(game, RulesJson.Read<List<PlayerAction>>(record.matchActions[^1]));
        }

        StartScene.BuildServices(Scenes.Active.Root);
        return ((ReplayMatch)SampleMatch.Open(stage, record).Mode).replayViewController;
    }

    /// <summary>The panel of a card must not cover the emotes from which a spectator chooses.</summary>
    [Sample]
    public static void CheeringWhileACardPlays(TestStage stage)
    {
        // The chat has to be open before the panel appears, since the sample shows both together.
        Watch(stage, GameContext.LIVE, named: 5, simulating: false).spectatorChatViewController.ButtonClick_OpenChat();
        GameViewController match = Scenes.FindFirst<GameViewController>()!;
        var panel = new CardPanel { Card = CardType.WAR_PRODUCTION, Actor = match.Game.Players[1], Text = Localization.Prepare("Round 2: 3") };
        match.SceneObject.AddChild(new SceneObject("Panel", panel));
        stage.StepSeconds(2);
    }

    /// <summary>
    /// Both contexts in use, LIVE and ONLINE, must lead to a ServerMatch, or the cast below throws.
    /// </summary>
    private static SpectatorView Watch(TestStage stage, GameContext context, int named, bool simulating)
    {
        GameSettings settings = SampleMatch.Settings(players: 5, map: MapType.EUROPEAN_THEATER);
        settings.turnDuration = 75;
        Array.ForEach(settings.slotInfos, slot => slot.cards = AIPlayer.GRIMSAW.GetCardDeck(AIDifficulty.HARD));
        var mode = (ServerMatch)SampleMatch.Enter(stage, settings, rounds: 3, context).WaitForPlanning(stage).Mode;
        // More spectators than there are sample names switch to the long names. The index wraps
        // around, so names repeat if these run out as well.
        string[] names = named > SampleMatch.NAMES.Length ? SampleMatch.LONG_NAMES : SampleMatch.NAMES;
        mode.HandleMessage(new UpdateSpectatorsMessage(
            0, 23, [.. Enumerable.Range(0, named).Select(index => new SpectatorInfo { alias = names[index % names.Length] })], simulating));
        return mode.SpectatorView;
    }

    private static void Cheer(TestStage stage, SpectatorView view)
    {
        view.ButtonClick_ShowSpectatorList();
        view.spectatorChatViewController.ButtonClick_OpenChat();
        foreach (EmoteType emote in InformationController.Instance.UserInfo.userEmote.emoteDeck.Take(4))
        {
            // Stepping after each emote staggers them: with four, the first has been up for 1.8
            // seconds at the end and the last for 0.45.
            view.spectatorChatViewController.ShowEmote(emote);
            stage.StepSeconds(0.45);
        }
    }
}
