namespace EmberAndOath.Server;

/// <summary>Matches among friends, from their creation to their start. Made-up players keep a few open, and come when they are invited.</summary>
public sealed class Lobbies : Area
{
    private const int MOST_SEATS = 6, SECONDS_TO_GET_READY = 10, SECONDS_OF_A_MADE_UP_HOST = 8;

    private static readonly (string Name, MapType Map, int Teams, int Seats, int Taken)[] STANDING =
    [
        ("Friday night front", MapType.EUROPEAN_THEATER, 0, 5, 3), ("Old rivals", MapType.CLASSIC_WORLD, 2, 6, 5),
        ("Beach party", MapType.OPERATION_OVERLORD, 2, 4, 2), ("No mercy", MapType.STALINGRAD, 0, 2, 1),
    ];

    private readonly List<Lobby> lobbies = [];

    public Lobby? Find(long matchId) => lobbies.Find(lobby => lobby.MatchId == matchId);

    public override void Leave(User user)
    {
        if (LobbyOf(user) is not { } lobby)
            return;

        lobby.Settings.GetUserSlot(user.Id)!.SetOpen();
        lobby.Awaited = null;
        List<User> people = [.. MembersOf(lobby).Where(member => !member.isMadeUp)];
        if (lobby.Settings.adminId == user.Id && people.Count == 0)
        {
            lobbies.Remove(lobby);
            return;
        }

        if (lobby.Settings.adminId == user.Id)
            lobby.Settings.adminId = people[0].Id;
        Announce(lobby);
    }

    public override void Disconnected(User user) => Leave(user);

    public override void Forget(User user) => Leave(user);

    public override void Record(Recorder recorder) => recorder.Keep("lobbies", Account.VETERAN, "GET_MATCH_LIST");

    [Handles("GET_MATCH_LIST")]
    private Reply List()
    {
        foreach (var standing in STANDING.Where(standing => !lobbies.Exists(lobby => lobby.Settings.gameName == standing.Name)))
            OpenMadeUp(standing.Name, standing.Map, standing.Teams, standing.Seats, standing.Taken);

        IEnumerable<Lobby> open = lobbies.Where(lobby => !lobby.IsStarted && lobby.Settings.slotInfos.Any(slot => slot.slotState == SlotState.OPEN));
        return Reply.Packed(new
        {
            matches = open.OrderBy(lobby => World.GetUser(lobby.Settings.adminId).isMadeUp)
                .Select(lobby => new { matchId = lobby.MatchId, gameSettings = lobby.Settings }),
        });
    }

    [Handles("CREATE_MATCH")]
    private Reply Create(User user, GameSettings gameSettings, List<CardType> adminDeck)
    {
        Require(gameSettings.slotInfos.Length is >= 2 and <= MOST_SEATS && FindMap(gameSettings) != null, Result.CREATE_MATCH_ERROR);
        MakeFree(user);

        (gameSettings.adminId, gameSettings.ranked, gameSettings.gameEventType) = (user.Id, false, GameEventType.NONE);
        Array.ForEach(gameSettings.slotInfos, slot => slot.SetOpen());
        var lobby = new Lobby(World.NextId(), gameSettings);
        lobbies.Add(lobby);
        Seat(lobby, 0, user, adminDeck);
        return Reply.Packed(new { matchId = lobby.MatchId, gameSettings });
    }

    [Handles("JOIN_MATCH")]
    private Reply Join(User user, long matchId, List<CardType> deck)
    {
        Lobby lobby = Find(matchId) ?? throw new Refusal(Result.MATCH_NOT_FOUND);
        if (LobbyOf(user) != lobby)
        {
            Require(!lobby.IsStarted && lobby.FindSeatFor(user.Id) >= 0, Result.JOIN_MATCH_ERROR);
            MakeFree(user);
            Seat(lobby, lobby.FindSeatFor(user.Id), user, deck);
            Announce(lobby);
            if (World.GetUser(lobby.Settings.adminId).isMadeUp)
                Later(SECONDS_OF_A_MADE_UP_HOST, () => StartFor(user, lobby));
        }
        return Reply.Packed(new { gameSettings = lobby.Settings });
    }

    [Handles("CHANGE_SLOT_STATE")]
    private void ChangeSeat(User user, int slotIndex, SlotState slotState, long reservedForUserId)
    {
        Lobby lobby = LobbyLedBy(user);
        SlotInfo? slot = lobby.Settings.slotInfos.ElementAtOrDefault(slotIndex);
        Require(slot != null && slot.userId != user.Id && (slotState == SlotState.OPEN || slot.slotState == SlotState.OPEN));

        List<User> told = [.. MembersOf(lobby)];   // with whoever loses this seat
        switch (slotState)
        {
            case SlotState.OPEN:
                slot.SetOpen();
                break;
            case SlotState.CLOSED:
                slot.slotState = SlotState.CLOSED;
                break;
            case SlotState.CPU:
                SeatComputer(lobby, slotIndex);
                break;
            case SlotState.RESERVED:
                Invite(lobby, slot, user, World.GetUser(reservedForUserId));
                break;
            default:
                throw new Refusal();
        }
        Announce(lobby, told);
    }

    [Handles("START_MATCH")]
    private void StartMatch(User user)
    {
        Lobby lobby = LobbyLedBy(user);
        Require(lobby.Settings.HasOpponents());
        Start(lobby);
    }

