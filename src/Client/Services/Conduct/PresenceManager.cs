namespace EmberAndOath.Client;

/// <summary>Tells the player's friends and clan what the player is doing, unless the settings hide it.</summary>
public sealed class PresenceManager : Singleton<PresenceManager>
{
    public PresenceState CurrentState { get; private set; }

    /// <summary>The state to send when the player stops hiding the online status.</summary>
    public PresenceState LastOnlineState { get; private set; }

    /// <summary>What was sent with it. Friends need it to watch a match.</summary>
    public Dictionary<string, object?>? LastOnlineData { get; private set; }

    // The server forgets the state when the connection is lost.
    protected override void Start() =>
        WhileAlive.Listen(InformationController.Instance.OnRefetched, () => UpdatePresence(CurrentState, LastOnlineData));

    /// <param name="forceUpdate">Sends the state even when the player hides the online status.</param>
    public void UpdatePresence(PresenceState state, Dictionary<string, object?>? data = null, bool forceUpdate = false)
    {
        CurrentState = state;
        if (state != PresenceState.OFFLINE)
        {
            LastOnlineState = state;
            LastOnlineData = data;
        }

        bool isHidden = InformationController.SignedInUser is { userSetting.hideOnlineStatus: true };
        InformationController.Instance.OwnPresence = new()
        {
            state = isHidden ? PresenceState.OFFLINE : state, lastSeenDate = ServerClock.Now, data = data ?? [],
        };
        if (InformationController.SignedInUser is not null && (forceUpdate || !isHidden))
            PresenceModule.UpdatePresence(state, data);
    }
}
