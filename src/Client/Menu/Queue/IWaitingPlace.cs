namespace EmberAndOath.Client;

/// <summary>A screen for a place on the server in which the player waits for an online match: the queue, the draft or a lobby.</summary>
public interface IWaitingPlace : IMessageConsumer
{
    PresenceState Presence { get; }

    bool IsOpen();

    /// <summary>Asks the server what has become of this place. Called after a lost connection, since messages may have been missed.</summary>
    void Check();

    /// <summary>Gives up this place for a deed that leads elsewhere. If the player has to or wants to stay, the deed isn't done.</summary>
    void LeaveFor(Action deed);
}
