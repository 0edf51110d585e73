/*
 * Checks which feeling AvatarReactions chooses for attacker and defender after an attack. A single
 * test sets up the owners, then calls the local function Feel with different outcomes; it puts a
 * ready-made AttackOutcome on the action, so no battle is fought and the losses are exactly those
 * given.
 */
namespace EmberAndOath.Client.Tests;

public class AvatarReactionTests : ClientTest
{
    [Fact]
    public void An_attack_pleases_one_side_and_hurts_the_other()
    {
        Game game = Game.Create(BuiltInMaps.Read(MapType.CLASSIC_WORLD), new GameSettings { slotInfos = [Seat(1), Seat(2)] });
        Player anna = game.Players[0], ben = game.Players[1];
        Nation from = game.Map.Nations[0], to = from.ConnectingNations[0];
        game.Map.Nations.ForEach(nation => nation.Owner = ben);
        from.Owner = anna;

        // Five lost attackers without a conquest are needed for "defeated"; with four Anna shows
        // nothing, while Ben is happy both times.
        Assert.Equal(("defeated", "happy"), Feel(conquest: false, attackingLosses: 5, defensiveLosses: 0));
        Assert.Equal((null, "happy"), Feel(conquest: false, attackingLosses: 4, defensiveLosses: 0));
        // For the side that loses the territory the step lies between 6 and 7 lost defenders.
        Assert.Equal("grunt", Feel(conquest: true, attackingLosses: 0, defensiveLosses: 6).Ben);
        Assert.Equal("defeated", Feel(conquest: true, attackingLosses: 0, defensiveLosses: 7).Ben);

        // With all the land in Anna's hands, a conquest makes her victorious even without losses.
        game.Map.Nations.ForEach(nation => nation.Owner = anna);
        Assert.Equal("victorious", Feel(conquest: true, attackingLosses: 0, defensiveLosses: 0).Anna);

        (string? Anna, string? Ben) Feel(bool conquest, int attackingLosses, int defensiveLosses)
        {
            var outcome = new AttackOutcome
            {
                attacker = anna, defender = ben, fromNation = from, toNation = to,
                conquest = conquest, attackingLosses = attackingLosses, defensiveLosses = defensiveLosses,
            };
            var attack = new AttackOrTransferAction(game, 1, from.NationId, to.NationId, 3) { AttackOutcome = outcome };
            return (React(anna), React(ben));

            string? React(Player player) => AvatarReactions.Choose(game, attack, player, AvatarType.EASTER, new Random(1));
        }
    }

    private static SlotInfo Seat(long userId) =>
        new() { slotState = SlotState.CPU, userId = userId, teamId = (int)userId, cards = [], cardLevels = [] };
}
