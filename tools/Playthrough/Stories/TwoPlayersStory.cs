/*
 * Plays one online match in two processes that keep in step through shared notes. Play starts the
 * second game, which runs PlayUndisturbed, and the two pass "ready", "come", "queued" and
 * "drafted" so that both sit in the queue together. Then "sealed1" to "sealed4" report the second
 * player's turns, so that each cut hits a known moment of a round. After the power cut ComeBack
 * goes on in a new process, where only the notes still hold the match id. Both paths finish in
 * End, which compares the game with the server's record.
 */
namespace EmberAndOath.Playthrough;

/// <summary>
/// The first player's game plans for two computer players, and loses its link and its power. While a player waits for the other one, his
/// clock runs in real time, because the server's clock follows that of the first player.
/// </summary>
internal sealed class TwoPlayersStory : OnlineStory
{
    /// <summary>
    /// Sets the server's round limit as well as the second player's loop and the number of rounds
    /// checked at the end, so these can't drift apart.
    /// </summary>
    private const int ROUNDS = 4;
    private const string MATCH = "match", SEALED = "sealed";

    public override string Title => "Two games end a match as the server does, though one loses its link three times and is killed";

    protected override string Account => Accounts.VETERAN;

    protected override string SecondAccount => Accounts.ADMIN;

    /// <summary>
    /// Read again at each use, so a waiting condition sees the server's progress. Take a local copy
    /// where several checks must agree.
    /// </summary>
    private ServedMatch Served => Server.ReadMatch(Data.Instance.matchId);

    public override void Play(LiveGame game)
    {
        game.Join(2, PlayUndisturbed);
        MeetInTheQueue(game);
        MatchHand hand = game.Hand;

        Check(hand.WaitForTurn());
        hand.Place(hand.Game.Map.GetNationWithId(hand.Player.NationsOwnedIds[0]), PlayerUtils.GetReinforcements(hand.Game, [], hand.Player.UserId));
        // The cut comes between planning and committing, so the placed troops exist only as a plan
        // and must survive the change to a new Game.
        LoseLink(game, () => Server.CutLink(Account));
        Check(hand.Match.GetTurnActionsForLocalPlayer() is [PlaceTroopAction], "the plan has gone with the link");
        game.TakePicture("Resynced");
        hand.EndTurn();
        WatchRound(game, 1);

        Check(hand.WaitForTurn());
        // First the computers' turns must be in, then the second player's. Only this player's
        // commit is then outstanding when the link breaks on it.
        game.StepUntil(() => Served.awaited.TrueForAll(userId => !hand.Game.GetPlayerWithId(userId)!.isAiControlled));
        AwaitTheOther(game, 2);
        LoseLink(game, () =>
        {
            Server.CutLinkAt("COMMIT_ROUND_ACTIONS");
            hand.PlayTurn();
        });
        WatchRound(game, 2);

        Check(hand.WaitForTurn());
        hand.PlayTurn();
        AwaitTheOther(game, 3);
        // Cuts in the middle of the replay, when some actions have already changed the map. The
        // state must equal the server's afterwards, with nothing applied twice or left half done.
        game.StepUntil(() => hand.Match.IsSimulating && hand.Game.LastAction is PlaceTroopAction, 600);
        LoseLink(game, () => Server.CutLink(Account));

        Check(hand.WaitForTurn() && hand.Game.Write() == Served.gameJson, "the round that was cut off left its traces");
        hand.PlayTurn();
        game.See<WithdrawButton>();
        game.TakePicture("Sealed");
        game.Notes[MATCH] = $"{Data.Instance.matchId}";
        // The second player holds back his fourth turn until "back" is noted, so the last round
        // can't end while this game is dead.
        game.ThenCutPower(ComeBack);
    }

    protected override void Arrange() => Server.ChangeRules(QueueType.EMBER_AND_OATH,
        new
        {
            maxAttackRounds = ROUNDS, suddenDeath = false, objectives = false, turnDuration = 900,
            initialEnergy = 100, initialTroopCountPerNation = 3,
        });

    private static GameModeView GetReady(LiveGame game)
    {
        game.ReachHome();
        DeckUtils.SetBattleDeckCards([CardType.AIR_RAID, CardType.REINFORCEMENTS, CardType.SABOTAGE, CardType.PARATROOPERS]);
        return game.OpenGameModes();
    }

    private static void MeetInTheQueue(LiveGame game)
    {
        GameModeView modes = GetReady(game);
        game.WaitForNote("ready");
        game.Press(modes.battle.playButton);
        game.See<InQueueView>();
        game.Notes["come"] = "yes";
        game.HoldTheClockUntil("queued");
        game.See<DraftView>();
        game.HoldTheClockUntil("drafted");
        game.ArriveIn(Constants.GAME_SCENE);
    }

