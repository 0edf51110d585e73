/*
 * Holds one casual game reward; UserCasualGame.matchesComplete is the index of the next one.
 */
namespace EmberAndOath.Client;

public sealed class CasualGameReward
{
    public int softCurrency, hardCurrency, tokenBoostAmount;
    public ChestType chestType;
}
