namespace EmberAndOath.Client;

/// <summary>How far the player is with the tasks that lead into the game.</summary>
public sealed class UserOnboarding
{
    /// <summary>By the task's id.</summary>
    public Dictionary<string, TaskStateType> tasks = [];

    // A prepared match that was lost; only the server reads it
    public GameSettings? lostFixedMatchGameSettings;
    public string? lostFixedMatchGameJson;
    public List<string>? lostFixedMatchMatchActions;
}
