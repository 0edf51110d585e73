/*
 * Keeps the lobbies in a list and announces each change to their members. A lobby comes from
 * CREATE_MATCH or, with a made-up host, from a look at the match list; users then join and the
 * host changes seats. Start makes the lobby wait for its real players, and Begin hands it to
 * Matches when all are ready or the time is up. A real user is meant to sit in one lobby at a
 * time, so MakeFree must run before they take a seat.
 */
namespace EmberAndOath.Server;

/// <summary>Matches among friends, from their creation to their start. Made-up players host a few, and accept every invitation.</summary>
public sealed class Lobbies : Area
{
    private const int SECONDS_TO_GET_READY = 10, SECONDS_OF_A_MADE_UP_HOST = 8;

    /// <summary>With handicaps, a player gets one more troop each round for every so many leagues below the best player.</summary>
    private const int LEAGUES_FOR_A_TROOP = 3;

    /// <summary>
    /// Zero teams means everyone for themselves. Fewer seats are taken than exist, so that each new
    /// lobby is open to players.
    /// </summary>
    private static readonly (string Name, MapType Map, int Teams, int Seats, int Taken)[] STANDING =
    [
        ("Friday night front", MapType.EUROPEAN_THEATER, 0, 5, 3), ("Old rivals", MapType.CLASSIC_WORLD, 2, 6, 5),
        ("Beach party", MapType.OPERATION_OVERLORD, 2, 4, 2), ("No mercy", MapType.STALINGRAD, 0, 2, 1),
    ];

    private readonly List<Lobby> lobbies = [];
    /// <summary>
    /// Who lost a seat with their connection, and where, until Connected tells them.
    /// </summary>
    private readonly Dictionary<User, Lobby> lostSeats = [];
    /// <summary>
    /// Guests who were offline when invited; Connected sends them their invitations again.
    /// </summary>
    private readonly HashSet<User> invitedWhileAway = [];

    /// <summary>
    /// Null once the match has begun, as Begin takes the lobby off the list.
    /// </summary>
    public Lobby? Find(long matchId) => lobbies.Find(lobby => lobby.MatchId == matchId);

    public override void Leave(User user)
    {
        if (LobbyOf(user) is not { } lobby)
            return;

        // Freed first, so that the search for an heir doesn't find the user who leaves.
        lobby.Settings.GetUserSlot(user.Id)!.SetOpen();
        // A start under way is cancelled, and the lobby can be joined and changed again.
        lobby.CallOff();
        if (lobby.Settings.adminId == user.Id && PeopleOf(lobby).FirstOrDefault() is { } heir)
            lobby.Settings.adminId = heir.Id;
        // The leaver is still the host only when no real player was left to inherit, so the lobby
        // ends. A made-up host keeps theirs.
        if (lobby.Settings.adminId == user.Id)
            lobbies.Remove(lobby);
        else
            Rearranged(lobby);
    }

    public override void Disconnected(User user)
    {
        if (Realm.KeepsPlaces)
            return;

        // Noted before Leave, after which LobbyOf no longer finds the lobby.
        if (LobbyOf(user) is { } lobby)
            lostSeats[user] = lobby;
        Leave(user);
    }

    // After a cut link, the client still shows the lobby, until it is sent the one without the user's seat.
    public override void Connected(User user)
    {
        if (lostSeats.Remove(user, out Lobby? lost))
            Announce(lost, [user]);

        // Only seats that are still reserved count, so an invitation that has lapsed isn't
        // repeated.
        if (invitedWhileAway.Remove(user))
            lobbies.FindAll(lobby => lobby.HasSavedSeatFor(user.Id)).ForEach(lobby => SendInvitation(lobby, user));
    }

    public override void Forget(User user) => Leave(user);

    public override void Record(Recorder recorder) => recorder.Keep("lobbies", Account.VETERAN, "GET_MATCH_LIST");

    [Handles("GET_MATCH_LIST")]
    private Reply List()
    {
        // Looked up by name among all lobbies, started ones too, so a standing lobby is opened
        // again only after the last one has begun or gone.
        foreach (var standing in STANDING.Where(standing => !lobbies.Exists(lobby => lobby.Settings.gameName == standing.Name)))
            OpenMadeUp(standing.Name, standing.Map, standing.Teams, standing.Seats, standing.Taken);

        // False sorts before true, which puts the lobbies of real players first.
        return Reply.Packed(new
        {
            matches = lobbies.Where(lobby => lobby.IsOpen).OrderBy(HasMadeUpHost)
                .Select(lobby => new { matchId = lobby.MatchId, gameSettings = lobby.Settings }),
        });
    }

