using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>A request: a message to which the server replies.</summary>
public abstract record ClientMessage : Message
{
    [JsonIgnore]
    public DateTime SentTime { get; private set; }

    /// <summary>Gets the reply, or code 408 when there is none: after five seconds, or at once without a link.</summary>
    [JsonIgnore]
    public Action<ServerResponseMessage>? Callback { get; set; }

    [JsonIgnore]
    public SceneObject? CancelWithObject { get; private set; }

    [JsonIgnore]
    public bool HasCancelWithObject => CancelWithObject is not null;

    internal Action? OnDropped { get; private set; }

    internal bool IsCancelled => CancelWithObject is { IsDestroyed: true } or { ActiveInHierarchy: false };

    public override void Send()
    {
        OnDropped = DroppedAnswers.Listener;
        base.Send();
        SentTime = TimeUtils.TimestampToDateTimeInUtc(WallClock.Milliseconds);
    }

    /// <summary>The server's reply is dropped when this object is destroyed or inactive by then. A time-out is still told.</summary>
    public void CancelWith(SceneObject owner) => CancelWithObject = owner;
}
