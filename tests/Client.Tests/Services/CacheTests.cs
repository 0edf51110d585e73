using EmberAndOath.Engine.Tests;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

public sealed class CacheTests : ServiceTest
{
    private const string LOOK_UP = "GET_BATCHED_USER_INFO";

    private static CacheManager Cache => CacheManager.Instance;

    [Fact]
    public void A_second_look_up_sends_nothing_and_a_refused_one_is_not_remembered()
    {
        long[] ids = [.. ConnectAs(Accounts.VETERAN).userFriendships.Keys.Take(3)];
        // The refusal meets only the first request. The next one for the same user must go out
        // again and succeed.
        Server.Refuse(LOOK_UP, UserModuleResult.INVALID_DATA);
        Assert.Equal((false, null), Ask<bool, UserInfo?>(done => Cache.GetUserInfo(ids[2], done)));
        (_, UserInfo? third) = Ask<bool, UserInfo?>(done => Cache.GetUserInfo(ids[2], done));
        (_, List<UserInfo>? all) = Ask<bool, List<UserInfo>?>(done => Cache.GetUserInfos(ids, done));
        // The user who is already cached comes first in the list though his id is the last of the
        // three, which is why the ids are compared in sorted order below.
        Assert.Same(third, all![0]);
        Assert.Equal(ids.Order(), all.Select(user => user.accountInfo.userId).Order());

        List<UserInfo>? atOnce = null;
        // With everybody cached, the callback runs before GetUserInfos returns, so no waiting is
        // needed. The repeated id adds no second entry.
        Cache.GetUserInfos([.. ids, ids[0]], (_, users) => atOnce = users);
        Assert.Equal(all, atOnce);
        // The three requests are the refused one, its repetition and one for the two users still
        // missing.
        Assert.Equal(3, Server.CountOf(LOOK_UP));
    }

    [Fact]
    public void A_map_is_asked_for_once()
    {
        // The map is itself JSON, held as a string in the data field of the answer.
        int asked = 0;
        using LocalServer server = Serve(() => asked++, System.Text.Encoding.UTF8.GetBytes(SharedJson.Write(new { data = "{ name: 'Isles' }" })));
        for (int time = 0; time < 2; time++)
            Assert.Equal("Isles", Ask<bool, CustomMap?>(done => Cache.GetMap("isles", done)).Item2?.name);
        Assert.Equal(1, asked);
    }

