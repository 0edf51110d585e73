using static EmberAndOath.Client.Module;

namespace EmberAndOath.Client;

public enum PubSubModuleResult { SUCCESS, INVALID_DATA, CONNECTION_FAILED, UNKNOWN_ERROR }

/// <summary>
/// Asks the server to push what happens on a channel. A subscription ends with the connection, and its owner has to renew it after
/// <see cref="ConnectionManager.connectionReadyEvent"/>.
/// </summary>
public static class PubSubModule
{
    public static ClientMessage Subscribe(string channel, Action<PubSubModuleResult>? callback = null) =>
        Subscribe([channel], callback);

    public static ClientMessage Subscribe(IReadOnlyList<string> channels, Action<PubSubModuleResult>? callback = null) =>
        Ask(new SubscribeMessage(channels), callback);

    public static ClientMessage Unsubscribe(string channel, Action<PubSubModuleResult>? callback = null) =>
        Unsubscribe([channel], callback);

    public static ClientMessage Unsubscribe(IReadOnlyList<string> channels, Action<PubSubModuleResult>? callback = null) =>
        Ask(new UnsubscribeMessage(channels), callback);

    public static LocKey GetLocKey(this PubSubModuleResult result) => ResultTexts.Of(result);
}
