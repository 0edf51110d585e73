/*
 * Runs two games side by side, one that invites and one that accepts, and has them plan and play a
 * round as a team. Play starts the second game with Join, and the two then keep in step through
 * shared notes: one side writes a note when it is ready and the other waits for it. The second
 * game is cut off after it has seen the plan, returns in ComeBack and must see the plan again.
 * Both end in PlayRound, where each compares its game with the server's.
 */
namespace EmberAndOath.Playthrough;

internal sealed class TeamUpStory : OnlineStory
{
    /// <summary>
    /// Each name is written by one game and awaited by the other, in this order; a note that is
    /// never written leaves the other side waiting.
    /// </summary>
    private const string HOME = "home", WAITING = "waiting", QUEUED = "queued", DRAFTED = "drafted", PLANNING = "planning", SEEN = "seen";

    public override string Title => "A player invites another into a team; they see each other's plans and pings, even after one was killed, and play a round";

    protected override string Account => Accounts.VETERAN;

    protected override string SecondAccount => Accounts.ADMIN;

    public override void Play(LiveGame game)
    {
        game.Join(2, AcceptAndWatch);
        MenuViewController menu = game.ReachHome();
        // The invitation is sent only when the teammate is in the menu and able to see it.
        game.WaitForNote(HOME);
        long mate = Server.Read(SecondAccount).accountInfo.userId;
        menu.JoinQueue(new() { queueType = QueueType.EMBER_AND_OATH_2V2, teammateUserIds = [mate], notify = true });
        game.Read(LocKey.QUEUE_WAITING_FOR_TEAMMATE);
        game.Notes[WAITING] = "yes";
        game.HoldTheClockUntil(QUEUED);
        game.See<DraftView>();
        game.HoldTheClockUntil(DRAFTED);
        game.ArriveIn(Constants.GAME_SCENE);

        MatchHand hand = game.Hand;
        Check(hand.WaitForTurn() && hand.Game.GetPlayerWithId(mate)!.TeamId == hand.Player.TeamId, "the two aren't on one side");
        // The plan and the ping are held back until the teammate has its turn too.
        game.HoldTheClockUntil(PLANNING);
        Nation own = hand.Game.Map.GetNationWithId(hand.Player.NationsOwnedIds[0]);
        // The troop is placed before the ping is sent, so a teammate who sees the ping can expect
        // the plan to be there as well.
        hand.Place(own, 1);
        game.Press(hand.Match.headerPlayerListViewController.GetPlayerView(mate)!.SceneObject.GetBelow<AvatarHexagon>()!);
        game.Press(LocKey.DEFEND);
        hand.Tap(own);
        game.WaitForNote(SEEN);   // the server's clock must go on, or it doesn't notice who has left and returned
        PlayRound(game);
    }

    protected override void Arrange() => Server.ChangeRules(QueueType.EMBER_AND_OATH_2V2, new { objectives = false, turnDuration = 900 });

    private void AcceptAndWatch(LiveGame game)
    {
        game.ReachHome();
        game.Notes[HOME] = "yes";
        game.See<InvitationView>();
        game.HoldTheClockUntil(WAITING);
        game.Press<InvitationView>(invitation => invitation.acceptButton);
        game.See<InQueueView>();
        game.Notes[QUEUED] = "yes";
        game.See<DraftView>();
        // The other game holds the clock until the next note, so this one first lets its open
        // request be answered.
        game.StepUntil(() => !WebSocketManager.Instance.IsAwaitingAnswer);
        game.Notes[DRAFTED] = "yes";
        game.ArriveIn(Constants.GAME_SCENE);

        MatchHand hand = game.Hand;
        Check(hand.WaitForTurn());
        game.Notes[PLANNING] = "yes";
        game.Read(LocKey.DEFEND);
        // No further wait is needed, because the ping that was just read was sent after the plan.
        Check(SeesPlan(hand), "the teammate's plan didn't arrive");
        game.TakePicture("Ping");
        game.ThenCutPower(ComeBack);
    }

    private void ComeBack(LiveGame game)
    {
        game.ArriveIn(Constants.MENU_SCENE);
        // After the restart the game asks whether to return to the running match, and only a yes
        // leads back.
        game.Press(LocKey.YES, within: game.See<AlertView>());
        game.ArriveIn(Constants.GAME_SCENE);
        game.StepUntil(() => SeesPlan(game.Hand));
        game.TakePicture("Back");
        game.Notes[SEEN] = "yes";
        PlayRound(game);
    }

    /// <summary>
    /// Single throws unless there is exactly one teammate, and the pattern accepts only a list of
    /// one action that places troops. An empty plan or a second action makes it false.
    /// </summary>
    private static bool SeesPlan(MatchHand hand) => hand.Match.GetTurnActionsForTeammates().Values.Single() is [PlaceTroopAction];

    private void PlayRound(LiveGame game)
    {
        MatchHand hand = game.Hand;
        hand.PlayTurn();
        game.StepUntil(() => hand.Game.RoundNumber > 1, 600);
        // The next turn is awaited first, so that the round is complete. Then the whole game is
        // compared as text, and any difference in state between this client and the server fails.
        Check(hand.WaitForTurn() && hand.Game.Write() == Server.ReadMatch(Data.Instance.matchId).gameJson, "the server saw another round");
    }
}
