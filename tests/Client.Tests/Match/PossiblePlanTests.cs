/*
 * Plans at random with the tools that a player has, and after each deed plays the whole plan on a
 * copy of the game. Arrange makes a new situation, DoSomething plans, changes, moves or removes an
 * order, and Pick works the tool in hand. FindFailure then names the first order that was refused
 * or fell short. The situations share one match and one Random with a fixed seed, so the test's
 * own choices repeat from run to run, and a failure lists the deeds that led to it.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>Whatever a player plans, changes and takes back: what is left can be played.</summary>
public sealed class PossiblePlanTests : IDisposable
{
    /// <summary>
    /// SITUATIONS times DEEDS, 28 * 25, are the 700 deeds in the name of the test.
    /// </summary>
    private const int ANNA = (int)CardTable.ANNA, DORA = 4, SITUATIONS = 28, DEEDS = 25;

    // Without those whose result is open: paratroopers and false orders fight by luck, and an attack on a forced ally only "may fail".
    private static readonly CardType[] CARDS = [.. Enum.GetValues<CardType>().Where(type => type.IsSelectable() && !type.IsPassive()).Except(
        [CardType.PARATROOPERS, CardType.COMMS_HACK, CardType.FORCED_ALIANCE, CardType.TRANSFER_TERRITORY])];

    private readonly TestStage stage = new();
    private readonly GameViewController match;
    private readonly CardTable table;
    private readonly Random random = new(5);
    private int planned, changed;

    public PossiblePlanTests()
    {
        match = SampleMatch.Enter(stage, SampleMatch.Settings(), rounds: 0).WaitForPlanning(stage);
        table = new CardTable(match.Game);
        foreach (Player enemy in match.Game.GetRemainingEnemies(Anna))
            match.Plans[enemy.UserId] = [new EndTurnAction(enemy.UserId, false)];
        match.Game.gameSettings.teamGame = true;
        table.Ally(DORA);
        // Marks the warning as already given, so that it doesn't come between a tap and its order.
        PersistentData.SetBool(Variables.WARNED_LOW_CHANCE_OF_SUCCESS, true);
    }

    private Player Anna => match.Game.GetLocalPlayer()!;

    private List<PlayerAction> Plan => match.GetTurnActionsForLocalPlayer();

    /// <summary>
    /// Belongs to the tool for placing troops, but Pick looks at it whichever tool is active.
    /// </summary>
    private TroopAmountSelectorController Wheel => ((PlaceTroopTool)match.Tools.Find(PlayerTools.PLACE_TROOP_TOOL)!).troopAmountWheelSelectorViewController;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void After_each_of_700_deeds_the_whole_plan_can_be_played()
    {
        for (int situation = 0; situation < SITUATIONS; situation++)
        {
            Arrange();
            List<string> deeds = [];
            for (int deed = 0; deed < DEEDS; deed++)
            {
                deeds.Add(DoSomething());
                // A card still looking for its target is put back, so that the next deed doesn't
                // begin with it in hand.
                if (match.ActiveTool is CardTool)
                    match.CancelCardUsage();
                // The message is put together even when nothing failed, so FindFailure runs twice
                // for each deed. That changes nothing in the match, because it plays on a new copy
                // each time.
                Assert.True(FindFailure() is not { } failure, $"{FindFailure()} after {string.Join(", ", deeds)}: {string.Join(" | ", Plan)}");
            }

            stage.Step();
        }

        // If the tools refused everything, the plan would stay empty and could be played without
        // fail. These counts make sure that enough was really tried.
        Assert.True(planned > 200 && changed > 100, $"Only {planned} orders were planned, and {changed} changed");
        Assert.Empty(stage.Errors);
    }

    private void Arrange()
    {
        // Takes the old plan back before cards, energy and troops are overwritten, so that no
        // order from the last situation remains. Goes through a copy of the list, because Remove
        // changes the plan.
        foreach (PlayerAction action in Plan.ToList())
            match.Planner.Remove(action);
        match.Game.AttackRoundNumber = random.Next(1, 4);
        Anna.Cards.Clear();
        // GetItems can draw the same type repeatedly, so Distinct leaves between 1 and 8 different
        // cards.
        foreach (CardType type in random.GetItems(CARDS, 8).Distinct())
            table.Deal(ANNA, type);
        // The upper bound is exclusive: 4 to 19 times 5 gives 20 to 95 energy.
        Anna.Energy = random.Next(4, 20) * 5;
        Anna.PreviousLostTerritoriesByConquest = 2;
        foreach (Nation nation in match.Game.Map.Nations)
        {
            nation.Troops = nation.Owner == Anna ? random.Next(1, 9) : random.Next(1, 30);
            // About one in five of Anna's territories gets a rocket; the others lose what they had
            // from the last situation.
            nation.Rockets = nation.Owner == Anna && random.Next(5) == 0 ? new Rockets { ammo = Card.ROCKETS_AMMO, level = 1 } : null;
            Anna.PreviousTroopsLostInTurn[nation.NationId] = random.Next(4);
        }

        // The values above were set past the views, which have to catch up before the tools are
        // used.
        match.UpdateUserInterface();
    }

    private string DoSomething()
    {
        int before = Plan.Count;
        PlayerAction? order = Plan.Count > 0 ? Plan[random.Next(Plan.Count)] : null;
        // With an empty plan the numbers end at 5, so the cases from 6 on, which need an order,
        // can't come up.
        switch (random.Next(order is null ? 6 : 10))
        {
            case 0 or 1 or 2:
                Pick();
                // Counts by how much the plan has grown, which is 0 if the tool refused
                // everything.
                planned += Plan.Count - before;
                return $"{match.ActiveTool?.GetType().Name}";
            case 3 or 4:
                Card card = Anna.Cards[random.Next(Anna.Cards.Count)];
                match.CardDeckView.UseCard(card);
                Pick();
                planned += Plan.Count - before;
                return $"{card.Type}";
            case 5:
                if (random.Next(2) == 0)
                    ((CardDeck)match.CardDeckView).ButtonClick_TransferTerritory();
                else
                    match.ButtonClick_RocketAttack();
                Pick();
                return "gift or rocket";
            // An order that can't be edited fails this condition and goes on to the default case,
            // where it is removed.
            case 6 or 7 when order!.Type.CanEdit():
                match.Planner.StartEdit(order);
                Pick();
                changed++;
                return $"change {order}";
            case 8:
                // Next(2) * 2 - 1 is -1 or 1, so the order moves by one place in either direction.
                match.Planner.Move(order!, random.Next(2) * 2 - 1);
                return $"move {order}";
            default:
                match.Planner.Remove(order!);
                changed++;
                return $"remove {order}";
        }
    }

    // Goes on with the tool in hand until the plan has changed, or the tool refuses everything.
    private void Pick()
    {
        // These two cards ask for a player or one of his cards instead of land. Ben is dealt a
        // card first, so that there is one to steal.
        switch (match.ActiveTool)
        {
            case SabotageTool tool:
                tool.SelectPlayer(match.Game.GetPlayerWithId(CardTable.BEN)!);
                return;
            case StealCardTool tool:
                table.Deal(CardTable.BEN, CardType.AIR_RAID);
                tool.SelectPlayerCard(match.Game.GetPlayerWithId(CardTable.BEN)!, match.Game.GetPlayerWithId(CardTable.BEN)!.Cards[^1]);
                return;
        }

        LocalPlayerTool? active = match.ActiveTool;
        // The plan is compared as text, so that a change within an order counts too, not just a
        // longer or shorter list.
        string before = string.Join(" ", Plan);
        for (int tries = 0; tries < 60 && match.ActiveTool == active && string.Join(" ", Plan) == before; tries++)
        {
            if (Wheel.IsOpen)
            {
                // Chooses 1 to 11 without asking how many troops there are; the plan must stay
                // playable whatever is chosen.
                Wheel.Select(random.Next(1, 12));
                Wheel.ButtonClick_Confirm();
                return;
            }

            Nation land = match.Game.Map.Nations[random.Next(match.Game.Map.Nations.Count)];
            if (active is NuclearTool && land.IsConnectedToNationOwnedBy(Anna))
                continue;   // its fallout on own land isn't foreseen
            // A long press on own land opens the wheel, which the next try then confirms. A tap is
            // the other way to place, so both get their share.
            if (active is PlacementTool && random.Next(2) == 0)
                active.OnLongPress(land);
            else
                active?.OnTap(land);
            (active as MapCardTool)?.ButtonClick_Confirm();
        }
    }

    private string? FindFailure()
    {
        // Both the game and the orders are copied by writing and reading them, because playing
        // changes the game and leaves outcomes in the orders.
        Game copy = Game.Read(match.Game.Write(), match.mapViewController.MapData);
        List<PlayerAction> plan = RulesJson.Read<List<PlayerAction>>(RulesJson.Write(Plan));
        string? failure = null;
        // Merges Anna's orders alone, so no enemy order can be the cause of a failure.
        RoundPlay.Play(copy, RoundMerge.Merge(copy, new Dictionary<long, List<PlayerAction>> { [ANNA] = plan }), (action, isPlayed) =>
        {
            // The first failure is kept, since later ones may just follow from it. An order for 5
            // troops of which 3 arrive gives "3 of 5 arrive". A move without an attack outcome is
            // taken as a transfer.
            if (plan.Contains(action) && !isPlayed)
                failure ??= $"refused: {action}";
            else if (action is PlaceTroopAction placement && placement.PlacedTroops != placement.troops)
                failure ??= $"{placement.PlacedTroops} of {placement.troops} arrive: {action}";
            else if (action is AttackOrTransferAction move && (move.AttackOutcome?.attackingTroops ?? move.TransferOutcome!.transferringTroops) != move.troops)
                failure ??= $"not all {move.troops} march: {action}";
        });
        return failure;
    }
}
