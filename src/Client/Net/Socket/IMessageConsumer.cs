namespace EmberAndOath.Client;

/// <summary>
/// Handles what the server pushes. It has to call <see cref="WebSocketManager.ProcessMessages"/> with itself once a frame.
/// </summary>
public interface IMessageConsumer
{
    bool CanHandleMessage(GameMessageType type);

    void HandleMessage(Message message);
}
