/*
 * Checks the rules of the casual fight on the model, without a screen: growth, marching groups,
 * clashes, conquest and the end of a match. Most tests use a row of four territories in which the
 * human holds 1, the bot holds 2 and 4, and 3 is free. Send gives an order and Run lets time pass.
 * The running times are chosen to stop just before or after an event, so a change of speed or
 * interval breaks the expected numbers.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public class CasualModelTests : ClientTest
{
    private readonly CasualTable table = new(CasualTable.InARow(4), [1], [2, 4]);

    private CasualPlayer Human => table.Game.Players[0];

    private CasualPlayer Bot => table.Game.Players[1];

    [Theory]
    [InlineData(1, 10, 15)]
    [InlineData(1, 48, 50)]
    [InlineData(1, 70, 70)]
    [InlineData(3, 2, 7)]
    [InlineData(3, 10, 10)]
    public void A_territory_raises_troops_up_to_its_cap_and_keeps_what_is_beyond(int id, float before, float afterFiveSeconds)
    {
        // Land grows by one troop per second, up to 50 if owned and 10 if free: 48 becomes 50 and
        // stops. What is above the cap, such as 70, stays as it is.
        table[id].Troops = before;
        table.Run(5);
        Assert.Equal(afterFiveSeconds, table[id].Troops, 0.01f);
    }

    [Fact]
    public void An_order_leaves_in_groups_and_nothing_is_raised_meanwhile()
    {
        // The 12 leave as 5, 5 and 2, about half a second apart. The land holds exactly 7 and then
        // 2, which shows that nothing grew in between.
        table.Send(12, 1, 3);
        table.Run(CasualTable.STEP);
        Assert.Equal((5, 7f), (table.Marching, table[1].Troops));
        table.Run(0.46f);
        Assert.Equal(5, table.Marching);
        table.Run(0.06f);
        Assert.Equal((10, 2f), (table.Marching, table[1].Troops));
        table.Run(0.52f);
        Assert.Equal((12, false), (table.Marching, table[1].IsSending));
    }

    [Fact]
    public void Less_than_one_troop_takes_no_order()
    {
        table[1].Troops = 0.9f;
        table[1].SendTo(table[2]);
        Assert.False(table[1].IsSending);
    }

    [Fact]
    public void A_group_fans_out_around_its_line_with_the_wings_behind()
    {
        table.Send(5, 1, 3);
        table.Run(1);
        // After one second the middle troop is at 80. Its neighbours are 2 behind and 10 aside,
        // the outer ones 4 behind and 20 aside.
        Assert.Equal([(76, -20), (78, -10), (80, 0), (78, 10), (76, 20)],
            table.Game.Troops.Select(troop => (Space.Round(troop.Position.X), Space.Round(troop.Position.Y))));
    }

    [Fact]
    public void The_last_defender_gives_the_land_away_and_those_who_follow_join_it()
    {
        table.Send(14, 1, 3);
        table.Run(11.2f);
        Assert.Equal(Human, table[3].Owner);
        // Of 14 attackers, 10 are used up by the 10 defenders and about 4 remain; the range leaves
        // one either way.
        Assert.InRange(table[3].Troops, 3, 5);
        Assert.Empty(table.Game.Troops);
    }

    [Fact]
    public void Hits_shorten_a_running_order_and_a_conquest_lets_it_go_on_for_the_new_owner()
    {
        // Five of the 30 leave in the first step and remain the bot's. The hit of 5 cuts the other
        // 25 to 20, and exactly these march for the human later, although 40 troops are added.
        table.Send(30, 2, 3);
        table.Run(CasualTable.STEP);
        table[2].Troops = 2;
        table[2].Damage(Human, 5);
        Assert.Equal((Human, 0f), (table[2].Owner, table[2].Troops));

        table[2].AddTroops(40);
        table.Run(3);
        Assert.Equal(20, table.Game.Troops.Count(troop => troop.Owner == Human));
    }

    [Theory]
    [InlineData(1, 2, 1, 0)]   // one against one: both die
    [InlineData(1, 2, 5, 4)]   // one against five: he kills only one
    [InlineData(4, 2, 5, 6)]   // troops of the same player
    public void Enemies_who_touch_fall_one_for_one(int one, int other, int troopsOfOther, int left)
    {
        table.Send(1, one, other);
        table.Send(troopsOfOther, other, one);
        // Territories 1 and 2 are neighbours, while 4 and 2 lie twice as far apart. Both times are
        // long enough for the groups to meet, but too short for them to arrive.
        table.Run(one == 1 ? 3.5f : 7);
        Assert.Equal(left, table.Marching);
    }

    [Fact]
    public void The_grid_leaves_no_two_enemies_touching_wherever_they_are()
    {
        // The fixed seed gives the same places in each run, so a failure can be repeated.
        var random = new Random(1);
        Vector2[] places = [.. Enumerable.Range(0, 20).Select(_ => new Vector2(random.Next(-1500, 1500), random.Next(-300, 300)))];
        var crowded = new CasualTable(places, [.. Enumerable.Range(1, 10)], [.. Enumerable.Range(11, 10)]);
        int clashes = 0;
        crowded.Game.OnClash += _ => clashes++;
        // The target 21 - id pairs 1 with 20 and 10 with 11, so each order goes to the other side
        // and the groups cross.
        for (int id = 1; id <= 20; id++)
            crowded.Send(15, id, 21 - id);

        for (int step = 0; step < 300; step++)
        {
            crowded.Run(CasualTable.STEP);
            ILookup<bool, Vector3> sides = crowded.Game.Troops.Where(troop => !troop.Dead)
                .ToLookup(troop => troop.Owner.Bot, troop => troop.Position);
            // Two troops touch when their centres are closer than two radii. If one side has no
            // troops, the lookup gives an empty sequence and the check passes.
            Assert.DoesNotContain(sides[true],
                one => sides[false].Any(other => Vector3.Distance(one, other) < 2 * crowded.Game.AssetHelper.troopRadius));
        }

        // Without enough clashes, the check above would pass merely because nobody had met.
        Assert.True(clashes > 20);
    }

    [Fact]
    public void A_troop_that_fell_at_the_gate_hits_nobody()
    {
        table.Send(1, 1, 3);
        // Stops just before the arrival; the 0.1 seconds after the death would otherwise bring the
        // troop in and leave 9.
        table.Run(9.98f);
        table.Game.Troops.Single().Die();
        table.Run(0.1f);
        Assert.Equal(10, table[3].Troops);
    }

    [Fact]
    public void Whoever_loses_his_last_land_is_out_though_his_troops_march_on()
    {
        table.Send(5, 1, 2);
        table.Run(1);
        table[1].Damage(Bot, 99);
        // The land changes hands at once, but the loss is only noticed in the next step.
        Assert.False(table.Game.Finished);

        table.Run(CasualTable.STEP);
        Assert.Equal((CasualPlayerState.LOST, CasualPlayerState.WON, true), (Human.State, Bot.State, table.Game.Finished));
        table[2].Troops = 50;
        table.Run(4.1f);
        // The five troops already on their way still hit: 50 becomes 45. The tolerance covers what
        // grows again between the hits.
        Assert.Equal(45, table[2].Troops, 0.2f);
    }

    [Fact]
    public void Players_without_a_start_get_free_land_while_there_is_some()
    {
        // Three players share two territories: the first has 2, the second is given 1, and the
        // third finds none and has lost.
        var small = new CasualTable(CasualTable.InARow(2), [2], [], []);
        small.Run(CasualTable.STEP);
        Assert.Equal(small.Game.Players[1], small[1].Owner);
        Assert.Equal(CasualPlayerState.LOST, small.Game.Players[2].State);
    }

    [Theory]
    [InlineData(2, 20, 25)]
    [InlineData(2, 70, 50)]
    [InlineData(3, 4, 10)]
    public void The_estimate_counts_what_is_raised_until_the_attack_arrives(int id, float troops, float expected)
    {
        table[id].Troops = troops;
        // An attack from 1 needs about five seconds to reach 2, so 20 becomes 25. The estimate
        // ends at the cap: 70 counts as 50, and the 4 on free land as 10.
        Assert.Equal(expected, table[id].CalculateTroopsWhenAttackArrives(table[1]));
    }
}
