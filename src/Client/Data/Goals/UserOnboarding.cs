namespace EmberAndOath.Client;

/// <summary>The states of the player's onboarding tasks.</summary>
public sealed class UserOnboarding
{
    /// <summary>By the task's id.</summary>
    public Dictionary<string, TaskStateType> tasks = [];

    // A lost training match, which admins can watch
    public GameSettings? lostFixedMatchGameSettings;
    public string? lostFixedMatchGameJson;
    public List<string>? lostFixedMatchMatchActions;
}
