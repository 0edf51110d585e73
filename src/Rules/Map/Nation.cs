using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>One territory of a running match: who holds it, and what stands on it.</summary>
public sealed partial class Nation
{
    [JsonProperty("id")] public int NationId;
    [JsonProperty("connectingNationIds")] public List<int> ConnectingNationIds = [];

    /// <summary>The user id of the owner; 0 when neutral.</summary>
    [JsonProperty("ownerId")] public long OwnerId { get; private set; }
    [JsonProperty("troops")] public int Troops;

    /// <summary>Starting nations are dealt to the players before the others.</summary>
    [JsonProperty("startingNation")] public bool StartingNation;

    /// <summary>Rounds without a general: no attack, no transfer.</summary>
    [JsonProperty("generalKilledDuration")] public int GeneralKilledDuration;
    [JsonProperty("generalKilledByPlayerId")] public long GeneralKilledByPlayerId;

    /// <summary>Rounds of blockade: no ground attack in either direction.</summary>
    [JsonProperty("blockadeDuration")] public int BlockadeDuration;
    [JsonProperty("minefield")] public bool HasMinefield;
    [JsonProperty("minefieldLevel")] public int MinefieldLevel;
    [JsonProperty("artilleryAmmo")] public int ArtilleryAmmo;
    [JsonProperty("artilleryLevel")] public int ArtilleryLevel;

    /// <summary>Troops that defend the territory for one round.</summary>
    [JsonProperty("militiaTroops")] public int MilitiaTroops;
    [JsonProperty("rockets")] public Rockets? Rockets;
    [JsonProperty("bunker")] public Bunker? Bunker;

    [JsonIgnore] public Game game = null!;
    [JsonIgnore] public List<Nation> ConnectingNations = [];
    [JsonIgnore] public Continent Continent = null!;

    public Nation()
    {
    }

    public Nation(TerritoryData territory)
    {
        NationId = territory.id;
        ConnectingNationIds = [.. territory.connectionIds];
    }

    [JsonIgnore] public int TotalDefensiveTroops => Troops + MilitiaTroops;

    [JsonIgnore]
    public Player? Owner
    {
        get => OwnerId == 0 ? null : game.GetPlayerWithId(OwnerId);
        set => ChangeOwner(value);
    }

    public void Init(MapData definition, Game game, Continent continent)
    {
        this.game = game;
        var territory = definition.GetTerritoryData(NationId)
            ?? throw new InvalidDataException($"The map {definition.id} has no territory {NationId}");
        ConnectingNations = game.Map.GetNations(territory.connectionIds);
        Continent = continent;
    }

    /// <summary>Sets the owner without the other effects that a change of <see cref="Owner"/> has.</summary>
    public void OverrideOwnerId(long ownerId) => OwnerId = ownerId;

    /// <summary>Removes the artillery and the rockets, as bombs do.</summary>
    public void DestroyGuns()
    {
        ArtilleryAmmo = 0;
        Rockets = null;
    }

    private void ChangeOwner(Player? owner)
    {
        var before = Owner;
        long newId = owner?.UserId ?? 0;
        if (newId != OwnerId && !Player.SameTeam(before, owner))
        {
            ArtilleryAmmo = 0;
            BlockadeDuration = 0;
            GeneralKilledDuration = 0;
        }

        OwnerId = newId;
        if (owner != null && owner.MapItems.ContainsKey(NationId))
            owner.MapItems[NationId] = true;
    }
}
