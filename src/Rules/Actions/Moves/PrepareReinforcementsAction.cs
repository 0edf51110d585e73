namespace EmberAndOath.Rules;

/// <summary>Pays the income of the round. This move isn't planned, but added for every player in each attack round.</summary>
public sealed class PrepareReinforcementsAction(long userId)
    : PlayerAction(PlayerActionType.PREPARE_REINFORCEMENTS_ACTION, userId)
{
    public PrepareReinforcementsAction() : this(0) { }

    public override void Execute(Game game)
    {
        Player player = GetActionOrigin(game)!;
        player.Reinforcements += player.CalculateReinforcements();
        player.UpdateIncomeStats();
    }
}
