namespace EmberAndOath.Client;

/// <summary>The states of the player's onboarding tasks.</summary>
public sealed class UserOnboarding
{
    /// <summary>By the task's id.</summary>
    public Dictionary<string, TaskStateType> tasks = [];

    // A lost training match. Only the server reads these.
    public GameSettings? lostFixedMatchGameSettings;
    public string? lostFixedMatchGameJson;
    public List<string>? lostFixedMatchMatchActions;
}
