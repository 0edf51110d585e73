namespace EmberAndOath.Server;

/// <summary>The channels that <see cref="Links.ToChannel"/> reaches. They belong to a link, and end with it.</summary>
public sealed class Subscriptions : Area
{
    [Handles("SUBSCRIBE")]
    private static void Subscribe(Call call, List<string> channels) => call.Link!.Channels.UnionWith(channels);

    [Handles("UNSUBSCRIBE")]
    private static void Unsubscribe(Call call, List<string> channels) => call.Link!.Channels.ExceptWith(channels);
}
