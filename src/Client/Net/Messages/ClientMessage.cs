using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>A request: a message to which the server replies.</summary>
public abstract record ClientMessage : Message
{
    /// <summary>Seconds since the program started. The device's clock can't be used, as somebody may set it in the meantime.</summary>
    [JsonIgnore]
    public float SentTime { get; private set; }

    /// <summary>Gets the reply, or code 408 when there is none: after five seconds, or at once without a connection.</summary>
    [JsonIgnore]
    public Action<ServerResponseMessage>? Callback { get; set; }

    [JsonIgnore]
    public SceneObject? CancelWithObject { get; private set; }

    [JsonIgnore]
    public bool HasCancelWithObject => CancelWithObject is not null;

    internal IAsker? Asker { get; private set; }

    internal bool IsCancelled => CancelWithObject is { IsDestroyed: true } or { ActiveInHierarchy: false };

    public override void Send()
    {
        Asker = IAsker.Current;
        base.Send();
        SentTime = GameTime.RealNow;
    }

    /// <summary>
    /// The callback doesn't get the server's reply when this object is destroyed or inactive by then. It still gets a time-out.
    /// </summary>
    public void CancelWith(SceneObject owner) => CancelWithObject = owner;
}
