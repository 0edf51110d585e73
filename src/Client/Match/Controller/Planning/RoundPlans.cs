using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>What each player has planned for the round, in the order in which it will be played.</summary>
internal sealed class RoundPlans
{
    /// <summary>By user id.</summary>
    public readonly Dictionary<long, List<PlayerAction>> turnActions = [];

    /// <summary>Setting a list takes it as it is and shows nothing.</summary>
    public List<PlayerAction> this[long userId]
    {
        get => turnActions.GetValueOrDefault(userId) ?? [];
        set => turnActions[userId] = value;
    }

    public bool Has<T>(long userId) where T : PlayerAction => this[userId].Exists(action => action is T);

    /// <summary>An end of the turn closes a player's list until the round has been played.</summary>
    public bool HasEndedTurn(long userId) => Has<EndTurnAction>(userId);

    public void Add(PlayerAction action) => this[action.UserId] = InOrder([.. this[action.UserId], action]);

    /// <returns>False if it isn't planned.</returns>
    public bool Move(PlayerAction action, int direction)
    {
        List<PlayerAction> actions = [.. this[action.UserId]];
        int place = actions.IndexOf(action);
        if (!actions.Remove(action))
            return false;

        actions.Insert(Math.Clamp(place + direction, 0, actions.Count), action);
        this[action.UserId] = InOrder(actions);
        return true;
    }

    public void Remove(PlayerAction action) => this[action.UserId].Remove(action);

    public void Clear() => turnActions.Clear();

    /// <summary>Takes the lists that the server holds; without any, nobody has planned anything.</summary>
    public void Replace(string? turnActionsJson)
    {
        Clear();
        if (string.IsNullOrEmpty(turnActionsJson))
            return;

        foreach ((long userId, JArray actions) in RulesJson.Read<Dictionary<long, JArray>>(turnActionsJson))
            this[userId] = Read(actions);
    }

    /// <summary>Somebody else's plan. It is only shown, so what a newer version of the game has planned in it may be missing.</summary>
    public static List<PlayerAction> Read(string actionListJson) => Read(RulesJson.Read<JArray>(actionListJson));

    private static List<PlayerAction> Read(JArray actions) => [.. actions.Select(TryRead).OfType<PlayerAction>()];

    private static PlayerAction? TryRead(JToken action)
    {
        try
        {
            return RulesJson.Read<PlayerAction>(action.ToString());
        }
        catch (JsonException error)
        {
            Log.Warning($"A planned action can't be shown: {error.Message}");
            return null;
        }
    }

    private static List<PlayerAction> InOrder(List<PlayerAction> actions) => [.. actions.OrderBy(action => action.Type.GetOrder().order)];
}
