namespace EmberAndOath.Rules;

/// <summary>Everything that describes a match before it starts.</summary>
public sealed partial class GameSettings
{
    public string? gameName;
    public FogType fogType;

    /// <summary>Territories that each player gets; 0 deals the whole map.</summary>
    public int initialTerritories;
    public int initialReinforcementCount;
    public int initialTroopCountPerNation;
    public int initialEnergy;
    public bool selectNations;
    public bool withCommandCenter;
    public bool objectives;
    public float troopsPerNation;
    public int minReinforcementCount;
    public bool autoPlaceCommandCenter;

    /// <summary>The match ends after so many attack rounds; 0 means never.</summary>
    public int maxAttackRounds;

    /// <summary>At the limit, play on while the best teams are even.</summary>
    public bool suddenDeath;
    public bool collectMapItems;
    public bool handicap;

    /// <summary>Cards are drafted in the first round instead of coming from the decks.</summary>
    public bool selectCards;
    public List<CardType>? excludedCardTypes;
    public bool skipDeckSelection;

    /// <summary>The weight of chance in combat, from 0 to 1.</summary>
    public float luckModifier;
    public MapType mapType;
    public string? customMapId;
    public int customMapVersion;
    public int difficulty;

    /// <summary>Seconds to plan a turn.</summary>
    public int turnDuration;
    public bool teamGame;
    public int teamAmount;
    public int teamPlayerAmount;
    public long adminId;
    public SlotInfo[] slotInfos = [];
    public bool ranked;
    public GameEventType gameEventType;
}
