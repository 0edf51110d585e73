namespace EmberAndOath.Rules;

/// <summary>What a match is started with: filled by the loader, read when the match scene starts.</summary>
public sealed record Data
{
    /// <summary>The running match's record.</summary>
    public static Data Instance { get; private set; } = new();

    public GameContext gameContext;

    /// <summary>The server's id of the match; 0 offline.</summary>
    public long matchId;
    public GameSettings? gameSettings;

    /// <summary>The settings of the casual game, which shares this record but not the rules.</summary>
    public object? casualGameSettings;

    /// <summary>The whole state of the match; null for a new local one.</summary>
    public string? gameJson;

    /// <summary>What was already planned in the current round of an online match.</summary>
    public string? turnActionsJson;
    public int turnTime;

    /// <summary>
    /// The number of the connection to the server over which the state came. After a reconnection, the state lacks what has
    /// happened since.
    /// </summary>
    public int linkNumber;

    /// <summary>The recorded actions of a replay.</summary>
    public List<string>? matchActions;

    /// <summary>The record of the player in whose profile the replay was chosen, to which the menu returns; null elsewhere.</summary>
    public object? profile;

    /// <summary>Milliseconds spent in the queue before an online match.</summary>
    public long? timeInQueue;
    public bool mockGame;
    public MapType? queueMap;

    /// <summary>The final of a cup. Noted at the start, because the cup may have ended when the result comes.</summary>
    public bool isFinal;

    /// <summary>Whether teammates were still fighting when the player left the match. Noted then, because the result only has his own fate.</summary>
    public bool teamFightsOn;

    public static void SetData(Data record) => Instance = record;
}
