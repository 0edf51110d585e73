using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>One participant of a match, from the deal to the final place.</summary>
public sealed partial class Player
{
    public const int MAX_ENERGY = 100;
    public const int ENERGY_PER_TURN = 10;
    public const int ENERGY_PER_CONQUER = 5;
    public const int MAX_CONQUER_ENERGY_PER_TURN = 15;

    [JsonProperty("userId")] public long UserId;

    /// <summary>Without teams, every player has a team id of its own.</summary>
    [JsonProperty("teamId")] public int TeamId;
    [JsonProperty("commandCenterNationId")] public int CommandCenterNationId;
    [JsonProperty("playerPhase")] public PlayerPhase PlayerPhase;

    /// <summary>Scripted income by attack round; entry 0 is never used.</summary>
    [JsonProperty("fixedReinforcements")] public List<int> FixedReinforcements = [];

    /// <summary>Troops still to place.</summary>
    [JsonProperty("reinforcements")] public int Reinforcements;

    /// <summary>By user id: rounds left of the alliances that this player has made. See <see cref="HasAllianceWith"/>.</summary>
    [JsonProperty("alliances")] public Dictionary<long, int> Alliances = [];

    /// <summary>The share of this round's income that sabotage takes.</summary>
    [JsonProperty("sabotaged")] public float Sabotaged;
    [JsonProperty("cards")] public List<Card> Cards = [];
    [JsonProperty("won")] public bool Won;
    [JsonProperty("finishedObjective")] public bool FinishedObjective;
    [JsonProperty("lost")] public bool Lost;
    [JsonProperty("lostReason")] public LostReason LostReason;

    /// <summary>The final place; 0 is the winner's.</summary>
    [JsonProperty("position")] public int Position;
    [JsonProperty("numberOfConqueredNationsInTurn")] public int NumberOfConqueredNationsInTurn;
    [JsonProperty("previousConqueredNationsInTurn")] public int PreviousConqueredNationsInTurn;
    [JsonProperty("totalConqueredNations")] public int TotalConqueredNations;

    /// <summary>In the order in which they were won.</summary>
    [JsonProperty("nationsOwnedIds")] public List<int> NationsOwnedIds = [];
    [JsonProperty("surrenderNextTurn")] public bool SurrenderNextTurn;
    [JsonProperty("territoryTransfersAvailable")] public int TerritoryTransfersAvailable;
    public List<WarProductionFactory> warProductionFactories = [];
    [JsonProperty("energy")] public int Energy;
    [JsonProperty("objectiveId")] public int ObjectiveId;

    [JsonProperty("troopsLostInTurn")] public Dictionary<int, int> TroopsLostInTurn = [];
    [JsonProperty("previousTroopsLostInTurn")] public Dictionary<int, int> PreviousTroopsLostInTurn = [];
    [JsonProperty("troopsKilledInTurn")] public Dictionary<int, int> TroopsKilledInTurn = [];
    [JsonProperty("previousTroopsKilledInTurn")] public Dictionary<int, int> PreviousTroopsKilledInTurn = [];

    [JsonProperty("attackOrMoveCount")] public int AttackOrMoveCount;
    [JsonProperty("maxAttackOrMoveCount")] public int MaxAttackOrMoveCount = AttackOrTransferAction.BASE_ATTACK_COUNT;
    [JsonProperty("militiaReinforcements")] public int MilitiaReinforcements;

    /// <summary>By nation id: whether the item that lies there for this player is collected.</summary>
    [JsonProperty("mapItems")] public Dictionary<int, bool> MapItems = [];
    [JsonProperty("previousLostTerritoriesByConquest")] public int PreviousLostTerritoriesByConquest;
    [JsonProperty("lostTerritoriesByConquest")] public int LostTerritoriesByConquest;
    [JsonProperty("handicap")] public int Handicap;
    [JsonProperty("moraleBoostTroops")] public int MoraleBoostTroops;

    [JsonIgnore] public Game game = null!;
    [JsonIgnore] public bool isAiControlled;

    // Taken from the player's seat.
    [JsonIgnore] public string Name = "";
    [JsonIgnore] public string ClanName = "";
    [JsonIgnore] public ColorType ColorType;
    [JsonIgnore] public SkinType SkinType;
    [JsonIgnore] public string? SkinTypeVariant;
    [JsonIgnore] public AvatarType AvatarType;
    [JsonIgnore] public Country Country;
    [JsonIgnore] public FrameType FrameType;
    [JsonIgnore] public int League;

    [JsonIgnore] public Nation? CommandCenter => CommandCenterNationId == 0 ? null : game.Map.GetNationWithId(CommandCenterNationId);

    [JsonIgnore] public bool Surrendered => SurrenderNextTurn || LostReason == LostReason.LOST_REASON_SURRENDERED;

    [JsonIgnore]
    public List<Continent> ContinentsOwned =>
        NationsOwnedIds.Select(id => game.Map.GetNationWithId(id).Continent).Distinct().Where(c => c.IsOwnedBy(this)).ToList();
}