    /// <summary>
    /// The error is announced before the cut, because an unexpected one in the log fails the story.
    /// A new Game object shows that the state was loaded again.
    /// </summary>
    private static void LoseLink(LiveGame game, Action cut)
    {
        Game before = game.Hand.Game;
        game.Log.ExpectError("WS Error");
        cut();
        game.StepUntil(() => game.Hand.Game != before);
        game.SeeNo<LostConnectionView>();
        game.StepSeconds(1);   // the general may have advice for a new round
    }

    private static void AwaitTheOther(LiveGame game, int round) => game.WaitForNote(SEALED + round);

    /// <summary>
    /// The round number may not rise after the last round, so a finished game ends the wait too.
    /// </summary>
    private static void WatchRound(LiveGame game, int round)
    {
        AwaitTheOther(game, round);
        game.StepUntil(() => game.Hand.Game.RoundNumber > round || game.Hand.Game.Finished, 600);
    }

    // Lets the game believe that the turn's time is over. The server keeps sending the real time, which is far longer than the story.
    private static void RunOutOfPatience(LiveGame game) => game.StepUntil(() =>
    {
        // Each real tick from the server raises the timer again, so zero is repeated until the
        // waiting view appears.
        if (game.Hand.Match.Mode is OnlineMatch { OnlineTimer: > 1 } online)
            online.HandleMessage(new TurnTimerTickMessage(Data.Instance.matchId, 0));
        return Eyes.All<WaitingForPlayersView>().Any();
    });

    private void ComeBack(LiveGame game)
    {
        game.ArriveIn(Constants.MENU_SCENE);
        game.Press(LocKey.YES, within: game.See<AlertView>());
        game.ArriveIn(Constants.GAME_SCENE);
        Check($"{Data.Instance.matchId}" == game.Notes[MATCH] && !game.Hand.Match.CanMakeActions(game.Hand.Player), "the sealed turn is gone");
        // The computers must have changed hosts while this game was dead, or nobody would have
        // planned for them.
        Check(Served.botHost != game.Hand.Player.UserId, "the computers didn't move to the other game");
        RunOutOfPatience(game);
        game.Notes["back"] = "yes";
        WatchRound(game, ROUNDS);
        game.SeeNo<WaitingForPlayersView>();
        End(game);
    }

    private void PlayUndisturbed(LiveGame game)
    {
        GameModeView modes = GetReady(game);
        game.Notes["ready"] = "yes";
        game.WaitForNote("come");
        game.Press(modes.battle.playButton);
        // Both seats must be filled before "queued" lets the first game's clock run again.
        game.See<InQueueView>(queue => queue.playerPool.GetActiveItems().Count(seat => seat.IsPresent) == 2);
        game.Notes["queued"] = "yes";
        game.See<DraftView>();
        game.StepUntil(() => !WebSocketManager.Instance.IsAwaitingAnswer);
        game.Notes["drafted"] = "yes";
        game.ArriveIn(Constants.GAME_SCENE);

        for (int round = 1; round <= ROUNDS; round++)
        {
            Check(game.Hand.WaitForTurn(), "the match has ended early");
            if (round == ROUNDS)
                game.WaitForNote("back");
            game.Hand.PlayTurn();
            // If this was the last missing turn, the server may already await everybody for the
            // next round. With round 1 the id is then back in the list, but one round is recorded,
            // which ends the wait.
            game.StepUntil(() => !Served.awaited.Contains(game.Hand.Player.UserId) || Served.rounds.Count == round);
            game.Notes[SEALED + round] = "yes";
            game.Clock.IsReal = true;
            game.StepUntil(() => game.Hand.Match.MatchActions.Count == round, 300);
            game.Clock.IsReal = false;
        }

        End(game);
        Check(game.Hand.Match.MatchActions.SequenceEqual(Served.rounds), "other rounds were played here");
    }

    private void End(LiveGame game)
    {
        game.ReachGameOver();
        game.TakePicture("GameOver");
        ServedMatch served = Served;
        Check(game.Hand.Game.Write() == served.gameJson, "the server has another end");
        Check(LastMatch.Result?.position == game.Hand.Player.Position, "the result hasn't come");

        // Gives one list for each recorded round, even an empty one, so the count alone wouldn't
        // reveal a lost commit. Each round must also contain a placement of this player.
        List<List<PlayerAction>> own = served.rounds.ConvertAll(round => RulesJson.Read<List<PlayerAction>>(round).FindAll(game.Hand.Match.IsLocal));
        Check(own.Count == ROUNDS && own.TrueForAll(round => round.Exists(action => action is PlaceTroopAction)), "a committed round was lost");
        Check(own.Exists(round => round.Exists(action => action is CardAction)), "no card was played");
    }
}
