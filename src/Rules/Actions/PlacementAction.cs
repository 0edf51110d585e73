using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>Puts new troops of some kind on an own territory, as many as there still are when it is played.</summary>
public abstract class PlacementAction(PlayerActionType type, long userId, int targetNationId, int troops) : PlayerAction(type, userId)
{
    public int targetNationId = targetNationId;
    public int troops = troops;

    [JsonIgnore] public int PlacedTroops;

    protected override IEnumerable<int> NationIds => [targetNationId];

    public Nation GetTarget(Game game) => game.Map.GetNationWithId(targetNationId);
}
