/*
 * Builds the opening state of a match in Configure, where later steps rely on earlier ones.
 * Players are created from the taken seats and put into turn order before the territories are
 * dealt, because the deal goes round in that order. Map items and command centers follow the deal,
 * since both read who owns what. Ownership is held twice, in Nation.Owner and in NationsOwnedIds,
 * and GiveOutNationsToPlayers writes both. With selectNations, the deal and the items are left out
 * here.
 */
namespace EmberAndOath.Rules;

/// <summary>Makes the first state of a match from its settings: players, seats, territories, items and objectives.</summary>
public sealed partial class Game
{
    private const int MAX_DEALS = 2000;

    /// <summary>The largest share of a continent that one team may be dealt.</summary>
    private const float FAIR_SHARE = 0.75f;

    /// <summary>Sets up a new local match. The map must be linked already.</summary>
    public void Configure(GameSettings gameSettings)
    {
        if (gameSettings.FindFault(Map) is { } fault)
            throw new ArgumentException(fault, nameof(gameSettings));

        // CreatePlayers and the deal read this field, so it must be set before them.
        this.gameSettings = gameSettings;
        if (gameSettings.collectMapItems)
            MapItemsSeed = RulesHost.Random.NextSeed();

        CreatePlayers();
        foreach (var nation in Map.Nations)
            nation.Troops = gameSettings.initialTroopCountPerNation;

        Players.Shuffle();
        if (gameSettings.teamGame)
            Players = AlternateTeams(Players);

        if (!gameSettings.selectNations)
        {
            DealFairly();
            if (gameSettings.collectMapItems)
                PlaceMapItems();
        }

        // With selectNations nobody owns a territory yet, so this call then places nothing.
        if (gameSettings is { withCommandCenter: true, autoPlaceCommandCenter: true })
            AutoPlaceCommandCenter();
        if (gameSettings.objectives && Map.Objectives.Count > 0)
            foreach (var player in Players)
                player.ObjectiveId = Objective.GetRandomObjectives(1, Players, Map)[0];
        if (gameSettings.initialEnergy > 0)
            foreach (var player in Players)
                player.Energy = gameSettings.initialEnergy;
        if (gameSettings.selectCards)
            CreateCardDraftTuples();
    }

    public Player CreateLocalPlayer(SlotInfo slotInfo)
    {
        var player = new Player { UserId = slotInfo.userId, TeamId = slotInfo.teamId };
        player.TakeSeat(this, slotInfo);

        if (!gameSettings.selectCards)
            for (int i = 0; i < slotInfo.cards.Count; i++)
                player.Cards.Add(new Card(NextCardId++, slotInfo.cards[i], slotInfo.GetCardLevel(i)));
        return player;
    }

    /// <summary>Deals the territories to the players in turn, starting nations first.</summary>
    public void GiveOutNationsToPlayers()
    {
        // Both sides of the ownership are cleared, because DealFairly may deal many times.
        foreach (var nation in Map.Nations)
            nation.Owner = null;
        foreach (var player in Players)
            player.NationsOwnedIds.Clear();

        var shuffled = Map.Nations.ToList();
        shuffled.Shuffle();
        // The sort is stable, so the shuffled order survives among nations with the same
        // StartingNation.
        var dealt = shuffled.OrderByDescending(nation => nation.StartingNation).AsEnumerable();
        // 0 deals the whole map. With 3 territories and 4 players, at most 12 are dealt and the
        // rest stay neutral.
        if (gameSettings.initialTerritories != 0)
            dealt = dealt.Take(gameSettings.initialTerritories * Players.Count);

        foreach ((int i, var nation) in dealt.Index())
        {
            var player = Players[i % Players.Count];
            nation.Owner = player;
            player.AddNationOwned(nation.NationId);
        }
    }

    /// <summary>Depends only on the seed and the map, so that every client places the same items.</summary>
    public void PlaceMapItems()
    {
        // One generator serves the players in list order, so a changed order of players, nations
        // or draws moves the items.
        var random = new SeedRandom(MapItemsSeed);
        foreach (var player in Players)
        {
            var places = Map.Nations.FindAll(nation => nation.Owner != player && !nation.IsConnectedToNationOwnedBy(player));
            while (player.MapItems.Count < MAP_ITEM_COUNT && places.Count > 0)
            {
                int i = random.NextInt(places.Count);
                player.MapItems[places[i].NationId] = false;
                // Removal keeps the picks distinct; a player gets fewer items when the places run
                // out.
                places.RemoveAt(i);
            }
        }
    }

    public void AutoPlaceCommandCenter()
    {
        foreach (var player in Players)
            if (player.NationsOwnedIds.Count > 0)
                player.CommandCenterNationId = player.NationsOwnedIds[RulesHost.Random.Next(player.NationsOwnedIds.Count)];
    }

    private void CreatePlayers()
    {
        Players = [];
        foreach (var slot in gameSettings.slotInfos.Where(slot => slot.IsTaken))
        {
            Players.Add(CreateLocalPlayer(slot));
            // Add throws on a repeated user id, so taken seats need different ids.
            playerStats.Add(slot.userId, new GameStats());
        }
    }

    // Starts with the first player's team. Where a team has nobody left, the next one in line takes the seat.
    private List<Player> AlternateTeams(List<Player> players)
    {
        // Needs at least one player. With 2 teams, players of teams 0, 0, 1, 0 are seated as 0, 1,
        // 0, 0.
        var waiting = players.ToList();
        var seated = new List<Player>();
        int teamId = players[0].TeamId;
        while (waiting.Count > 0)
        {
            var next = waiting.Find(player => player.TeamId == teamId) ?? waiting[0];
            waiting.Remove(next);
            seated.Add(next);
            teamId = (teamId + 1) % gameSettings.teamAmount;
        }

        return seated;
    }

    private void DealFairly()
    {
        int deals = 0;
        do
        {
            GiveOutNationsToPlayers();
            deals++;
        }
        while (!IsDealFair() && deals < MAX_DEALS);

        // At the limit the last deal stands and setup goes on.
        if (deals == MAX_DEALS)
            RulesHost.LogError("Fair Nations Give Out took too many iterations");
    }

    /// <summary>
    /// The limit itself is allowed: 3 of 4 territories give 0.75 and pass, 4 of 4 fail.
    /// </summary>
    private bool IsDealFair() => !Map.Continents.Exists(continent =>
        Players.GroupBy(player => player.TeamId).Any(team =>
            (float)team.Sum(continent.GetNationCountOwnedBy) / continent.Nations.Count > FAIR_SHARE));
}
