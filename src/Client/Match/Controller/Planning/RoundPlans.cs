using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>The planned actions of each player for the current round, in the order in which they will be played.</summary>
internal sealed class RoundPlans
{
    /// <summary>By user id.</summary>
    public readonly Dictionary<long, List<PlayerAction>> turnActions = [];

    /// <summary>The setter neither sorts the actions nor updates the screen.</summary>
    public List<PlayerAction> this[long userId]
    {
        get => turnActions.GetValueOrDefault(userId) ?? [];
        set => turnActions[userId] = value;
    }

    public bool Has<T>(long userId) where T : PlayerAction => this[userId].Exists(action => action is T);

    public bool HasEndedTurn(long userId) => Has<EndTurnAction>(userId);

    public void Add(PlayerAction action) => this[action.UserId] = InOrder([.. this[action.UserId], action]);

    /// <summary>Whether the player would see a difference after <see cref="Move"/>, which never leads past an action of another order.</summary>
    public bool CanMove(PlayerAction action, int direction)
    {
        List<PlayerAction> listed = this[action.UserId].FindAll(other => other.Type.ShowInList());
        return listed.ElementAtOrDefault(listed.IndexOf(action) + direction)?.Type.GetOrder() == action.Type.GetOrder();
    }

    /// <returns>False if the action isn't planned.</returns>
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

    /// <summary>Replaces all plans with those from the server; null or an empty text means that there are none.</summary>
    public void Replace(string? turnActionsJson)
    {
        Clear();
        if (string.IsNullOrEmpty(turnActionsJson))
            return;

        foreach ((long userId, JArray actions) in RulesJson.Read<Dictionary<long, JArray>>(turnActionsJson))
            this[userId] = Read(actions);
    }

    /// <summary>Adds what the server's state lacks: it has only the plans of ended turns.</summary>
    public void KeepUnfinished(Dictionary<long, List<PlayerAction>> plans)
    {
        foreach ((long userId, List<PlayerAction> actions) in plans)
        {
            if (!actions.Exists(action => action is EndTurnAction))
                turnActions.TryAdd(userId, actions);
        }
    }

    /// <summary>
    /// Reads the plan of another player. Actions that only a newer version of the game knows are left out, as the plan is only displayed.
    /// </summary>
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
