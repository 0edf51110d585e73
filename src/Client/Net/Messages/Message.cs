using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>
/// One message of the websocket. A new kind needs only a record that is named after its <see cref="GameMessageType"/>, and whose
/// members have the names that they have in the JSON.
/// </summary>
public abstract record Message
{
    private static readonly Dictionary<string, GameMessageType> kindsByName = Enum.GetValues<GameMessageType>().ToDictionary(kind => $"{kind}");
    private static readonly Dictionary<GameMessageType, Type> typesByKind = FindTypes();
    private static readonly Dictionary<Type, GameMessageType> kindsByType = typesByKind.ToDictionary(pair => pair.Value, pair => pair.Key);

    /// <summary>Set when the message is sent; 0 until then.</summary>
    [JsonProperty(Order = -4)]
    public long messageId { get; set; }

    [JsonProperty(Order = -3)]
    public GameMessageType type => kindsByType[GetType()];

    /// <summary>Gives null when the frame can't be read. Its content may be private, so the log only gets the reason.</summary>
    public static Message? ParseMessage(string text)
    {
        try
        {
            if (WireJson.Parse(text) is not JObject frame || frame["type"] is not JValue { Value: string name }
                || !kindsByName.TryGetValue(name, out GameMessageType kind))
                Log.Error($"A frame of {text.Length} characters names no kind of message");
            else if (typesByKind.TryGetValue(kind, out Type? type))
                return (Message?)WireJson.Read(frame, type);
            else
                Log.Error($"Unknown message type received: {kind}");
        }
        catch (Exception error)
        {
            Log.Error($"A frame of {text.Length} characters can't be read: {error.GetType().Name}");
        }
        return null;
    }

    public virtual void Send() => WebSocketManager.Instance.SendMessage(this);

    /// <summary>For the log, so without the members: they may be tokens or a player's records.</summary>
    public sealed override string ToString() => $"{type} {messageId}";

    private static Dictionary<GameMessageType, Type> FindTypes()
    {
        Dictionary<GameMessageType, Type> types = [];
        foreach ((string name, GameMessageType kind) in kindsByName)
        {
            string typeName = string.Concat(name.Split('_').Select(word => word[0] + word[1..].ToLowerInvariant())) + nameof(Message);
            if (typeof(Message).Assembly.GetType($"{typeof(Message).Namespace}.{typeName}") is { } type)
                types[kind] = type;
            else if (!typeof(GameMessageType).GetField(name)!.IsDefined(typeof(OverHttpsAttribute)))
                Log.Error($"type not found for {kind} name={typeName}");
        }
        return types;
    }
}
