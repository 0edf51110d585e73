using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>The whole state of one match. Once it has started, only player actions change it.</summary>
public sealed partial class Game
{
    public const int FIRST_ROUND = 1;
    public const int MAX_PLAYERS = 6;
    public const float ATTACKING_KILL_RATE = 0.6f;
    public const float DEFENDING_KILL_RATE = 0.7f;
    public const float DEFAULT_LUCK_MODIFIER = 0.5f;
    public const float GUARANTEED_OUTCOME_THRESHOLD = 0.04f;
    public const int MAP_ITEM_COUNT = 3;

    /// <summary>In the order of their turns. Players who have lost stay in the list.</summary>
    [JsonProperty("players")] public List<Player> Players = [];
    [JsonProperty("map")] public Map Map = new();
    [JsonProperty("playersTurnIndex")] public int PlayersTurnIndex;
    [JsonProperty("roundEndTurnCount")] public int RoundEndTurnCount;

    /// <summary>The number of players who were alive when the round started. It ends after as many turns.</summary>
    [JsonProperty("roundEndTurnTarget")] public int RoundEndTurnTarget;
    [JsonProperty("roundType")] public RoundType RoundType;
    [JsonProperty("roundNumber")] public int RoundNumber = FIRST_ROUND;
    [JsonProperty("attackRoundNumber")] public int AttackRoundNumber = FIRST_ROUND;
    [JsonProperty("roundStartPlayerIndex")] public int RoundStartPlayerIndex;
    [JsonProperty("started")] public bool Started;
    [JsonProperty("finished")] public bool Finished;
    [JsonProperty("lastPlayerThatLostId")] public long LastPlayerThatLostId;
    [JsonProperty("lastAction")] public PlayerAction? LastAction;
    [JsonProperty("nextCardId")] public int NextCardId;
    [JsonProperty("gameSettings")] public GameSettings gameSettings = new();
    [JsonProperty("playerStats")] public Dictionary<long, GameStats> playerStats = [];
    [JsonProperty("draw")] public bool Draw;
    [JsonProperty("mapItemsSeed")] public long MapItemsSeed;

    /// <summary>By user id: the offers of the card draft, each with the card types to choose from.</summary>
    [JsonProperty("cardDraftTuples")] public Dictionary<long, List<List<CardType>>> CardDraftTuples = [];

    [JsonIgnore] public GameContext GameContext;
    [JsonIgnore] public ReinforcementsCalculator reinforcementsCalculator = new RegularReinforcementsCalculator();
}
