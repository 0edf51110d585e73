/*
 * Holds a user's onboarding as plain data: task states by key, and optional match details.
 */
namespace EmberAndOath.Server;

public sealed class UserOnboarding
{
    public Dictionary<string, TaskStateType> tasks = [];
    public GameSettings? lostFixedMatchGameSettings;
    public string? lostFixedMatchGameJson;
    public List<string> lostFixedMatchMatchActions = [];
}
