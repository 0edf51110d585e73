namespace EmberAndOath.Client;

// What keeps the link itself alive.

public sealed record PingMessage : Message;
public sealed record PongMessage : Message;
public sealed record HeartbeatMessage(long time) : Message;
public sealed record SocketLinkedMessage : Message;
public sealed record ServerTimeUpdatedMessage(long serverTime) : Message;