    [Handles("CREATE_MATCH")]
    private Reply Create(User user, GameSettings gameSettings, List<CardType> adminDeck)
    {
        Require(gameSettings.slotInfos.Length is >= 2 and <= Game.MAX_PLAYERS && FindMap(gameSettings) != null, Result.CREATE_MATCH_ERROR);
        // Comes after the check, so a refused request doesn't cost the user their present place.
        MakeFree(user);

        // Host, ranking, event and seats are set here, whatever the client sent for them.
        gameSettings.adminId = user.Id;
        gameSettings.ranked = false;
        gameSettings.gameEventType = GameEventType.NONE;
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
        // Joining the lobby one is already in changes nothing and just returns its settings.
        if (LobbyOf(user) != lobby)
        {
            Require(!lobby.IsStarted && lobby.FindSeatFor(user.Id) >= 0, Result.JOIN_MATCH_ERROR);
            // Must precede Seat; the other way round, it could free the seat just taken.
            MakeFree(user);
            Seat(lobby, lobby.FindSeatFor(user.Id), user, deck);
            Rearranged(lobby);
        }
        return Reply.Packed(new { gameSettings = lobby.Settings });
    }

    [Handles("CHANGE_SLOT_STATE")]
    private void ChangeSeat(User user, int slotIndex, SlotState slotState, long reservedForUserId)
    {
        Lobby lobby = LobbyLedBy(user);
        // Null for an index outside the seats, negative ones included.
        SlotInfo? slot = lobby.Settings.slotInfos.ElementAtOrDefault(slotIndex);
        // The host can't change their own seat, and a seat that isn't open must be opened before
        // it gets another use.
        Require(slot != null && slot.userId != user.Id && (slotState == SlotState.OPEN || slot.slotState == SlotState.OPEN));

        // Copied before the change, because MembersOf is evaluated late and would miss that user.
        List<User> told = [.. MembersOf(lobby)];   // including a user who loses this seat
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
                Invite(lobby, slot, World.GetUser(reservedForUserId));
                break;
            // HUMAN ends here too: a person takes a seat only by joining.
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
        // Before the start Awaited is null and nothing happens. Remove is true only once for each
        // user, so a repeated message can't begin the match again.
        if (lobby.Awaited?.Remove(user.Id) == true && lobby.Awaited.Count == 0)
            Begin(lobby);
    }

    /// <summary>
    /// Finds only real users in seats they have taken; a reserved seat doesn't count. Made-up users
    /// are left out, so one of them can sit in several lobbies.
    /// </summary>
    private Lobby? LobbyOf(User user) => lobbies.Find(lobby => !user.isMadeUp && lobby.UserIds.Contains(user.Id));

    /// <summary>
    /// Also refuses a lobby that has started, so its seats stay as they are while clients get
    /// ready.
    /// </summary>
    private Lobby LobbyLedBy(User user)
    {
        Lobby lobby = LobbyOf(user) ?? throw new Refusal(Result.NOT_IN_LOBBY);
        Require(lobby.Settings.adminId == user.Id && !lobby.IsStarted);
        return lobby;
    }

    private IEnumerable<User> MembersOf(Lobby lobby) => World.FindUsers(lobby.UserIds);

    private IEnumerable<User> PeopleOf(Lobby lobby) => MembersOf(lobby).Where(member => !member.isMadeUp);

    private bool HasMadeUpHost(Lobby lobby) => World.GetUser(lobby.Settings.adminId).isMadeUp;

    /// <summary>
    /// Null for a custom map that isn't found and for a type that is neither custom nor built in.
    /// </summary>
    private MapData? FindMap(GameSettings settings) => settings.mapType switch
    {
        MapType.CUSTOM => Get<CustomMaps>().Find(settings.customMapId, settings.customMapVersion),
        MapType type when type.IsBuiltIn() => BuiltInMaps.Read(type),
        _ => null,
    };

    /// <summary>Takes the user out of any queue, lobby or match.</summary>
    private void MakeFree(User user)
    {
        // Checked first, so a banned user is refused before losing any place.
        Require(!Get<Queues>().IsBanned(user), Result.YOU_HAVE_BAN);
        Get<Matches>().Forfeit(user);
        Realm.Tell(area => area.Leave(user));
    }

    /// <summary>
    /// The seat keeps its team, but its SlotInfo is replaced by what Seating returns, so callers
    /// should go on with the returned one.
    /// </summary>
    private SlotInfo Seat(Lobby lobby, int index, User user, List<CardType>? deck = null)
    {
        SlotInfo[] slots = lobby.Settings.slotInfos;
        return slots[index] = Get<Seating>().SlotFor(user, slots[index].teamId, slots, deck);
    }

    /// <summary>
    /// Compares names, not ids, because a computer's seat bears a made-up user's name with a
    /// negative id.
    /// </summary>
    private List<User> PickStrangers(Lobby lobby, int count) =>
        Chance.PickSome(World.MadeUpUsers.Where(user => !lobby.Settings.slotInfos.Any(slot => slot.alias == user.Alias)), count);

    private void SeatComputer(Lobby lobby, int index)
    {
        // Chosen while the seat is still open, and put in place of the stranger's colour below.
        ColorType plain = Seating.FreeColor(lobby.Settings.slotInfos);
        SlotInfo slot = Seat(lobby, index, PickStrangers(lobby, 1)[0]);
        slot.slotState = SlotState.CPU;
        // Negative and different for each seat: seat 0 gets -1, seat 3 gets -4.
        slot.userId = -(index + 1);
        slot.colorType = plain;
        slot.clanName = "";
    }