    [Fact]
    public void A_thumbnail_is_downloaded_once_in_place_of_a_damaged_one_and_then_read_from_the_disk()
    {
        int asked = 0;
        using var picture = new SKBitmap(8, 4);
        using LocalServer server = Serve(() => asked++, picture.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        Directory.CreateDirectory(Path.Combine(Folders.Persistent, "Maps"));
        // The file has the name under which version 2 of the map is looked up. If it were taken as
        // it is, nothing would be downloaded and the counter would stay at 0.
        File.WriteAllText(Path.Combine(Folders.Persistent, "Maps/isles-2.png"), "half a picture");

        Sprite? meanwhile = null;
        MapThumbnailManager.Instance.GetThumbnail("isles", 2, (_, sprite) => meanwhile = sprite);
        // The first request is still open when the second is made, and both must get the same
        // sprite from one download. The left argument is evaluated first, so meanwhile is read
        // only after the wait.
        Assert.Same(GetThumbnail("isles"), meanwhile);

        // A new manager has nothing in memory, so the width of 8 with the counter still at 1 must
        // come from the file.
        MapThumbnailManager.Instance.SceneObject.Destroy();
        Stage.Step();
        Stage.Root.AddChild(new SceneObject("Next run", new MapThumbnailManager()));
        Assert.Equal((8, 1), (GetThumbnail("isles")!.Width, asked));
    }

    [Fact]
    public void Thumbnails_are_neither_huge_nor_kept_without_end()
    {
        // One pixel more than the longest side allowed. The server's function captures this
        // variable, so the assignment below changes what it draws from then on.
        var size = new SKSizeI(MapThumbnailManager.LARGEST_SIDE + 1, 1);
        using LocalServer server = Serve(() => { }, () => Draw(size));
        Assert.Null(GetThumbnail("huge"));

        size = new SKSizeI(MapThumbnailManager.LARGEST_SIDE, MapThumbnailManager.LARGEST_SIDE);
        Sprite first = GetThumbnail("map0")!;
        Assert.Same(first, GetThumbnail("map0"));
        // Loads as many of the largest pictures as the limit has room for, on top of map0. If four
        // fitted, map1 to map4 would make five, and map0 would have to go.
        for (int map = 1; map <= MapThumbnailManager.MOST_PIXELS / ((long)size.Width * size.Height); map++)
            GetThumbnail($"map{map}");
        Assert.NotSame(first, GetThumbnail("map0"));
    }

    /// <summary>
    /// The first row is requested, but its three bytes are no picture. The other ids are turned
    /// down before a request is sent. In no case may even the folder be created.
    /// </summary>
    [Theory]
    [InlineData("isles", 1)]
    [InlineData("../../outside", 0)]
    [InlineData("a?b=", 0)]
    public void What_is_no_picture_or_has_a_hostile_id_leaves_no_file(string mapId, int requests)
    {
        int asked = 0;
        using LocalServer server = Serve(() => asked++, [1, 2, 3]);
        Assert.Null(GetThumbnail(mapId));
        Assert.Equal(requests, asked);
        Assert.False(Directory.Exists(Path.Combine(Folders.Persistent, "Maps")));
    }

    [Fact]
    public void A_position_becomes_the_base_when_the_game_is_put_away()
    {
        LeaderboardPositionManager positions = LeaderboardPositionManager.Instance;
        positions.UpdatePosition("season", "anna", 12);
        Assert.Equal(-1, positions.GetBasePosition("season", "anna", -1));
        // Pausing makes the current position, 12, the base. Until then the caller's default of -1
        // is returned, and the later 3 leaves the base alone.
        GameLoop.Paused.Invoke(true);
        positions.UpdatePosition("season", "anna", 3);
        Assert.Equal(12, positions.GetBasePosition("season", "anna", -1));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_achievement_unlocks_once_and_is_kept_by_the_server_or_the_device(bool serverAnswers)
    {
        const string ROUTE = "/api/achievement/setAchievementProgress";
        const AchievementType KRAKEN = AchievementType.PUNCH_THE_KRAKEN;
        int unlocked = 0;
        EventsManager.Instance.OnAchievementUnlocked += _ => unlocked++;
        ConnectAs(Accounts.RECRUIT);
        if (!serverAnswers)
            Server.Refuse(ROUTE, AchievementServiceResult.INVALID_DATA);

        AchievementManager.Instance.IncreaseProgress(KRAKEN, 1);
        // Progress must be stored before the next connection, or that would load the account
        // without it. When the server refuses, the device's own key shows that it was kept.
        WaitUntil(() => serverAnswers ? Server.CountOf(ROUTE) == 1 : PersistentData.HasKey(KRAKEN.GetPersistentDataKey()));
        // Connecting again loads the account afresh, so only what was stored can stop a second
        // unlocking.
        ConnectAs(Accounts.RECRUIT);
        AchievementManager.Instance.IncreaseProgress(KRAKEN, 1);
        Assert.Equal(1, unlocked);
    }

    private Sprite? GetThumbnail(string mapId) => Ask<bool, Sprite?>(done => MapThumbnailManager.Instance.GetThumbnail(mapId, 2, done)).Item2;

    private static byte[] Draw(SKSizeI size)
    {
        using var picture = new SKBitmap(size.Width, size.Height, SKColorType.Gray8, SKAlphaType.Opaque);
        return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    private static LocalServer Serve(Action count, byte[] body) => Serve(count, () => body);

    /// <summary>
    /// The body is made anew for each request, so a test can change it in between. Counting comes
    /// before the answer is written, so the count is up to date once the client has its answer. The
    /// caller must dispose of the server.
    /// </summary>
    private static LocalServer Serve(Action count, Func<byte[]> body)
    {
        var server = new LocalServer(request =>
        {
            count();
            return request.Response.OutputStream.WriteAsync(body()).AsTask();
        });
        ServiceSettings.Current = new ServiceSettings { MAP_REPOSITORY_URL = $"http://{server.Address}" }.WithServer($"http://{server.Address}");
        return server;
    }
}
