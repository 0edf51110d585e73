namespace EmberAndOath.Client;

// Messages about the connection itself, and the server's time.

public sealed record PingMessage : Message;
public sealed record PongMessage : Message;
public sealed record HeartbeatMessage(long time) : Message;
public sealed record SocketLinkedMessage : Message;
public sealed record ServerTimeUpdatedMessage(long serverTime) : Message;
