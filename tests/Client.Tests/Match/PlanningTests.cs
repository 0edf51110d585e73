namespace EmberAndOath.Client.Tests;

public class PlanningTests
{
    [Fact]
    public void A_person_plans_by_taps_and_the_round_plays_it()
    {
        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        settings.slotInfos[0].slotState = SlotState.HUMAN;
        using var stage = new MatchStage(settings);
        MatchHand hand = stage.Hand;
        Assert.True(hand.WaitForTurn());

        (Nation from, Nation to) = FindBorder(hand);
        int reinforcements = PlayerUtils.GetReinforcements(hand.Game, [], hand.Player.UserId);
        hand.Tap(from);
        hand.Tap(from);
        hand.Place(from, reinforcements);
        hand.Send(from, to, reinforcements - 1);
        Assert.Collection(stage.Match.GetTurnActionsForLocalPlayer(),
            action => Assert.Equal((from.NationId, reinforcements), (((PlaceTroopAction)action).targetNationId, ((PlaceTroopAction)action).troops)),
            action => Assert.Equal((to.NationId, reinforcements - 1), (((AttackOrTransferAction)action).toNationId, ((AttackOrTransferAction)action).troops)));

        int round = hand.Game.RoundNumber;
        hand.EndTurn();
        Assert.True(hand.WaitForTurn());
        Assert.Equal(round + 1, hand.Game.RoundNumber);
        Assert.Empty(stage.Errors);
    }

    private static (Nation From, Nation To) FindBorder(MatchHand hand) => hand.Game.Map.GetNations(hand.Player.NationsOwnedIds)
        .SelectMany(from => from.ConnectingNations.Select(to => (from, to))).First(pair => pair.to.Owner != pair.from.Owner);
}
