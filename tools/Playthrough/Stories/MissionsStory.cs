/*
 * Plays through the missions and the challenge on one veteran's account. Arrange fills three
 * mission slots and shortens the ranked match, and the steps in Play then build on each other:
 * Fulfil completes the mission in slot 0, which ClaimAndHurry claims, and LoseTheChallenge leaves
 * the challenge open for WinTheChallenge. HoldOut plays both challenge matches and differs only in
 * the place it is told to defend. The claim and its costs are checked on the server too, not just
 * in the client's user data.
 */
using System.Numerics;

namespace EmberAndOath.Playthrough;

internal sealed class MissionsStory : OnlineStory
{
    public override string Title =>
        "A mission is swapped, another fulfilled in a ranked match, claimed and hurried; the challenge is lost, then won as a VIP";

    protected override string Account => Accounts.VETERAN;

    private static UserInfo Me => InformationController.Instance.UserInfo;
    private static List<MissionSlot> Slots => Me.userMission.missionSlots;

    public override void Play(LiveGame game)
    {
        game.ReachHome();
        Swap(game);
        Fulfil(game);
        ClaimAndHurry(game);
        LoseTheChallenge(game);
        WinTheChallenge(game);
    }

    protected override void Arrange()
    {
        // The order fixes the slots used below: 0 is fulfilled and claimed, 1 is swapped, and 2 is
        // for VIPs only.
        MissionType[] types = [MissionType.PLAY_FFA, MissionType.KILL_WITH_ROCKETS, MissionType.WIN_2V2];
        // One attack round without sudden death lets the ranked match end after the single turn
        // that Fulfil plays.
        Server.ChangeRules(QueueType.EMBER_AND_OATH, new { maxAttackRounds = 1, suddenDeath = false, turnDuration = 300 });
        Server.Change(Account, new
        {
            userMission = new
            {
                missionSlots = types.Select((type, index) => new
                {
                    mission = new { type, tokens = 20 }, missionSlotStateType = MissionSlotStateType.MISSION_AVAILABLE, isVipOnly = index == 2,
                }),
            },
        });
    }

    private static MissionSlotItem Item(LiveGame game, int index) => game.See<MissionSlotItem>(item => item.Index == index);

    private static void Swap(LiveGame game)
    {
        game.Press(game.See<MissionsButtonView>());
        game.Press(Item(game, 1).missionAvailableGo.changeButtonGo);
        // The replacement isn't known beforehand, so any other type will do, and the title to look
        // for is taken from the slot itself.
        game.StepUntil(() => Slots[1].mission.type != MissionType.KILL_WITH_ROCKETS);
        game.Read(Slots[1].mission.type.GetTitle());
        game.TakePicture("Swapped");
        game.Press(Key.ESCAPE);
        game.SeeNo<MissionsView>();
    }

    private static void Fulfil(LiveGame game)
    {
        game.EnterRankedMatch();
        // Read before any turn is played: entering the match is enough to fulfil PLAY_FFA.
        game.Read(LocKey.MISSION_COMPLETE);
        game.TakePicture("Fulfilled");
        game.Hand.WaitForTurn();
        game.Hand.PlayTurn();
        game.Press(game.ReachGameOver().homeButton);
        game.ReachHome();
    }

    /// <summary>
    /// Claims the mission in slot 0, then pays to end the wait for the next one. Both balances are
    /// taken first, as everything after is measured against them.
    /// </summary>
    private void ClaimAndHurry(LiveGame game)
    {
        (int tokens, int diamonds) = (Me.economyInfo.battleChestTokens, Me.economyInfo.hardCurrency.Value);
        game.Press(game.See<MissionsButtonView>(tile => tile.IsReady));
        game.TakePicture("Ready");
        game.Press(Item(game, 0).missionAvailableGo.claimButtonGo);
        // The 20 is the reward that Arrange gave each mission.
        game.StepUntil(() => Me.economyInfo.battleChestTokens == tokens + 20);
        game.TakePicture("Waiting");

        game.Press(Item(game, 0).accelerateButton);
        game.Press(LocKey.YES);
        game.StepUntil(() => Slots[0].missionSlotStateType == MissionSlotStateType.MISSION_AVAILABLE);
        EconomyInfo kept = Server.Read(Account).economyInfo;
        // The tokens must still be just 20 above the start, so hurrying brought none, and client
        // and server must agree on what it cost. The price isn't fixed here; the next check only
        // wants fewer diamonds than before.
        Check(kept.battleChestTokens == tokens + 20 && kept.hardCurrency.Value == Me.economyInfo.hardCurrency.Value);
        Check(kept.hardCurrency.Value < diamonds, "hurrying cost nothing");
    }

