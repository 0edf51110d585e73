namespace EmberAndOath.Client;

/// <summary>
/// The troops that the local player can place in this round. In some rounds the income is fixed: then the planned cards for more troops
/// pay only later, which <see cref="PlayerUtils"/> leaves out, because the computer players rely on its numbers.
/// </summary>
public static class NewTroops
{
    public static int CountAll(Game game, List<PlayerAction> planned, long userId) =>
        PlayerUtils.GetTotalReinforcements(game, IsIncomeFixed(game.GetPlayerWithId(userId)!) ? [] : planned, userId);

    public static int CountLeft(Game game, List<PlayerAction> planned, long userId) =>
        CountAll(game, planned, userId) - planned.OfType<PlaceTroopAction>().Sum(placement => placement.troops);

    public static bool IsIncomeFixed(Player player) =>
        player.game.AttackRoundNumber == Game.FIRST_ROUND
        || player.game.AttackRoundNumber < player.FixedReinforcements.Count
        || TutorialReinforcementsCalculator.IsFixed(player.game);
}
