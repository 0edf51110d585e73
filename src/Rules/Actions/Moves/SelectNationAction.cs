namespace EmberAndOath.Rules;

/// <summary>Claims a free territory. If somebody else has claimed it before, the player gets a random free one.</summary>
public sealed class SelectNationAction : PlayerAction
{
    /// <summary>The territory that the player wants. After the move, the one that the player got, or 0.</summary>
    public int nationId;
    public float random;

    public SelectNationAction() : base(PlayerActionType.SELECT_NATION_ACTION, 0) { }

    public SelectNationAction(long userId, int nationId) : this()
    {
        UserId = userId;
        this.nationId = nationId;
        random = RulesHost.Random.NextFloat();
        if (nationId == 0)
            RulesHost.LogError("Constructing a SelectNationAction with nationId 0");
    }

    protected override IEnumerable<int> NationIds => [nationId];

    public Nation? GetNation(Game game) => game.Map.FindNation(nationId);

    public override void Execute(Game game)
    {
        Player player = GetActionOrigin(game)!;
        Nation? nation = GetNation(game)!;
        if (nation.Owner != null)
            nation = FindFreeNation(game);

        nationId = nation?.NationId ?? 0;
        if (nation == null)
        {
            RulesHost.LogInfo("Tried to select a territory that already has an owner and no availableNations left");
            return;
        }

        nation.Owner = player;
        player.AddNationOwned(nationId);
    }

    protected override string? WhyInvalid(Game game, Player player) => IsShare(random) ? null : "random outside 0 to 1";

    private Nation? FindFreeNation(Game game)
    {
        List<Nation> free = game.Map.Nations.FindAll(nation => nation.Owner == null);
        return free.Count == 0 ? null : free[(int)(random * (free.Count - 1))];
    }
}
