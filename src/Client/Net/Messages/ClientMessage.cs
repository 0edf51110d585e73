using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>A request: a message to which the server replies.</summary>
public abstract record ClientMessage : Message
{
    /// <summary>In real seconds since the start of the program: the device's clock may be set while an answer is on its way.</summary>
    [JsonIgnore]
    public float SentTime { get; private set; }

    /// <summary>Gets the reply, or code 408 when there is none: after five seconds, or at once without a link.</summary>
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

    /// <summary>The server's reply is dropped when this object is destroyed or inactive by then. A time-out is still told.</summary>
    public void CancelWith(SceneObject owner) => CancelWithObject = owner;
}
