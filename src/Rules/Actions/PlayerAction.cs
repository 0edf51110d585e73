using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>One move in a match. It can test itself against the state and apply itself to it.</summary>
public abstract class PlayerAction
{
    [JsonProperty("userId")] public long UserId;
    [JsonProperty("type")] public PlayerActionType Type { get; protected init; }

    public virtual bool IsValid(Game game) => true;

    public abstract void Execute(Game game);
}
