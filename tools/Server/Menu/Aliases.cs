namespace EmberAndOath.Server;

public sealed class Aliases : Area
{
    public const int SHORTEST = 4, LONGEST = 15;

    /// <summary>The first change is free. The client subtracts the price by itself.</summary>
    [Handles("CHANGE_ALIAS")]
    private void Change(User user, string alias)
    {
        Require(alias.Trim().Length >= SHORTEST && alias.Length <= LONGEST);
        user.Pay(diamonds: user.Economy.usedFreeNameChange ? GameData.nameChangeCost : 0);
        user.Economy.usedFreeNameChange = true;
        user.Account.alias = alias;
    }
}
