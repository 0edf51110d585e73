namespace EmberAndOath.Rules;

/// <summary>
/// Puts the player's command centre on a territory. A player who doesn't own that territory at the end of an attack round loses the match.
/// </summary>
public sealed class SetCommandCenterAction(long userId, int nationId)
    : PlayerAction(PlayerActionType.SET_COMMAND_CENTER_ACTION, userId)
{
    public int nationId = nationId;

    public SetCommandCenterAction() : this(0, 0) { }

    protected override IEnumerable<int> NationIds => [nationId];

    public Nation GetNation(Game game) => game.Map.GetNationWithId(nationId);

    public override void Execute(Game game) => GetActionOrigin(game)!.CommandCenterNationId = nationId;

    protected override string? WhyInvalid(Game game, Player player) =>
        GetNation(game).Owner == player ? null : "nation not owned by player";
}
