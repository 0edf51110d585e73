/*
 * Runs two clients side by side: Play is the host, and Visit is the guest that Join starts as the
 * second player. They keep in step through named notes, in the order open, seated, heard, home,
 * back and failed: one side sets a note when its part is done, and the other waits for it. A note
 * that is renamed or moved on one side only leaves the other waiting. Both end in FightOneRound,
 * which uses notes of its own and compares each client's match with the server's.
 */
namespace EmberAndOath.Playthrough;

/// <summary>The administrator checks a player's map and opens a battle on it. The veteran joins, is thrown out, and is invited back.</summary>
internal sealed class LobbyStory : OnlineStory
{
    /// <summary>
    /// The 3 in the archive's name is the version that PickMap waits for and InstallMap installs,
    /// so the three change together.
    /// </summary>
    private const string NAME = "Ring war", MAP = "Ring of Oaths", ARCHIVE = "/maps/oath-ring-3.zip";
    private const string WELCOME = "Take any seat", THANKS = "Ready when you are";

    public override string Title => "Two friends meet in a lobby, download a player's map and fight a round on it";

    protected override string Account => Accounts.ADMIN;

    protected override string SecondAccount => Accounts.VETERAN;

    /// <summary>
    /// Fetched anew on each use, and counted from zero over the active rows. The lobby has to be
    /// open, or this throws.
    /// </summary>
    private static List<OnlineMatchSlotItem> Seats => Scenes.FindFirst<OnlineLobbyView>()!.seats.seatPool.GetActiveItems();

    public override void Play(LiveGame game)
    {
        game.Join(2, Visit);
        game.Press(OpenList(game).createButton);
        CreateMatchView rules = game.See<CreateMatchView>();
        game.Type(rules.gameName, NAME);
        PickMap(game, rules);
        game.Press(rules.createButton);

        game.Read(LocKey.ONLINE_GAME_LOBBY_WAITING_FOR_PLAYERS);
        // This computer player, the host and the guest make up the three players that
        // FightOneRound expects.
        ChangeSeat(game, 2, seat => seat.cpuButton, SlotState.CPU);
        ChangeSeat(game, 5, seat => seat.closeButton, SlotState.CLOSED);
        game.TakePicture("Seats");
        game.Notes["open"] = "yes";
        game.WaitForNote("seated");
        // The note only says that the guest sees the lobby. The host's own view may still have to
        // catch up.
        game.StepUntil(() => StateOf(1) == SlotState.HUMAN);
        Chat(game, say: WELCOME, hear: THANKS);
        // The guest may still be reading the chat, so he isn't thrown out before he says that he
        // is done.
        game.WaitForNote("heard");
        ChangeSeat(game, 1, seat => seat.kickButton, SlotState.OPEN);

        game.WaitForNote("home");
        game.Press(Seats[3].inviteButton);
        game.Press(LocKey.CLAN, within: game.See<FriendPickerView>());
        game.Press(game.See<FriendPickerItem>(Server.Read(SecondAccount).accountInfo.alias.Value!));
        // The guest may accept before the host looks, so either state will do here. The wait for
        // HUMAN follows his note.
        game.StepUntil(() => StateOf(3) is SlotState.RESERVED or SlotState.HUMAN);
        game.TakePicture("Invited");
        game.WaitForNote("back");
        game.StepUntil(() => StateOf(3) == SlotState.HUMAN);

        game.Log.ExpectError("didn't come");
        // Has to stand before the start, which sets off the download, and after the guest's note
        // "back", since his own fetch of the same archive would otherwise use up the refusal.
        Server.Refuse(ARCHIVE, MapServiceResult.MAP_NOT_FOUND);
        game.Press(LocKey.START);
        game.Read(LocKey.DOWNLOAD_MAP_ERROR);
        game.TakePicture("DownloadFailed");
        game.Notes["failed"] = "yes";
        game.Press(LocKey.RETRY);
        FightOneRound(game);
    }

    private static SlotState StateOf(int seat) => Seats[seat].SlotData.slotInfo.slotState;

    /// <summary>
    /// Returns only when the lobby shows the new state, so the next change meets settled seats. The
    /// seat is looked up again on each check rather than held.
    /// </summary>
    private static void ChangeSeat(LiveGame game, int seat, Func<OnlineMatchSlotItem, Widget> button, SlotState state)
    {
        game.Press(button(Seats[seat]));
        game.StepUntil(() => StateOf(seat) == state);
    }

    /// <summary>
    /// Both players run this with the two texts swapped. Each sends before it waits for the other's
    /// line, so neither holds the other up.
    /// </summary>
    private static void Chat(LiveGame game, string say, string hear)
    {
        game.Press(game.See<OnlineLobbyView>().chatButton);
        game.Press(game.See<ChatSectionItem>(section => section.ChatSectionInfo.chatSource.type == ChatMessageSourceType.MATCH));
        game.Type(game.See<ChatView>().input.textField, say);
        game.Press(Key.ENTER);
        game.See<ChatItem>(hear);
        game.TakePicture("Chat");
        ChatViewController.Instance.Close();
    }

