/*
 * Checks which target a CasualBot picks, when it gives its first order, how many it runs at once,
 * and whether matches between bots stay valid. The first test sets up the board and calls
 * TryAttack itself; the others let the stage advance the time and read the result from the
 * territories.
 */
namespace EmberAndOath.Client.Tests;

public class CasualBotTests : CasualStage
{
    // The bot owns the Urals. The nearest territories are, in this order, Russia, Afghanistan, Arabia and Italy.
    [Theory]
    [InlineData(12, 10, 10, 10, 3)]
    [InlineData(11.9f, 10, 10, 10, null)]
    [InlineData(11, 10, 1, 1, 18)]
    [InlineData(4.9f, 0, 0, 0, null)]
    public void A_bot_attacks_the_nearest_of_three_that_it_surely_takes(float troops, int russia, int afghanistan, int arabia, int? target)
    {
        // Against 10 in Russia, 12 troops are enough and 11.9 are not. With 11 the bot passes over
        // Russia and takes Afghanistan, which holds 1. With 4.9 it attacks nobody, although the
        // targets are empty.
        Enter(Scenario(0));
        Land(15).Troops = troops;
        Land(3).Troops = russia;
        Land(18).Troops = afghanistan;
        Land(14).Troops = arabia;
        // Italy is the fourth nearest and stands empty, so a bot that looked beyond three would
        // choose it in the 11.9 case, where no target is expected.
        Land(4).Troops = 0;
        Screen.SceneObject.Get<CasualBot>()!.TryAttack([Land(15)]);
        Assert.Equal(target, Land(15).Target?.id);
    }

    [Fact]
    public void A_bot_gives_its_first_order_after_four_to_eight_seconds()
    {
        Open(Scenario(0));
        stage.StepUntil(() => Screen.Running);
        float start = GameTime.Now;
        // The bound of 20 keeps a bot that gives no order from hanging the loop.
        while (!Land(15).IsSending && GameTime.Now < 20)
            stage.Step(1, 0.05);
        Assert.InRange(GameTime.Now - start, 4, 8.2f);
    }

    [Fact]
    public void A_bot_with_two_running_orders_gives_no_third()
    {
        CasualGameSettings settings = Scenario(0);
        settings.slots[1].ownedTerritoryIds = [15, 18, 14];
        Enter(settings);
        List<CasualTerritory> owned = Game.Players[1].OwnedTerritories;
        // With 500 troops on each land, weakness can't be what keeps the third one idle during the
        // 25 seconds.
        owned.ForEach(land => land.Troops = 500);
        stage.Step(100, 0.25);
        Assert.Equal(2, owned.Count(land => land.IsSending));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void Bots_play_every_scenario_for_ten_minutes(int scenario)
    {
        CasualGameSettings settings = Scenario(scenario);
        settings.slots[0].bot = true;
        Enter(settings);
        Assert.All(Game.Players, player => Assert.Single(player.OwnedTerritories));

        while (GameTime.Now < 600 && Screen.Running)
        {
            stage.Step(1, 0.25);
            // Negating >= also catches NaN, which a plain check for less than 0 would let pass.
            Assert.DoesNotContain(Game.Territories, land => !(land.Troops >= 0));
        }

        // The loop may end by time or by a decision; the screen must have stopped in the second
        // case and only then.
        Assert.Equal(Game.Finished, !Screen.Running);
        Assert.True(Game.Territories.Count(land => land.Owner != null) > Game.Territories.Count / 2);
    }
}