    private void LoseTheChallenge(LiveGame game)
    {
        // Earlier steps may have reported progress already, so only the difference counts: a lost
        // challenge must add no report.
        int counts = Server.CountOf("/api/mission/setMissionProgress");
        game.Press(LocKey.CHALLENGES_TITLE);
        game.TakePicture("Challenge");
        game.Press(LocKey.WATCH_AD);
        game.ArriveIn(Constants.GAME_SCENE);
        game.Read(LocKey.CHALLENGE_STALINGRAD_OBJECTIVE);
        game.TakePicture("Orders");

        // The last nation he owns in the map's order is picked anew each round, since holdings
        // change. WinTheChallenge defends the command center instead.
        HoldOut(game, player => game.Hand.Game.Map.Nations.Last(nation => nation.Owner == player));
        game.Read(LocKey.CHALLENGE_STALINGRAD_FAILED_DESCRIPTION);
        game.TakePicture("Fallen", afterSeconds: 5);
        game.Click(new Vector2(Screen.Width / 2f, Screen.Height / 2f));
        game.ReachHome();
        Check(!PersistentData.HasKey(Variables.CHALLENGE_PASSED) && Server.CountOf("/api/mission/setMissionProgress") == counts);
    }

    private static void WinTheChallenge(LiveGame game)
    {
        game.Press(game.See<MissionsButtonView>());
        game.Press(LocKey.CHALLENGES_TITLE);
        game.Press<ChallengeListView>(tab => tab.challenge.becomeVipButtonGo);
        game.Press(game.See<ShopStoreSubscriptionItem>().buyButtonGo);
        game.Press<PretendPayment>(question => question.payButton);
        // No further button is pressed after paying: the purchase itself has to lead into the
        // challenge.
        game.ArriveIn(Constants.GAME_SCENE);

        // The match must have reached his turn before its troops can be changed. HoldOut then
        // waits for the same turn, as nothing has been played yet.
        game.Hand.WaitForTurn();
        game.Hand.Player.CommandCenter!.Troops = 900;   // it would take luck otherwise
        HoldOut(game, player => player.CommandCenter!);
        game.Read(LocKey.CHALLENGE_STALINGRAD_COMPLETE_DESCRIPTION);
        game.TakePicture("Relieved", afterSeconds: 5);
        game.Click(new Vector2(Screen.Width / 2f, Screen.Height / 2f));
        game.ReachHome();

        game.Press(game.See<MissionsButtonView>());
        game.Press(LocKey.CHALLENGES_TITLE);
        game.Read(LocKey.CHALLENGE_COMPLETE_STAMP);
    }

    /// <summary>Puts all new troops in one place, round after round, until the match is over.</summary>
    private static void HoldOut(LiveGame game, Func<Player, Nation> place)
    {
        MatchHand hand = game.Hand;
        // The counter has to agree with the match's RoundNumber, so this must be called in round
        // 1. After round 1 the wait below ends at RoundNumber 2 or when the match is finished, and
        // a false WaitForTurn ends the loop.
        for (int round = 1; hand.WaitForTurn(); round++)
        {
            if (round == 1)
                game.TakePicture("Siege");
            hand.Place(place(hand.Player), PlayerUtils.GetReinforcements(hand.Game, [], hand.Player.UserId));
            hand.EndTurn();
            game.StepUntil(() => hand.Game.RoundNumber > round || hand.Game.Finished, 600);
        }
    }
}
