/*
 * Puts a match with online features into chosen states on a test stage. Every sample goes through
 * Join, which enters a six-player team game in the online context and waits for planning. The
 * sample then presses buttons on the match or hands messages and resync data to it directly, with
 * no server answer involved. Settings that pick the layout are changed before Join, so that the
 * match is built with them.
 */
using static EmberAndOath.Client.SampleMatch;

namespace EmberAndOath.Client;

/// <summary>Parts of the screen that only matches on the server have.</summary>
internal static class OnlineMatchSamples
{
    [Sample]
    public static void Emotes(TestStage stage)
    {
        GameViewController match = Join(stage);
        // Skips five icon emotes and takes the next eight in value order, and does so before the
        // chat opens.
        InformationController.Instance.UserInfo.userEmote.emoteDeck =
            [.. Enum.GetValues<EmoteType>().Where(emote => emote.IsIcon()).Skip(5).Take(8)];
        match.inGameChatViewController.ButtonClick_OpenChat();
        match.inGameChatViewController.ButtonClick_MuteSpectators();
    }

    [Sample]
    public static void PingMenu(TestStage stage) => Teammate(Join(stage)).ShowMenu();

    [Sample]
    public static void Pinging(TestStage stage) => Teammate(Join(stage)).PingAlert(PingAlertType.TRANSFER);

    [Sample]
    public static void Call(TestStage stage) => LetCall(Join(stage), "Maximilianeeeee");

    [Sample]
    public static void CallInTheOlderLayout(TestStage stage)
    {
        SettingsController.NewInGameUI = false;
        LetCall(Join(stage), "محمد المنصور");
    }

    [Sample]
    public static void SendingAgain(TestStage stage)
    {
        GameViewController match = Join(stage);
        match.PlayAction(new EndTurnAction(InformationController.LocalUserId, false));
        // Unlike in Seal, null is passed for the committed plans, so the resync brings no plan
        // although the player has just ended his turn.
        match.ApplyResync(match.Game.Write(), null, showMessage: true);
        stage.StepSeconds(1);
    }

    [Sample]
    public static void Sealed(TestStage stage) => Seal(Join(stage));

    [Sample]
    public static void SealedInTheOlderLayout(TestStage stage)
    {
        SettingsController.NewInGameUI = false;
        GameViewController match = Join(stage);
        Seal(match);
        match.inGameChatViewController.ButtonClick_OpenChat();
    }

    [Sample]
    public static void Waiting(TestStage stage)
    {
        GameViewController match = Join(stage, LONG_NAMES);
        Seal(match);
        var mode = (OnlineMatch)match.Mode;
        mode.HandleMessage(new TurnTimerTickMessage(0, 0));
        Dictionary<long, MatchPingState> states = new() { [2] = new() { timer = 8 }, [3] = new() { timer = 95 } };
        mode.HandleMessage(new MatchPingMessage(0, states));
        // Forty steps of 0.1 make 4 seconds, longer than the 3 that RoundCommits waits after the
        // timer has run out before it shows the waiting screen.
        stage.Step(40, 0.1);
    }

    [Sample]
    public static void Players(TestStage stage) => Join(stage, LONG_NAMES).ButtonClick_PlayerInfo();

    private static void LetCall(GameViewController match, string alias)
    {
        UserInfo caller = new();
        caller.accountInfo.userId = 987_654;
        caller.accountInfo.alias.Value = alias;
        // The request below carries only the user id, so the caller's alias must be in the cache
        // first.
        CacheManager.Instance.Keep(caller);
        ((OnlineMatch)match.Mode).HandleMessage(new VoiceChatRequestMessage(0, new VoiceChatRequest { userId = 987_654 }));
    }

    private static HeaderPlayerView Teammate(GameViewController match) => match.headerPlayerListViewController.GetPlayerView(3)!;

    private static void Seal(GameViewController match)
    {
        long own = InformationController.LocalUserId;
        // A plan under the player's own id makes the resync look as if his turn had already been
        // committed.
        Dictionary<long, List<PlayerAction>> committed = new() { [own] = [new EndTurnAction(own, false)] };
        match.ApplyResync(match.Game.Write(), RulesJson.Write(committed), showMessage: false);
    }

    private static GameViewController Join(TestStage stage, string[]? names = null)
    {
        GameSettings settings = Settings(players: 6, names);
        settings.teamGame = true;
        settings.teamAmount = 2;
        settings.teamPlayerAmount = 3;
        settings.turnDuration = 75;
        foreach (SlotInfo slot in settings.slotInfos)
        {
            // Team ids 0 to 5 become 0, 1, 0, 1, 0, 1, which gives the two teams of three set
            // above.
            slot.teamId %= 2;
            slot.cards = AIPlayer.GRIMSAW.GetCardDeck(AIDifficulty.HARD);
        }

        return Enter(stage, settings, rounds: 2, GameContext.ONLINE).WaitForPlanning(stage);
    }
}
