namespace EmberAndOath.Client;

/// <summary>A screen for a place on the server in which the player waits for an online match: the queue, the draft or a lobby.</summary>
public interface IWaitingPlace : IMessageConsumer
{
    PresenceState Presence { get; }

    bool IsOpen();

    /// <summary>Asks the server what has become of this place. Called after a lost connection, since messages may have been missed.</summary>
    void Check();
}
