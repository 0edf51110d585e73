/*
 * Puts the screens before a match into fixed states on a test stage, using recorded matches and
 * users. The samples open the menu and then drive the real view controllers; some build on another
 * sample by calling it first. OpenList and OpenLobby hold the steps that several samples share,
 * and Publish makes the maps for the browser.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The screens before a match among friends.</summary>
internal static class LobbySamples
{
    private const string LONG_NAME = "<b>WWWWWWWWWWWW", LONG_TITLE = "<b>Maximiliane’s mighty muster";

    private static List<MatchInfo> Matches => Recording.Read<List<MatchInfo>>("lobbies", "matches");

    private static List<UserInfo> Authors => Recording.Read<List<UserInfo>>("users", "users");

    [Sample]
    public static void List(TestStage stage) => OpenList(stage, Matches);

    [Sample]
    public static void LongList(TestStage stage)
    {
        // The property is read twice, so the list holds each recorded match two times.
        List<MatchInfo> matches = [.. Matches, .. Matches];
        GameSettings first = matches[0].gameSettings;
        first.gameName = LONG_TITLE;
        first.teamGame = true;
        first.teamAmount = 3;
        first.teamPlayerAmount = 2;
        OpenList(stage, matches);
    }

    [Sample]
    public static void EmptyList(TestStage stage) => OpenList(stage, []);

    [Sample]
    public static void Host(TestStage stage) => OpenLobby(stage, Matches[0].gameSettings, isHost: true, "Hasan");

    [Sample]
    public static void GuestOfTeams(TestStage stage) => OpenLobby(stage, Matches[1].gameSettings, isHost: false, LONG_NAME);

    [Sample]
    public static void GivingUpASeat(TestStage stage)
    {
        // Host has to come first, since LeaveFor acts on the lobby that it opens. The empty
        // callback means that nothing follows the leaving.
        Host(stage);
        Screens.Get<OnlineLobbyViewController>().LeaveFor(static () => { });
    }

    [Sample]
    public static void CustomMap(TestStage stage)
    {
        // Stored before any screen is opened, so that a screen reading the option while it opens
        // finds the player's map.
        PersistentData.SetInt(Variables.GAME_OPTIONS_MAP, (int)MapType.CUSTOM);
        MenuViewController menu = stage.OpenMenu();
        CreateMatchViewController creation = Screens.Get<CreateMatchViewController>();
        creation.Online = true;
        Screens.Get<PlayViewController>().Show(creation, menu);
    }

    [Sample]
    public static void AllMaps(TestStage stage)
    {
        CustomMap(stage);
        // Raises the same signal as the search button on the map. CustomMap must have run before,
        // because the search for a MapView relies on its screen.
        Scenes.FindFirst<MapView>()!.OnShowAll.Invoke();
    }

    [Sample]
    public static void Browser(TestStage stage)
    {
        stage.OpenMenu("admin");
        var view = new MapBrowserView();
        var maps = new MapList();
        // The tiles ask the cache for their author as soon as they are initialized, so the users
        // must be in it before the maps are shown.
        Authors.ForEach(CacheManager.Instance.Keep);
        // At most seven maps are fewer than a page of 12, so SetValue marks the list as complete.
        // The next line takes that back, which makes the tile for loading more appear.
        maps.SetValue([.. MapView.mapTypes.Take(7).Select(Publish)]);
        maps.allFetched = false;
        // Build fills the widget fields of the view, so it must run before the maps are shown.
        UIManager.Instance.modalUI.AddChild(MapBrowserView.Build(view));
        view.Show();
        view.Show(maps);
    }

    private static void OpenList(TestStage stage, List<MatchInfo> matches)
    {
        MenuViewController menu = stage.OpenMenu();
        CustomMatchListViewController list = Screens.Get<CustomMatchListViewController>();
        Screens.Get<PlayViewController>().Show(list, menu);
        // Fills the list directly, just as a successful refresh in the controller does.
        list.view.SetMatchesPool(matches);
    }

    private static void OpenLobby(TestStage stage, GameSettings settings, bool isHost, string guest)
    {
        MenuViewController menu = stage.OpenMenu();
        // Makes six seats: three recorded ones, one reserved under the guest's name, one in the
        // default state and one closed. The range throws if the recording has fewer than three.
        settings.slotInfos =
        [
            .. settings.slotInfos[..3], new() { slotState = SlotState.RESERVED, alias = guest, teamId = 1 }, new() { teamId = 0 },
            new() { slotState = SlotState.CLOSED, teamId = 1 },
        ];
        // Without teams each seat gets its own index as team id, so sorting by team in SeatRow
        // keeps the seats in order. In a team game the loop doesn't run at all.
        for (int seat = 0; seat < settings.slotInfos.Length && !settings.teamGame; seat++)
            settings.slotInfos[seat].teamId = seat;
        // The local user takes seat 0 as host or seat 1 as guest. The admin is read from seat 0
        // only afterwards, so the host becomes admin, while a guest leaves the recorded user in
        // that role.
        settings.slotInfos[isHost ? 0 : 1].userId = InformationController.LocalUserId;
        settings.adminId = settings.slotInfos[0].userId;
        Screens.Get<PlayViewController>().Show(OnlineLobbyViewController.For(1, settings), menu.Home);
    }

    // Writes the map's picture to the disk, so that the sample doesn't download it.
    private static CustomMap Publish(MapType type, int age)
    {
        // The index varies what the tiles show. Index 2, for example, gives version 3, the long
        // title, a validated map and an age of 2 * 20 + 1 = 41 hours; indexes 0 and 1 are not
        // validated. Authors needs at least as many users as there are maps.
        var map = new CustomMap
        {
            mapId = $"{type}", version = age % 3 + 1, name = age == 2 ? LONG_TITLE : Localization.LocalizeKey(type.GetName()),
            validated = age > 1, creationDate = ServerClock.Now - (age * 20L + 1) * 3_600_000,
            authorUserId = Authors[age].accountInfo.userId,
        };
        // Only the sprite's source rectangle is cut from its image, rounded to whole pixels.
        Sprite picture = type.GetSprite()!;
        using SKImage cut = picture.Image.Subset(SKRectI.Round(picture.Source));
        string folder = Directory.CreateDirectory(Path.Combine(Folders.Persistent, "Maps")).FullName;
        File.WriteAllBytes(Path.Combine(folder, CustomMapFolder.GetFolderName(map.mapId, map.version) + ".png"), cut.Encode().ToArray());
        return map;
    }
}