    private void Invite(Lobby lobby, SlotInfo slot, User guest)
    {
        // Nobody gets a second seat in the same lobby.
        Require(lobby.Settings.GetUserSlot(guest.Id) == null);
        slot.slotState = SlotState.RESERVED;
        slot.userId = guest.Id;
        slot.alias = guest.Alias;
        SendInvitation(lobby, guest);
        // A real guest answers with JOIN_MATCH, which finds the reserved seat.
        if (!guest.isMadeUp)
            return;

        InAMoment(() =>
        {
            // By now the host may have opened the seat again, or the start may have; then the
            // guest stays away.
            if (slot.slotState != SlotState.RESERVED || slot.userId != guest.Id)
                return;

            Seat(lobby, lobby.FindSeatFor(guest.Id), guest);
            Announce(lobby);
        });
    }

    private void SendInvitation(Lobby lobby, User guest)
    {
        if (!Push.IsOnline(guest))
            invitedWhileAway.Add(guest);
        // The present host, who may have inherited the lobby since the invitation.
        User host = World.GetUser(lobby.Settings.adminId);
        Push.To(guest, "MATCH_REQUEST",
            new { matchRequest = new MatchRequest { userId = host.Id, alias = host.Alias, matchId = lobby.MatchId } });
    }

    private void OpenMadeUp(string name, MapType map, int teams, int seats, int taken)
    {
        GameSettings settings = GameData.NewSettings($"{QueueType.EMBER_AND_OATH}");
        settings.gameName = name;
        settings.mapType = map;
        settings.ranked = false;
        settings.teamGame = teams > 0;
        (settings.teamAmount, settings.teamPlayerAmount) = teams > 0 ? (teams, seats / teams) : (seats, 1);
        // Teams alternate along the seats: 0, 1, 0, 1 with two teams. Without teams there are as
        // many as seats, so each seat is its own.
        settings.slotInfos = [.. Enumerable.Range(0, seats).Select(seat => new SlotInfo { teamId = seat % settings.teamAmount })];

        var lobby = new Lobby(World.NextId(), settings);
        foreach ((int index, User user) in PickStrangers(lobby, taken).Index())
            Seat(lobby, index, user);
        // The first stranger is the host, so at least one seat must be taken.
        settings.adminId = settings.slotInfos[0].userId;
        lobbies.Add(lobby);
    }

    /// <summary>Called when somebody has come or gone. A made-up host then waits a while and starts the match, if there are real players.</summary>
    private void Rearranged(Lobby lobby)
    {
        Announce(lobby);
        // Setting NextStep cancels the earlier timer, so each arrival or departure starts the wait
        // afresh.
        if (HasMadeUpHost(lobby) && PeopleOf(lobby).Any())
            lobby.NextStep = Later(SECONDS_OF_A_MADE_UP_HOST, () => Start(lobby));
    }

    private void Start(Lobby lobby)
    {
        // Made-up members have no client that could report, so they aren't awaited.
        lobby.Awaited = [.. PeopleOf(lobby).Select(user => user.Id)];
        // Replaces a made-up host's timer, and begins the match even if somebody never reports
        // ready.
        lobby.NextStep = Later(SECONDS_TO_GET_READY, () => Begin(lobby));
        // Invitations that weren't accepted in time lapse.
        foreach (SlotInfo slot in lobby.Settings.slotInfos.Where(slot => slot.slotState == SlotState.RESERVED))
            slot.SetOpen();
        Announce(lobby);
    }

    private void Begin(Lobby lobby)
    {
        // Cancels the time limit when the last player was ready before it.
        lobby.NextStep = null;
        lobbies.Remove(lobby);
        if (lobby.Settings.handicap)
            GiveHandicaps(lobby.Settings.slotInfos);
        Get<Matches>().Begin(lobby.MatchId, lobby.Settings, map: FindMap(lobby.Settings));
    }

    private static void GiveHandicaps(SlotInfo[] slots)
    {
        // The best league is sought in all seats, but only those in HUMAN state get troops. With a
        // best of 7, league 1 gets (7 - 1) / 3 = 2 and league 5 gets none.
        int best = slots.Max(slot => slot.league);
        foreach (SlotInfo slot in slots.Where(slot => slot.slotState == SlotState.HUMAN))
            slot.handicap = (best - slot.league) / LEAGUES_FOR_A_TROOP;
    }

    /// <summary>
    /// Without a list, those seated now are told; ChangeSeat passes its own to reach a user it
    /// removed.
    /// </summary>
    private void Announce(Lobby lobby, List<User>? users = null) =>
        Push.To(users ?? MembersOf(lobby), "UPDATE_LOBBY", new { gameSettings = lobby.Settings, started = lobby.IsStarted });
}