    [Handles("READY_FOR_MATCH")]
    private void Ready(User user)
    {
        Lobby lobby = LobbyOf(user) ?? throw new Refusal(Result.NOT_IN_LOBBY);
        if (lobby.Awaited?.Remove(user.Id) == true && lobby.Awaited.Count == 0)
            Begin(lobby);
    }

    private Lobby? LobbyOf(User user) => lobbies.Find(lobby => !user.isMadeUp && lobby.UserIds.Contains(user.Id));

    private Lobby LobbyLedBy(User user)
    {
        Lobby lobby = LobbyOf(user) ?? throw new Refusal(Result.NOT_IN_LOBBY);
        Require(lobby.Settings.adminId == user.Id && !lobby.IsStarted);
        return lobby;
    }

    private IEnumerable<User> MembersOf(Lobby lobby) => World.FindUsers(lobby.UserIds);

    private MapData? FindMap(GameSettings settings) => settings.mapType switch
    {
        MapType.CUSTOM => Get<CustomMaps>().Find(settings.customMapId, settings.customMapVersion),
        > MapType.UNSUPPORTED and < MapType.CUSTOM => BuiltInMaps.Read(settings.mapType),
        _ => null,
    };

    /// <summary>Who takes a seat gives up whatever else they were waiting for or playing.</summary>
    private void MakeFree(User user)
    {
        Require(!Get<Queues>().IsBanned(user), Result.YOU_HAVE_BAN);
        Get<Matches>().Forfeit(user);
        Realm.Tell(area => area.Leave(user));
    }

    private SlotInfo Seat(Lobby lobby, int index, User user, List<CardType>? deck = null)
    {
        SlotInfo[] slots = lobby.Settings.slotInfos;
        return slots[index] = Get<Seating>().SlotFor(user, slots[index].teamId, slots, deck);
    }

    private List<User> PickStrangers(Lobby lobby, int count) =>
        Chance.PickSome(World.MadeUpUsers.Where(user => !lobby.Settings.slotInfos.Any(slot => slot.alias == user.Alias)), count);

    private void SeatComputer(Lobby lobby, int index)
    {
        ColorType plain = Seating.FreeColor(lobby.Settings.slotInfos);
        SlotInfo slot = Seat(lobby, index, PickStrangers(lobby, 1)[0]);
        (slot.slotState, slot.userId, slot.colorType, slot.clanName) = (SlotState.CPU, -(index + 1), plain, "");
    }

    private void Invite(Lobby lobby, SlotInfo slot, User host, User guest)
    {
        Require(lobby.Settings.GetUserSlot(guest.Id) == null);
        (slot.slotState, slot.userId, slot.alias) = (SlotState.RESERVED, guest.Id, guest.Alias);
        Push.To(guest, "MATCH_REQUEST", new { matchRequest = new MatchRequest { userId = host.Id, alias = host.Alias, matchId = lobby.MatchId } });
        if (!guest.isMadeUp)
            return;

        InAMoment(() =>
        {
            if (slot.slotState != SlotState.RESERVED || slot.userId != guest.Id)
                return;

            Seat(lobby, lobby.FindSeatFor(guest.Id), guest);
            Announce(lobby);
        });
    }

    private void OpenMadeUp(string name, MapType map, int teams, int seats, int taken)
    {
        GameSettings settings = GameData.NewSettings($"{QueueType.EMBER_AND_OATH}");
        (settings.gameName, settings.mapType, settings.ranked, settings.teamGame) = (name, map, false, teams > 0);
        (settings.teamAmount, settings.teamPlayerAmount) = teams > 0 ? (teams, seats / teams) : (seats, 1);
        settings.slotInfos = [.. Enumerable.Range(0, seats).Select(seat => new SlotInfo { teamId = seat % settings.teamAmount })];

        var lobby = new Lobby(World.NextId(), settings);
        foreach ((int index, User user) in PickStrangers(lobby, taken).Index())
            Seat(lobby, index, user);
        settings.adminId = settings.slotInfos[0].userId;
        lobbies.Add(lobby);
    }

    private void StartFor(User guest, Lobby lobby)
    {
        if (LobbyOf(guest) == lobby && !lobby.IsStarted)
            Start(lobby);
    }

    private void Start(Lobby lobby)
    {
        HashSet<long> awaited = lobby.Awaited = [.. MembersOf(lobby).Where(user => !user.isMadeUp).Select(user => user.Id)];
        foreach (SlotInfo slot in lobby.Settings.slotInfos.Where(slot => slot.slotState == SlotState.RESERVED))
            slot.SetOpen();
        Announce(lobby);
        Later(SECONDS_TO_GET_READY, () =>
        {
            if (lobby.Awaited == awaited)
                Begin(lobby);
        });
    }

    private void Begin(Lobby lobby)
    {
        if (lobbies.Remove(lobby))
            Get<Matches>().Begin(lobby.MatchId, lobby.Settings, map: FindMap(lobby.Settings));
    }

    private void Announce(Lobby lobby, List<User>? users = null) =>
        Push.To(users ?? MembersOf(lobby), "UPDATE_LOBBY", new { gameSettings = lobby.Settings, started = lobby.IsStarted });
}