    private static CustomMatchListView OpenList(LiveGame game)
    {
        game.ReachHome();
        game.Press(game.OpenGameModes().friendlyButton);
        game.See<MatchLayoutItem>("Old rivals");
        game.TakePicture("List");
        return game.See<CustomMatchListView>();
    }

    private static void PickMap(LiveGame game, CreateMatchView rules)
    {
        game.Press(rules.map.mapImage);
        game.Press(game.See<MapTile>(tile => tile.Type == MapType.RETRO).picture);
        game.Press<MapChooserView>(chooser => chooser.nextButton);
        game.TakePicture("AllMaps");
        game.Press(Key.ESCAPE);
        game.Press(rules.map.customMapGo);
        // The map is first approved as the only one waiting, which the empty list confirms, and is
        // then looked up by its name among the new maps.
        game.Press(LocKey.MAPS_TO_CHECK);
        game.Press(game.See<CustomMapItem>(item => item.validateGo.Active).validateGo);
        game.Press(LocKey.YES);
        game.Read(LocKey.NO_MAPS);
        game.Press(LocKey.NEW_MAPS);
        // Waits for the image as well as the name, so that the picture doesn't show an empty tile.
        CustomMapItem ring = game.See<CustomMapItem>(item => item.map.name == MAP && item.mapImage.Sprite != null);
        game.TakePicture("Browser");
        game.Press(ring.mapImage);
        game.StepUntil(() => rules.map.CurrentCustomMapVersion == 3);
        game.TakePicture("Rules");
    }

    private void Visit(LiveGame game)
    {
        game.WaitForNote("open");
        OpenList(game);
        game.Press(game.See<MatchLayoutItem>(NAME).joinButton);
        game.Read(LocKey.ONLINE_GAME_LOBBY_WAITING_FOR_ADMIN);
        game.TakePicture("Guest");
        game.Notes["seated"] = "yes";
        Chat(game, say: THANKS, hear: WELCOME);
        game.Notes["heard"] = "yes";

        game.Clock.IsReal = true;
        game.Read(LocKey.SLOT_CLOSED);
        game.Press(LocKey.OK);
        game.See<CustomMatchListView>();
        game.Notes["home"] = "yes";
        game.Press(LocKey.ACCEPT);
        game.Read(LocKey.ONLINE_GAME_LOBBY_WAITING_FOR_ADMIN);

        // The server refuses one download, which must be the other player's. So this player gets the map beforehand.
        game.Clock.IsReal = false;
        InstallMap();
        game.Notes["back"] = "yes";
        game.WaitForNote("failed");
        FightOneRound(game);
    }

    /// <summary>
    /// Fetches the archive straight from the story's server, past the game's own download, and
    /// blocks until it is there. Visit sets "back" only afterwards, which keeps this request ahead
    /// of the refusal.
    /// </summary>
    private void InstallMap()
    {
        var files = new CustomMapFiles("oath-ring", 3);
        using var http = new HttpClient();
        File.WriteAllBytes(files.ArchivePath, http.GetByteArrayAsync(Server.Address + ARCHIVE).Result);
        files.Install();
    }

    /// <summary>
    /// Run by both clients at once. Each seals its turn, waits for the other, and compares states
    /// when the round has been simulated.
    /// </summary>
    private void FightOneRound(LiveGame game)
    {
        game.ArriveIn(Constants.GAME_SCENE);
        game.StepUntil(() => game.Hand.Match.Game != null);
        Check(game.Hand.WaitForTurn() && game.Hand.Game.Players.Count == 3 && game.Hand.Match.mapViewController.MapData.mapName == MAP);
        game.TakePicture("Match");
        game.Hand.PlayTurn();
        // The turn counts as sealed only when the server has answered, not when it was sent.
        game.StepUntil(() => !WebSocketManager.Instance.IsAwaitingAnswer);
        game.Notes[$"sealed{game.Player}"] = "yes";
        // Gives the other player's number: 3 - 1 is 2 and 3 - 2 is 1. It holds for players
        // numbered 1 and 2 only.
        game.WaitForNote($"sealed{3 - game.Player}");
        game.StepUntil(() => game.Hand.Game.RoundNumber == 2 && !game.Hand.Match.IsSimulating, 600);
        // Compares the whole written state as text, so both sides must be in round 2 with nothing
        // left to simulate.
        Check(game.Hand.Game.Write() == Server.ReadMatch(Data.Instance.matchId).gameJson, "the server has another state");
        game.Notes[$"done{game.Player}"] = "yes";
        // Keeps either client from finishing while the other is still comparing.
        game.WaitForNote($"done{3 - game.Player}");
    }
}
