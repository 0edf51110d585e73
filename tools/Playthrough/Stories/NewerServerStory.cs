/*
 * Lets the server use one unknown name at a time and tries each of three matches with it.
 * StartMatches has to run before any renaming, since the names to replace are partly read from one
 * of those matches. Names in the first group still let a match begin, while the others must end in
 * an alert and the menu. At the end an action's name is changed for good: the replay is refused,
 * but in a watched and in an own match only the round is skipped, which MissRound checks.
 */
namespace EmberAndOath.Playthrough;

/// <summary>
/// The server has been updated before the game. For each unknown name three matches are entered: one to play, one to watch, one to replay.
/// </summary>
internal sealed class NewerServerStory : OnlineStory
{
    private const string OF_TOMORROW = "OF_TOMORROW";

    /// <summary>
    /// Match ids, filled by StartMatches and read by the entering actions only when those run.
    /// </summary>
    private long own, watched, over;

    public override string Title => "Colours, cards, maps and actions that only a newer server knows: each match begins, or leads back to the menu";

    protected override string Account => Accounts.VETERAN;

    public override void Play(LiveGame game)
    {
        game.Log.ExpectError("GameViewController): routine");   // says why a match can't begin
        MenuViewController menu = game.ReachHome();
        StartMatches();
        SlotInfo opponent = RulesJson.Read<Game>(Server.ReadMatch(own).gameJson).gameSettings.slotInfos
            .First(slot => slot.userId != InformationController.LocalUserId);
        // The lambdas capture the variable menu, not its present value. Each return home assigns
        // it again, so the next entry goes through the current menu.
        Action[] ways = [() => menu.MatchRejoin(own), () => menu.ViewLive(watched), () => menu.ViewReplay(over)];

        foreach ((string name, bool isPlayable) in new[]
        {
            ($"{opponent.colorType}", true), ($"{opponent.skinType}", true), ($"{opponent.cards[0]}", true),
            ($"{MapType.CLASSIC_WORLD}", false), ($"{RoundType.ATTACK}", false),
        })
        {
            Server.Rename(name, OF_TOMORROW);
            foreach (Action enter in ways)
            {
                enter();
                if (isPlayable)
                {
                    game.ArriveIn(Constants.GAME_SCENE);
                    // The written state must contain the substitute. Otherwise the client knew the
                    // name and the case would prove nothing.
                    Check(game.Hand.Game.Write().Contains("UNSUPPORTED"), $"everybody knows {name}");
                    Leave(game, picture: name);
                }
                else
                {
                    game.See<AlertView>();
                    game.TakePicture(name);
                    game.Press(LocKey.OK);
                }

                menu = game.ReachHome();
            }

            // Null takes the renaming back, so each case has just one unknown name.
            Server.Rename(name, null);
        }

        // This name stays changed until the end, so all three ways of entering meet it.
        Server.Rename($"{PlayerActionType.PLACE_TROOP_ACTION}", OF_TOMORROW);
        menu.ViewReplay(over);
        game.Press(LocKey.OK, within: game.See<AlertView>());
        game.ReachHome().ViewLive(watched);
        MissRound(game, Accounts.ADMIN, Accounts.GUIDED);
        Leave(game, picture: "Watching");
        game.ReachHome().MatchRejoin(own);
        game.ArriveIn(Constants.GAME_SCENE);
        game.Hand.WaitForTurn();
        game.Hand.PlayTurn();
        // He has played his own turn, so only the opponent still has to commit. The watched match
        // above needs both players.
        MissRound(game, Accounts.RECRUIT);
        Leave(game, picture: "Playing");
        game.ReachHome();
    }

    /// <summary>
    /// The map is fixed so that renaming CLASSIC_WORLD surely touches these matches.
    /// </summary>
    protected override void Arrange() => Server.ChangeRules(
        QueueType.EMBER_AND_OATH_1V1, new { mapType = MapType.CLASSIC_WORLD, maxAttackRounds = 1, suddenDeath = false, turnDuration = 3000 });

    private void StartMatches()
    {
        // With one attack round, a commit from each player finishes this match, which makes it
        // ready for replay. The limit is then raised to 10, so the next two stay open.
        over = Server.StartMatch(QueueType.EMBER_AND_OATH_1V1, Accounts.ADMIN, Accounts.GUIDED);
        Server.CommitFor(Accounts.ADMIN);
        Server.CommitFor(Accounts.GUIDED);
        Server.ChangeRules(QueueType.EMBER_AND_OATH_1V1, new { maxAttackRounds = 10 });
        watched = Server.StartMatch(QueueType.EMBER_AND_OATH_1V1, Accounts.ADMIN, Accounts.GUIDED);
        own = Server.StartMatch(QueueType.EMBER_AND_OATH_1V1, Accounts.VETERAN, Accounts.RECRUIT);
    }

    private static void Leave(LiveGame game, string picture)
    {
        game.TakePicture(picture);
        game.Hand.Match.Exit.GoToMenu();
    }

    // The round can't be shown, so the match goes on with its result.
    private void MissRound(LiveGame game, params string[] committing)
    {
        game.ArriveIn(Constants.GAME_SCENE);
        // The commits wait for the opening to end, so that the new round reaches a match that is
        // already running.
        game.StepUntil(() => !game.Hand.Match.Opening.IsRunning);
        Array.ForEach(committing, Server.CommitFor);
        // Expects the match to be entered in round 1, so each match can be used here only once.
        game.StepUntil(() => game.Hand.Game.RoundNumber == 2);
        Check(!game.Hand.Match.IsSimulating, "an unreadable round was played");
    }
}
