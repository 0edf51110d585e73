namespace EmberAndOath.Client;

/// <summary>Tells the player's friends and clan what the player is doing, unless the player would rather not.</summary>
public sealed class PresenceManager : Singleton<PresenceManager>
{
    public PresenceState CurrentState { get; private set; }

    /// <summary>What to go back to when the player stops hiding.</summary>
    public PresenceState LastOnlineState { get; private set; }

    /// <param name="forceUpdate">Send it even though the player hides.</param>
    public void UpdatePresence(PresenceState state, Dictionary<string, object?>? data = null, bool forceUpdate = false)
    {
        CurrentState = state;
        if (state != PresenceState.OFFLINE)
            LastOnlineState = state;
        if (InformationController.SignedInUser is { } user && (forceUpdate || !user.userSetting.hideOnlineStatus))
            PresenceModule.UpdatePresence(state, data);
    }
}
