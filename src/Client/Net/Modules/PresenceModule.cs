/*
 * Sends the player's state and optional data through Ask, which reports a PresenceModuleResult;
 * when the callback is left out, the update is still sent and its outcome goes unreported.
 */
using static EmberAndOath.Client.Module;

namespace EmberAndOath.Client;

public enum PresenceModuleResult { SUCCESS, INVALID_DATA, CONNECTION_FAILED, UNKNOWN_ERROR }

/// <summary>Tells friends what the player is doing.</summary>
public static class PresenceModule
{
    public static ClientMessage UpdatePresence(
        PresenceState state, IReadOnlyDictionary<string, object?>? data, Action<PresenceModuleResult>? callback = null) =>
        Ask(new UpdatePresenceMessage(state, data), callback);
}

public static class PresenceModuleResultMethods
{
    public static LocKey GetLocKey(this PresenceModuleResult result) => ResultTexts.Of(result);
}
