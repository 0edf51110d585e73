namespace EmberAndOath.Client;

/// <summary>Takes what the server pushes. It calls <see cref="WebSocketManager.ProcessMessages"/> with itself once a frame.</summary>
public interface IMessageConsumer
{
    bool CanHandleMessage(GameMessageType type);

    void HandleMessage(Message message);
}
